import { Capacitor } from '@capacitor/core'
import { dataAddress, type LocalPath } from './media'
import { shell } from './shell'

/** Files reach the phone as text, and a whole video is too long for one. */
const pieceSize = 2 ** 21

/** Puts a picture or video into the phone's album; a browser downloads it. */
export async function saveToAlbum(path: LocalPath, name: string) {
  if (!Capacitor.isNativePlatform())
    return Object.assign(document.createElement('a'), { href: path, download: name }).click()
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  // The album takes files only, and what a page has drawn or downloaded is none yet.
  const place = { path: name, directory: Directory.Cache }
  const file = await (await fetch(path)).blob()
  const pieceAt = async (start: number) => {
    const address = await dataAddress(file.slice(start, start + pieceSize))
    return { ...place, data: address.split(',')[1]! }
  }
  try {
    const { uri } = await Filesystem.writeFile(await pieceAt(0))
    for (let start = pieceSize; start < file.size; start += pieceSize) await Filesystem.appendFile(await pieceAt(start))
    await shell.saveToAlbum({ path: uri })
  } finally {
    await Filesystem.deleteFile(place)
  }
}
