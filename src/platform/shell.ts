import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'

/** A tapped message of the push service; `extras` is the JSON text of its payload, or empty. */
interface TappedMessage {
  title: string
  content: string
  extras?: string
}

/** What the app's own native part does; only Android has one. */
interface PhoneShell {
  /** who installed the app, and the version of the compatibility environment it runs in */
  installer(): Promise<{ packageName: string; zhuoyitongVersion: string }>
  /** also tells of the message whose tap has started the app */
  addListener(event: 'messageTapped', tell: (message: TappedMessage) => void): Promise<PluginListenerHandle>
}

export const shell = registerPlugin<PhoneShell>('TrelvoShell')
