/*
 * Checks `scaleUpTo` against whole, fractional and zero maxima.
 */
import { expect, test } from 'vitest'
import { scaleUpTo } from './scale'

// For 15.4 a quarter is 3.85, rounded up to 5; four steps reach 20.
test.each([
  [0, [0, 1]],
  [15.4, [0, 5, 10, 15, 20]],
  [0.7, [0, 0.2, 0.4, 0.6, 0.8]],
  [8, [0, 2, 4, 6, 8]],
  [1234, [0, 500, 1000, 1500]],
])('%d fits on a scale of round figures', (highest, scale) => expect(scaleUpTo(highest)).toEqual(scale))
