/*
 * Checks which addresses follow from the stored `API_ENV`, and that production mode disregards it.
 */
import { expect, test, vi } from 'vitest'
import { setStorage } from '@/platform/storage'
import { apiBaseUrl, shareBaseUrl } from '.'

const own = 'http://localhost'
const shared = `${own}/documents/share`

// `toString` is a name that plain objects inherit: a bare lookup would find a function there. It
// must end at the same addresses as no key.
test.each([
  [undefined, `${own}/merchant/test-api`, `${own}/management/test-api`, shared],
  ['rc', `${own}/merchant/rc-api`, `${own}/management/rc-api`, shared],
  ['dev', 'http://localhost:8090', 'http://localhost:8080', ''],
  ['toString', `${own}/merchant/test-api`, `${own}/management/test-api`, shared],
])('the environment %s has its addresses, to which paths are added', (key, merchant, management, share) => {
  setStorage('API_ENV', key)
  expect([apiBaseUrl(), apiBaseUrl(true), shareBaseUrl()]).toEqual([merchant, management, share])
})

test('the build for users stays with its own back ends, whatever a phone has stored', () => {
  vi.stubEnv('MODE', 'production')
  // Another environment is stored on purpose, to show that it has no effect.
  setStorage('API_ENV', 'cs')
  expect(apiBaseUrl()).toBe('https://merchant.trelvo.example/api')
  vi.unstubAllEnvs()
})
