import { Capacitor } from '@capacitor/core'
import { getStorage, setStorage } from './storage'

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
