/*
 * Reads and writes the clipboard's text, through the browser's own API on the web and through
 * Capacitor's plugin on a phone, where it is imported on use.
 */
import { Capacitor } from '@capacitor/core'

export async function writeClipboard(text: string) {
  if (!Capacitor.isNativePlatform()) return navigator.clipboard.writeText(text)
  const { Clipboard } = await import('@capacitor/clipboard')
  await Clipboard.write({ string: text })
}

async function readText() {
  if (!Capacitor.isNativePlatform()) return navigator.clipboard.readText()
  const { Clipboard } = await import('@capacitor/clipboard')
  return (await Clipboard.read()).value
}

/** Fails where there is no text, or the user doesn't allow it. */
export async function readClipboard() {
  const text = await readText()
  // An empty text fails like a missing one.
  if (!text) throw new Error('The clipboard holds no text')
  return text
}
