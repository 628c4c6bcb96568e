import { Capacitor } from '@capacitor/core'

/** Whether the phone has a share sheet; some browsers have none. */
export async function hasShareSheet() {
  const { Share } = await import('@capacitor/share')
  return (await Share.canShare()).value
}

/** Opens the phone's own share sheet with a link. */
export async function shareLink(url: string, text: string) {
  const { Share } = await import('@capacitor/share')
  await Share.share({ url, text })
}

/** Whether it takes files; in browsers it doesn't. */
export const canShareFiles = () => Capacitor.isNativePlatform()

/** Opens it with a file. */
export async function shareFile(uri: string) {
  const { Share } = await import('@capacitor/share')
  await Share.share({ files: [uri] })
}
