import { Capacitor } from '@capacitor/core'
import type { Stored } from './stored'

const keys: (keyof Stored)[] = ['login_status', 'login_token']

/** Whether the phone keeps a value encrypted, and nowhere else. */
export const isSecret = (key: keyof Stored) => Capacitor.isNativePlatform() && keys.includes(key)

const vault = () => import('@aparajita/capacitor-secure-storage')

let written: Promise<unknown> = Promise.resolve()

/** Keeps a value, or removes it when there is none. What comes later must not arrive first. */
export function writeSecret(key: keyof Stored, value?: string) {
  written = written
    .then(vault)
    .then(async ({ SecureStorage, KeychainAccess }) => {
      if (value === undefined) await SecureStorage.remove(key)
      else await SecureStorage.set(key, value, false, false, KeychainAccess.whenUnlockedThisDeviceOnly)
    })
    // The user signs in again next time.
    .catch(() => undefined)
}

const installed = 'installed'

/** All secrets. iPhones keep them when the app is removed; whoever installs it anew starts without. */
export async function readSecrets() {
  const { Preferences } = await import('@capacitor/preferences')
  if (!(await Preferences.get({ key: installed })).value) {
    for (const key of keys) writeSecret(key)
    await written
    await Preferences.set({ key: installed, value: 'true' })
    return []
  }
  const { SecureStorage } = await vault()
  return Promise.all(keys.map(async (key) => [key, await SecureStorage.getItem(key).catch(() => null)] as const))
}
