/*
 * Checks that `getStorage` and its companions go on working when the browser's storage throws or
 * holds broken text.
 */
import { expect, test, vi } from 'vitest'
import { forgetUserStorage, getStorage, removeStorage, setStorage } from './storage'

const refuses = (...methods: ('getItem' | 'setItem' | 'removeItem')[]) =>
  methods.forEach((method) =>
    vi.spyOn(Storage.prototype, method).mockImplementation(() => {
      throw new DOMException('refused', 'QuotaExceededError')
    }),
  )

test.each([
  ['full', () => refuses('setItem')],
  ['forbidden', () => refuses('getItem', 'setItem', 'removeItem')],
])('while the storage is %s, values live in memory', (_, refuse) => {
  localStorage.clear()
  setStorage('login_status', 'old')
  refuse()
  // When only writing fails, "old" still lies in the storage; "new" wins because memory is read
  // first.
  setStorage('login_status', 'new')
  setStorage('IS_UPDATE', 'Y')
  expect(getStorage('login_status')).toBe('new')
  forgetUserStorage()
  expect([getStorage('login_status'), getStorage('IS_UPDATE')]).toEqual([undefined, 'Y'])
  removeStorage('IS_UPDATE')
  expect(getStorage('IS_UPDATE')).toBeUndefined()
})

test('a damaged value counts as none', () => {
  // The text breaks off inside the array, so `JSON.parse` throws and `guarded` makes it undefined.
  localStorage.setItem('trelvo:bankList', '["招商')
  expect(getStorage('bankList')).toBeUndefined()
})
