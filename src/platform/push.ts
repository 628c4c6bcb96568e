import { Capacitor } from '@capacitor/core'
import { os } from './device'
import { setStorage } from './storage'

export interface PushMessage {
  title: string
  content: string
  /** a record, or a text when the message reached the phone while the app was closed */
  payload: unknown
}

type Handler = (message: PushMessage) => void

const handlers: Record<'receive' | 'tap', Handler[]> = { receive: [], tap: [] }

/** Runs when a message arrives while the app is open ("receive") or when the user taps a notification ("tap"). */
export const onPush = (kind: 'receive' | 'tap', handler: Handler) => void handlers[kind].push(handler)

/** Every message comes in here, from the phone's push service and from tests. */
export const deliverPush = (kind: 'receive' | 'tap', message: PushMessage) =>
  handlers[kind].forEach((handler) => handler(message))

/** Under this key lies the push service's name for this installation, which signing in tells the back end. */
const clientIdKey = 'C_I_D'

export async function startPush() {
  if (!Capacitor.isNativePlatform()) return
  const { PushNotifications } = await import('@capacitor/push-notifications')
  const { LocalNotifications } = await import('@capacitor/local-notifications')
  await PushNotifications.addListener('registration', ({ value }) => setStorage(clientIdKey, value))
  await PushNotifications.addListener('pushNotificationReceived', ({ title = '', body = '', data }) =>
    deliverPush('receive', { title, content: body, payload: data }),
  )
  await PushNotifications.addListener('pushNotificationActionPerformed', ({ notification }) =>
    deliverPush('tap', {
      title: notification.title ?? '',
      content: notification.body ?? '',
      payload: notification.data,
    }),
  )
  await LocalNotifications.addListener('localNotificationActionPerformed', ({ notification }) =>
    deliverPush('tap', { title: notification.title, content: notification.body, payload: notification.extra }),
  )
  // Android asks on the home page.
  if (os() === 'ios') await PushNotifications.requestPermissions()
  await PushNotifications.register()
}

/** Shows a notification of the app's own. */
export async function notify({ title, content, payload }: PushMessage) {
  const { LocalNotifications } = await import('@capacitor/local-notifications')
  const id = Math.floor(Math.random() * 2 ** 31)
  await LocalNotifications.schedule({ notifications: [{ id, title, body: content, extra: payload }] })
}
