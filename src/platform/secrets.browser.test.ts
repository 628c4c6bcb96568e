/*
 * Checks that the first reading drops what was kept before, and that later writes take effect in
 * their order.
 */
import { expect, test, vi } from 'vitest'
import { readSecrets, writeSecret } from './secrets'

test('a new installation starts without the tokens that an iPhone has kept of the former one', async () => {
  localStorage.clear()
  writeSecret('login_status', 'of before')
  expect(await readSecrets()).toEqual([])
  writeSecret('login_status', 'first')
  writeSecret('login_token', 'other')
  writeSecret('login_token')
  writeSecret('login_status', 'renewed')
  // `writeSecret` returns nothing to wait for, so reading repeats until the queue is through.
  await vi.waitFor(async () =>
    expect(await readSecrets()).toEqual([
      ['login_status', '"renewed"'],
      ['login_token', null],
    ]),
  )
})
