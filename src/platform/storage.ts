import { Capacitor } from '@capacitor/core'
import { isSecret, readSecrets, writeSecret } from './secrets'
import { isOfCopies, phoneKeys, type Stored } from './stored'

const prefix = 'trelvo:'

/** Secrets, and what the phone's storage didn't take, being full or forbidden. The app goes on with it in memory. */
const inMemory = new Map<string, string>()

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
  const text = inMemory.get(place) ?? guarded(() => localStorage.getItem(place))
  return text == null ? undefined : guarded(() => JSON.parse(text))
}

function keep(place: string, text: string) {
  const saved = guarded(() => (localStorage.setItem(place, text), true))
  if (saved) inMemory.delete(place)
  else inMemory.set(place, text)
}

export function setStorage<K extends keyof Stored>(key: K, value: Stored[K] | undefined) {
  if (value === undefined) return removeStorage(key)
  const place = prefix + key
  const text = JSON.stringify(value)
  if (isSecret(key)) {
    inMemory.set(place, text)
    return writeSecret(key, value as string)
  }
  keep(place, text)
  void onPhone((preferences) => preferences.set({ key: place, value: text }))
}

export function removeStorage(key: keyof Stored) {
  const place = prefix + key
  inMemory.delete(place)
  if (isSecret(key)) return writeSecret(key)
  guarded(() => localStorage.removeItem(place))
  void onPhone((preferences) => preferences.remove({ key: place }))
}

const placesInStorage = () => (guarded(() => Object.keys(localStorage)) ?? []).filter((key) => key.startsWith(prefix))

/** Removes what doesn't belong to the phone itself: all of it, or what `goes`. */
export function forgetUserStorage(goes = (_key: string) => true) {
  for (const place of [...inMemory.keys(), ...placesInStorage()]) {
    const key = place.slice(prefix.length)
    if (!Object.hasOwn(phoneKeys, key) && goes(key)) removeStorage(key as keyof Stored)
  }
}

/** Keeps the half filled forms of this user in this company; those of anybody else go. */
export function keepCopiesOf(userId: string, compId: string) {
  const owner = [userId, compId].join()
  if (getStorage('copiesOf') !== owner) forgetUserStorage(isOfCopies)
  setStorage('copiesOf', owner)
}

/** Runs when the app, open in another tab of the browser, has removed a value. */
export const onOtherTab = (key: keyof Stored, react: () => void) =>
  addEventListener('storage', (event) => event.key === prefix + key && event.newValue === null && react())

/**
 * Gives back what the phone keeps: its secrets, and a copy of the rest, which alone counts. A web view writes its own
 * storage up to a minute late, and may clear it when space runs short.
 */
export async function restoreStorage() {
  await onPhone(async (preferences) => {
    for (const [key, text] of await readSecrets()) if (text) inMemory.set(prefix + key, text)
    const { keys } = await preferences.keys()
    const places = keys.filter((key) => key.startsWith(prefix))
    const kept = await Promise.all(places.map((key) => preferences.get({ key })))
    for (const place of placesInStorage()) if (!places.includes(place)) localStorage.removeItem(place)
    places.forEach((place, index) => keep(place, kept[index]!.value ?? 'null'))
  })
}

async function onPhone(use: (preferences: typeof import('@capacitor/preferences').Preferences) => Promise<void>) {
  if (!Capacitor.isNativePlatform()) return
  const { Preferences } = await import('@capacitor/preferences')
  await use(Preferences)
}
