const config = {
  appId: 'com.trelvo.app',
  appName: 'Trelvo',
  webDir: 'dist',
  plugins: {
    // Requests leave from the phone itself, so the back ends need not allow the web view's origin.
    CapacitorHttp: { enabled: true },
    // The app itself tells of a message that arrives while it is open.
    PushNotifications: { presentationOptions: [] },
  },
  backgroundColor: '#ffffff',
  // Keeps the title bar below the status bar, and the page above the system's buttons.
  // The oldest web view that knows all that the app calls; iOS 15.4 is as old.
  android: { adjustMarginsForEdgeToEdge: 'auto', minWebViewVersion: 97 },
}

export default config
