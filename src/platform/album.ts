import { Capacitor } from '@capacitor/core'
import type { LocalPath } from './media'
import { asPhoneFile } from './phoneFile'
import { shell } from './shell'

/** Puts a picture or video into the phone's album; a browser downloads it. */
export async function saveToAlbum(path: LocalPath, name: string) {
  if (!Capacitor.isNativePlatform())
    return Object.assign(document.createElement('a'), { href: path, download: name }).click()
  await asPhoneFile(path, name, (uri) => shell.saveToAlbum({ path: uri }))
}
