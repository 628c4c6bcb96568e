import { Capacitor } from '@capacitor/core'
import type { ReceiveNotificationData } from 'capacitor-plugin-jpush'
import { shell } from './shell'

export interface PushMessage {
  title: string
  content: string
  /** a record, or a text when the message reached the phone while the app was closed */
  payload: unknown
  /** the phone itself shows the message */
  shown?: boolean
}

type Handler = (message: PushMessage) => void

const handlers: Record<'receive' | 'tap', Handler[]> = { receive: [], tap: [] }

/** Runs when a message arrives while the app is open ("receive") or when the user taps a notification ("tap"). */
export const onPush = (kind: 'receive' | 'tap', handler: Handler) => void handlers[kind].push(handler)

/** Every message comes in here, from the phone's push service and from tests. */
export const deliverPush = (kind: 'receive' | 'tap', message: PushMessage) =>
  handlers[kind].forEach((handler) => handler(message))

/** Of the service's two kinds of messages Android shows one by itself, which alone has this field. */
const shownField = 'notificationContent'

/** The plugin puts the payload among the fields of the message. */
function messageOf({ title, content, rawData }: ReceiveNotificationData): PushMessage {
  const { url, jno, sound, ...fields } = rawData.extra as Record<string, unknown>
  return { title, content, payload: { url, jno, sound }, shown: shownField in fields }
}

/** Listens to taps on the app's notifications, also to the one that has started it. */
export async function listenToPush() {
  if (!Capacitor.isNativePlatform()) return
  const { LocalNotifications } = await import('@capacitor/local-notifications')
  await LocalNotifications.addListener('localNotificationActionPerformed', ({ notification }) =>
    deliverPush('tap', { title: notification.title, content: notification.body, payload: notification.extra }),
  )
  const { JPush } = await import('capacitor-plugin-jpush')
  await JPush.addListener('notificationReceived', (message) => deliverPush('receive', messageOf(message)))
  if (Capacitor.getPlatform() === 'android')
    await shell.addListener('messageTapped', ({ extras, ...message }) =>
      deliverPush('tap', { ...message, payload: JSON.parse(extras || '{}') }),
    )
  else await JPush.addListener('notificationOpened', (message) => deliverPush('tap', messageOf(message)))
}

/** Shows a notification of the app's own. */
export async function notify({ title, content, payload }: PushMessage) {
  const { LocalNotifications } = await import('@capacitor/local-notifications')
  const id = Math.floor(Math.random() * 2 ** 31)
  // To have exact ones allowed Android would open its settings over the app.
  const notification = { id, title, body: content, extra: payload, isExactNotification: false }
  await LocalNotifications.schedule({ notifications: [notification] })
}
