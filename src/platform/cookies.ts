import { Capacitor } from '@capacitor/core'

/** Pages of others forget who has used them, such as wallets and those to sign and pay on. */
export async function clearCookies() {
  if (!Capacitor.isNativePlatform()) return
  const { InAppBrowser } = await import('@capgo/capacitor-inappbrowser')
  // Each of the two leaves the cookies of the other system alone as long as no page is open.
  if (Capacitor.getPlatform() === 'ios') await InAppBrowser.clearAllBrowsingData()
  else await InAppBrowser.clearAllCookies()
}
