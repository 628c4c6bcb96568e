import { Capacitor } from '@capacitor/core'

/** Opens this app's page in the phone's settings. A browser has none. */
export async function openAppSettings() {
  if (!Capacitor.isNativePlatform()) return
  const { AndroidSettings, IOSSettings, NativeSettings } = await import('capacitor-native-settings')
  await NativeSettings.open({ optionAndroid: AndroidSettings.ApplicationDetails, optionIOS: IOSSettings.App })
}
