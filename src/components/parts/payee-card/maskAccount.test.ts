/*
 * Checks masking and grouping together: a full last group is followed by a space, and eight digits
 * or fewer hide nothing.
 */
import { expect, test } from 'vitest'
import { maskAccount } from './maskAccount'

test.each([
  ['6222021001123456', '6222 **** **** 3456 '],
  ['6222021001123456789', '6222 **** **** ***6 789'],
  ['622202100', '6222 *210 0'],
  ['62220210', '6222 0210 '],
  ['622202', '6222 02'],
])('the account %s is shown as "%s"', (number, shown) => {
  expect(maskAccount(number)).toBe(shown)
})
