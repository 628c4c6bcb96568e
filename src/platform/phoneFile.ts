import { dataAddress, type LocalPath } from './media'

/** Files reach the phone as text, and a whole video is too long for one. */
const pieceSize = 2 ** 21

/**
 * Gives other apps something as a file, since what a page has drawn or downloaded is none yet. It is gone once they
 * are done with it.
 */
export async function asPhoneFile<T>(path: LocalPath, name: string, use: (uri: string) => Promise<T>) {
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  const place = { path: name, directory: Directory.Cache }
  const reply = await fetch(path)
  if (!reply.ok) throw new Error(`文件下载失败，状态码：${reply.status}`)
  const file = await reply.blob()
  const pieceAt = async (start: number) => {
    const address = await dataAddress(file.slice(start, start + pieceSize))
    return { ...place, data: address.split(',')[1]! }
  }
  try {
    const { uri } = await Filesystem.writeFile(await pieceAt(0))
    for (let start = pieceSize; start < file.size; start += pieceSize) await Filesystem.appendFile(await pieceAt(start))
    return await use(uri)
  } finally {
    await Filesystem.deleteFile(place)
  }
}
