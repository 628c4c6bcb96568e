/*
 * Checks the shared zero line and the bars for mixed, positive, negative, zero and missing values.
 * With 300 and -100 in a width of 400 the range is 400, so the line lies at 100, one bar runs from
 * 100 for 300 and the other from 0 to the line.
 */
import { expect, test } from 'vitest'
import { barScale } from './barScale'

test.each([
  {
    values: [300, -100],
    zero: 100,
    bars: [
      [100, 300],
      [0, 100],
    ],
  },
  {
    values: [2_000_000, 500_000],
    zero: 0,
    bars: [
      [0, 400],
      [0, 100],
    ],
  },
  {
    values: [-50, -200],
    zero: 400,
    bars: [
      [300, 100],
      [0, 400],
    ],
  },
  {
    values: [0, 0],
    zero: 0,
    bars: [
      [0, 0],
      [0, 0],
    ],
  },
  { values: [], zero: 0, bars: [] },
])('$values share a zero line at $zero', ({ values, zero, bars }) => {
  const scale = barScale(400, values)
  expect(scale.zero).toBe(zero)
  expect(values.map(scale.barOf)).toEqual(bars.map(([start, length]) => ({ start, length })))
})
