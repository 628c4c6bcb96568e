/*
 * Checks the countdown and the lock of `useSmsCode` with fake timers, so that a minute passes at
 * once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Refusal } from '@/api/refusal'
import { useSmsCode } from './useSmsCode'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('a minute passes between two codes, also while the app sleeps and whatever the clock says', async () => {
  const send = vi.fn(async () => undefined)
  const sms = useSmsCode({ send })
  sms.request()
  sms.request()
  await vi.advanceTimersByTimeAsync(1000)
  expect(sms).toMatchObject({ codeCD: 59, codeCount: 1 })
  // The countdown goes by `performance.now`, so a changed system clock must not matter.
  vi.setSystemTime(0)
  const now = performance.now.bind(performance)
  // Two seconds of timers and 56 of sleep leave 60 - 58 = 2.
  vi.spyOn(performance, 'now').mockImplementation(() => now() + 56_000)
  await vi.advanceTimersByTimeAsync(1000)
  expect(sms.codeCD).toBe(2)
  sms.request()
  expect(send).toHaveBeenCalledOnce()
  await vi.advanceTimersByTimeAsync(2000)
  sms.request()
  expect(send).toHaveBeenCalledTimes(2)
})

test('after a refusal another code may be requested', async () => {
  const sms = useSmsCode({ send: () => Promise.reject(new Refusal('发送过于频繁')) })
  sms.request()
  // Advancing by nothing still lets the rejected promise settle.
  await vi.advanceTimersByTimeAsync(0)
  expect(sms).toMatchObject({ loading: false, codeCD: 0, codeCount: 0 })
})
