/*
 * Holds the native app upright; elsewhere it returns before loading the plugin.
 */
import { Capacitor } from '@capacitor/core'

export async function lockPortrait() {
  if (!Capacitor.isNativePlatform()) return
  const { ScreenOrientation } = await import('@capacitor/screen-orientation')
  await ScreenOrientation.lock({ orientation: 'portrait-primary' })
}
