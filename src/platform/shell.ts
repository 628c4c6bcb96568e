import { registerPlugin } from '@capacitor/core'

/** What the app's own native part tells; only Android has one. */
interface PhoneShell {
  /** who installed the app, and the version of the compatibility environment it runs in */
  installer(): Promise<{ packageName: string; zhuoyitongVersion: string }>
}

export const shell = registerPlugin<PhoneShell>('TrelvoShell')
