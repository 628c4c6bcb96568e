import { Capacitor } from '@capacitor/core'
import { phoneKeys, type Stored } from './stored'

const prefix = 'trelvo:'

/** What the phone's storage didn't take, being full or forbidden. The app goes on with it in memory. */
const unsaved = new Map<string, string>()

function guarded<T>(use: () => T) {
  try {
    return use()
  } catch {
    return undefined
  }
}

/** The stored value with its structure, or undefined when the key holds nothing that can be read. */
export function getStorage<K extends keyof Stored>(key: K): Stored[K] | undefined {
  const place = prefix + key
  const text = unsaved.get(place) ?? guarded(() => localStorage.getItem(place))
  return text == null ? undefined : guarded(() => JSON.parse(text))
}

export function setStorage<K extends keyof Stored>(key: K, value: Stored[K] | undefined) {
  if (value === undefined) return removeStorage(key)
  const place = prefix + key
  const text = JSON.stringify(value)
  const saved = guarded(() => (localStorage.setItem(place, text), true))
  if (saved) unsaved.delete(place)
  else unsaved.set(place, text)
  void onPhone((preferences) => preferences.set({ key: place, value: text }))
}

export function removeStorage(key: keyof Stored) {
  const place = prefix + key
  unsaved.delete(place)
  guarded(() => localStorage.removeItem(place))
  void onPhone((preferences) => preferences.remove({ key: place }))
}

/** Removes all that doesn't belong to the phone itself. */
export function forgetUserStorage() {
  const places = [...unsaved.keys(), ...(guarded(() => Object.keys(localStorage)) ?? [])]
  for (const place of places) {
    const key = place.slice(prefix.length)
    if (place.startsWith(prefix) && !Object.hasOwn(phoneKeys, key)) removeStorage(key as keyof Stored)
  }
}

/** Runs when the app, open in another tab of the browser, has removed a value. */
export const onOtherTab = (key: keyof Stored, react: () => void) =>
  addEventListener('storage', (event) => event.key === prefix + key && event.newValue === null && react())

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
