import type { CapacitorConfig } from '@capacitor/cli'

const config: CapacitorConfig = {
  appId: 'com.trelvo.app',
  appName: 'Trelvo',
  webDir: 'dist',
  plugins: {
    // Requests leave from the phone itself, so the back ends need not allow the web view's origin.
    CapacitorHttp: { enabled: true },
    PushNotifications: { presentationOptions: ['badge', 'sound', 'alert'] },
  },
}

export default config
