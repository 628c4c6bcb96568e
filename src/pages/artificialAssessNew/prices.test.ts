/*
 * Checks how a period between two dates is written out, and where the mark of a price stands
 * between two limits.
 */
import { expect, test } from 'vitest'
import { movedPrice, periodText, shareOf } from './prices'

test.each([
  [['2026-09-20', '2026-10-19'], '09-20-10-19'],
  [['20260920', '20261019'], '09-20-10-19'],
  [['2026-09', '2026-10-19'], '2026-09-10-19'],
  [['2026-09-20'], ''],
  [undefined, ''],
])('the period %o reads "%s"', (period, text) => expect(periodText(period)).toBe(text))

const range = { minValue: 13.51, maxValue: 15.07 }

// The way is 1.56 long, so a quarter adds 0.39 and 14.39 becomes 14.4. Limits are applied before
// rounding, which is why 15.07 reads 15.1.
test.each([
  [14, 0.25, 14.4],
  [14, 2, 15.1],
  [14, -2, 13.5],
])('the mark at %d moved by %d of its way stands at %d', (from, part, price) =>
  expect(movedPrice(from, part, range)).toBe(price),
)

test('the mark stands in the middle where both limits are one', () =>
  expect([shareOf(13.51, range), shareOf(9, { minValue: 9, maxValue: 9 })]).toEqual([0, 0.5]))
