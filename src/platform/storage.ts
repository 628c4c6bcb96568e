import { Capacitor } from '@capacitor/core'

const prefix = 'trelvo:'

/** The stored value with its structure, or undefined when the key holds nothing. */
export function getStorage<T = unknown>(key: string): T | undefined {
  const text = localStorage.getItem(prefix + key)
  return text === null ? undefined : JSON.parse(text)
}

export function setStorage(key: string, value: unknown) {
  if (value === undefined) return removeStorage(key)
  const text = JSON.stringify(value)
  localStorage.setItem(prefix + key, text)
  onPhone((preferences) => preferences.set({ key: prefix + key, value: text }))
}

export function removeStorage(key: string) {
  localStorage.removeItem(prefix + key)
  onPhone((preferences) => preferences.remove({ key: prefix + key }))
}

/** A phone may clear a web view's storage when space runs short, so the native side keeps a copy. */
export async function restoreStorage() {
  await onPhone(async (preferences) => {
    const { keys } = await preferences.keys()
    const lost = keys.filter((key) => key.startsWith(prefix) && localStorage.getItem(key) === null)
    for (const key of lost) localStorage.setItem(key, (await preferences.get({ key })).value ?? 'null')
  })
}

async function onPhone(use: (preferences: typeof import('@capacitor/preferences').Preferences) => Promise<void>) {
  if (!Capacitor.isNativePlatform()) return
  const { Preferences } = await import('@capacitor/preferences')
  await use(Preferences)
}
