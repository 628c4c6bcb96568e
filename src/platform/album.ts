import { Capacitor } from '@capacitor/core'
import type { MediaPlugin } from '@capacitor-community/media'
import type { LocalPath } from './media'
import { asPhoneFile } from './phoneFile'

const albumName = 'Trelvo'

/** Android keeps what apps save in albums of their own. */
async function ownAlbum(media: MediaPlugin) {
  if (Capacitor.getPlatform() !== 'android') return undefined
  const { path } = await media.getAlbumsPath()
  // It refuses one that is there already.
  await media.createAlbum({ name: albumName }).catch(() => undefined)
  return `${path}/${albumName}`
}

/** Puts a picture or video into the phone's album; a browser downloads it. */
export async function saveToAlbum(path: LocalPath, name: string) {
  if (!Capacitor.isNativePlatform())
    return Object.assign(document.createElement('a'), { href: path, download: name }).click()
  const { Media } = await import('@capacitor-community/media')
  await asPhoneFile(path, name, async (uri) => {
    const file = { path: uri, albumIdentifier: await ownAlbum(Media) }
    await (/\.(mp4|mov)$/i.test(name) ? Media.saveVideo(file) : Media.savePhoto(file))
  })
}
