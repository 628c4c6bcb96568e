import { Capacitor } from '@capacitor/core'
import type { ReceiveNotificationData } from 'capacitor-plugin-jpush'
import { shell } from './shell'
import { getStorage, setStorage } from './storage'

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

/** Under this key lies the push service's name for this installation, which signing in tells the back end. */
const clientIdKey = 'C_I_D'

let registered: Promise<void> | undefined

/**
 * Registers this phone with the push service, which may learn of it only once the user has agreed. On iPhones it also
 * asks for notifications; Android asks on the home page.
 */
export function startPush() {
  if (!Capacitor.isNativePlatform() || !import.meta.env.VITE_PUSH_KEY) return
  registered ??= register().catch(() => void (registered = undefined))
}

const tries = 60

async function register() {
  const { JPush } = await import('capacitor-plugin-jpush')
  await JPush.startJPush()
  // The service gives the name some moments later, and not every phone is told.
  for (let left = tries; left; left--) {
    const { registrationId } = await JPush.getRegistrationID()
    if (registrationId) return setStorage(clientIdKey, registrationId)
    await new Promise((resolve) => setTimeout(resolve, 500))
  }
  registered = undefined
}

/** Milliseconds that signing in waits for the name. Without it no message would find this phone. */
const patience = 3000

/** The push service's name for this installation, empty where there is none. */
export async function pushClientId() {
  if (!getStorage(clientIdKey))
    await Promise.race([registered, new Promise((resolve) => setTimeout(resolve, patience))])
  return getStorage(clientIdKey) ?? ''
}

/** Shows a notification of the app's own. */
export async function notify({ title, content, payload }: PushMessage) {
  const { LocalNotifications } = await import('@capacitor/local-notifications')
  const id = Math.floor(Math.random() * 2 ** 31)
  await LocalNotifications.schedule({ notifications: [{ id, title, body: content, extra: payload }] })
}
