/*
 * Checks how account numbers are grouped and how the time left until a moment is written.
 */
import { expect, test } from 'vitest'
import { accountText, timeLeft } from './transferText'

test.each([
  ['6222021001123456789', '6222 0210 0112 3456 789'],
  ['FTE 31050161', 'FTE3105 0161'],
  [undefined, ''],
])('account %s reads %s', (number, text) => {
  expect(accountText(number)).toBe(text)
})

// From 10:00 on the 24th to 11:05:03 the next day are 25 hours, 5 minutes and 3 seconds, written
// without leading zeros.
test.each([
  ['2026-12-25 11:05:03', '25:5:3'],
  ['20261225110503', '25:5:3'],
  ['2026-12-24 09:59:59', '已过期'],
  ['soon', ''],
])('until %s there are %s', (end, left) => {
  // Months count from 0, so 11 is December.
  expect(timeLeft(end, new Date(2026, 11, 24, 10).getTime())).toBe(left)
})
