import { Capacitor } from '@capacitor/core'

export async function writeClipboard(text: string) {
  if (!Capacitor.isNativePlatform()) return navigator.clipboard.writeText(text)
  const { Clipboard } = await import('@capacitor/clipboard')
  await Clipboard.write({ string: text })
}

/** Fails where there is nothing to read, or the user doesn't allow it. */
export async function readClipboard() {
  if (!Capacitor.isNativePlatform()) return navigator.clipboard.readText()
  const { Clipboard } = await import('@capacitor/clipboard')
  return (await Clipboard.read()).value
}
