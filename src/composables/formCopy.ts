import { onBeforeUnmount, watch } from 'vue'
import { onHide } from '@/platform/pages'
import { forgetUserStorage, getStorage, removeStorage, setStorage } from '@/platform/storage'

export type CopyKey = `${string}-form`

const day = 24 * 60 * 60 * 1000

/** The form that was left half filled, unless it is older than `expireTime`; then it goes. */
export function readCopy(key: CopyKey, expireTime = day) {
  const copy = getStorage(key)
  if (!copy) return undefined
  if (Date.now() - copy.timestamp <= expireTime) return copy.data
  removeStorage(key)
}

/** Forms name people: an old copy goes even if nobody opens its page again. */
export const forgetOldCopies = () => forgetUserStorage((key) => key.endsWith('-form') && !readCopy(key as CopyKey))

/**
 * Copies a page's form to the phone every `interval` milliseconds, when it is covered and when it is left.
 * @param form gives what is to be kept; nothing for a form that needs no copy
 * @param isUnsure tells whether it was sent and has no reply
 */
export function keepCopy(key: CopyKey, form: () => object | undefined, interval = 1000, isUnsure?: () => boolean) {
  const owner = getStorage('copiesOf')

  function save() {
    const data = form()
    // Once the user has signed out, the form must not be offered to the next one.
    if (data && getStorage('copiesOf') === owner)
      setStorage(key, { data: { ...data }, timestamp: Date.now(), isUnsure: isUnsure?.() })
  }
  const timer = setInterval(save, interval)
  // The app may be closed as soon as the form has been sent.
  if (isUnsure) watch(isUnsure, save, { flush: 'sync' })
  onHide(save)
  onBeforeUnmount(() => {
    clearInterval(timer)
    save()
  })
}
