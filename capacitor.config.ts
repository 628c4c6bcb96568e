import { settingsOf } from './tools/native-settings.mjs'

const config = {
  appId: 'com.trelvo.app',
  appName: 'Trelvo',
  webDir: 'dist',
  plugins: {
    // Requests leave from the phone itself, so the back ends need not allow the web view's origin.
    CapacitorHttp: { enabled: true },
    JPush: { appKey: settingsOf().VITE_PUSH_KEY, debugMode: false },
    LocalNotifications: { smallIcon: 'jpush_notification_icon', iconColor: '#0271fd' },
    // Pages reach under the status bar and leave room for it themselves; all of them are light.
    SystemBars: { insetsHandling: 'native', initialViewportFitValueHint: 'cover', style: 'LIGHT' },
  },
  backgroundColor: '#ffffff',
}

export default config
