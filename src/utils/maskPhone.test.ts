/*
 * Feeds a number with text on both sides, and no argument at all, through the mask.
 */
import { expect, test } from 'vitest'
import { maskPhone } from './maskPhone'

test('a phone number hides its middle, whatever stands around it', () => {
  expect(maskPhone('+86 13800000011转2')).toBe('+86 138****0011转2')
  expect(maskPhone()).toBe('')
})
