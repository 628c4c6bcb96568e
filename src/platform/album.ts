import { Capacitor } from '@capacitor/core'
import type { LocalPath } from './media'
import { shell } from './shell'

/** Puts a picture or video into the phone's album; a browser downloads it. */
export async function saveToAlbum(path: LocalPath, name: string) {
  if (!Capacitor.isNativePlatform())
    return Object.assign(document.createElement('a'), { href: path, download: name }).click()
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  // The album takes files only, and what a page has drawn or downloaded is none yet.
  const place = { path: name, directory: Directory.Cache }
  const { uri } = await Filesystem.writeFile({ ...place, data: await base64(path) })
  await shell.saveToAlbum({ path: uri }).finally(() => Filesystem.deleteFile(place))
}

async function base64(path: LocalPath) {
  const reader = new FileReader()
  reader.readAsDataURL(await (await fetch(path)).blob())
  await new Promise((resolve) => (reader.onload = resolve))
  return String(reader.result).split(',')[1]!
}
