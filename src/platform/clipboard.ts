import { Capacitor } from '@capacitor/core'

export async function writeClipboard(text: string) {
  if (!Capacitor.isNativePlatform()) return navigator.clipboard.writeText(text)
  const { Clipboard } = await import('@capacitor/clipboard')
  await Clipboard.write({ string: text })
}
