import { Capacitor } from '@capacitor/core'

/** Opens an address in the phone's own browser. It may have been typed without its scheme. */
export function openOutside(address = '') {
  const text = address.trim()
  if (!text) return
  const url = /^https?:\/\//i.test(text) ? text : `https://${text}`
  // Once a tap is over, iPhones open no window. A foreign address that would replace the app they hand to their browser,
  // but not one of the stand-in, which has the app's own.
  if (Capacitor.getPlatform() === 'ios' && !url.startsWith(location.origin)) window.open(url, '_self')
  else window.open(url, '_blank', 'noopener')
}
