/*
 * Checks how held permission codes and the field entries of a form configuration turn into plain
 * booleans. The codes are written straight into the user store, which `hasPermi` reads at each
 * call.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { checkPermi, hasPermi, isRequired, isShow } from './permission'
import { useUserStore } from './user'

beforeEach(() => setActivePinia(createPinia()))

test('codes are compared whole, and one entry grants all', () => {
  // `checkPermi([])` below also logs an error, which is expected here.
  vi.spyOn(console, 'error').mockImplementation(() => undefined)
  expect(hasPermi('car:abandon')).toBe(false)
  useUserStore().permissions = ['car:*', 'car:refund']
  // 'car:*' is no wildcard, so it doesn't grant 'car:abandon'.
  expect([hasPermi('car:abandon'), hasPermi('car:refund')]).toEqual([false, true])
  expect([checkPermi(['x', 'car:refund']), checkPermi([])]).toEqual([true, false])
  useUserStore().permissions = ['*:*:*']
  expect(hasPermi('anything')).toBe(true)
})

test('the first entry of a field decides, else the fallback', () => {
  const configs = [
    { name: 'a', isShow: false },
    { name: 'a', isShow: true },
    { name: 'b', isRequired: true },
  ]
  // The first 'a' says false and beats the fallback true; 'c' has no entry, so its fallback 1
  // becomes true.
  expect([isShow(configs, 'a', true), isShow(configs, 'c', 1), isShow(undefined, 'a', true)]).toEqual([
    false,
    true,
    true,
  ])
  expect([isRequired(configs, 'b', false), isRequired([], 'b', 0)]).toEqual([true, false])
})
