/*
 * Checks the tap guards and the amount field. Fake timers replace the clock as well as timeouts,
 * so a test steps through waiting times without spending them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { changeInput } from './changeInput'
import { debounce, throttle, useNotMoreTap } from './taps'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

test('throttle counts its window from the moment it is made', () => {
  const handler = vi.fn()
  const tap = throttle(handler, 300)
  // No time has passed since throttle was called, so this tap is dropped; at 300 ms the window is
  // over and 2 gets through.
  tap(1)
  vi.advanceTimersByTime(300)
  tap(2)
  tap(3)
  expect(handler.mock.calls).toEqual([[2]])
})

test('debounce runs once after the last call', () => {
  const handler = vi.fn()
  const type = debounce(handler, 1000)
  type('a')
  vi.advanceTimersByTime(900)
  type('ab')
  vi.advanceTimersByTime(1000)
  expect(handler.mock.calls).toEqual([['ab']])
})

test('a guarded handler runs once in two seconds and gets every argument but a missing one', () => {
  const handler = vi.fn()
  const notMoreTap = useNotMoreTap()
  notMoreTap(handler, 0)
  notMoreTap(handler, 1)
  vi.advanceTimersByTime(2000)
  // The gate opens again at 2000 ms, and null leaves the handler without arguments, whereas 0 was
  // passed on.
  notMoreTap(handler, null)
  expect(handler.mock.calls).toEqual([[0], []])
})

test.each([
  ['12.345', '12.34'],
  ['12a', '12'],
  ['abc', null],
  ['.5', '.5'],
])('an amount field keeps %s as %s', async (typed, kept) => {
  const form = { price: '' }
  await changeInput(typed, 'price', form)
  expect(form.price).toBe(kept)
})
