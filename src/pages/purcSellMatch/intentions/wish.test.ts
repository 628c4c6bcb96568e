/*
 * Checks the days left and the one-line text of a wish, with the time passed in where it matters.
 */
import { expect, test } from 'vitest'
import { daysLeft, wishedCar } from './wish'

// At noon on the 4th half a day is left until midnight UTC; rounded up that is 1, and the last day
// itself makes 2.
test.each([
  ['the day before', '2026-03-04T12:00:00Z', 2],
  ['its last day', '2026-03-05T23:59:59Z', 1],
  ['the day after', '2026-03-06T00:00:01Z', 0],
])('days for which a wish holds: %s', (_, now, days) => {
  expect(daysLeft({ expireDate: '2026-03-05' }, Date.parse(now))).toBe(days)
})

test('a wish without a date has no days to count', () => {
  expect(daysLeft({})).toBe(0)
  expect(daysLeft({ expireDate: '' })).toBe(0)
})

test.each([
  [{}, ''],
  [
    { startVehicleAge: '1', endVehicleAge: '5', carColor: '04', startMileage: '0', endMileage: '8' },
    '1-5年 | 白色 | 0-8万公里',
  ],
  [{ startVehicleAge: '1', endMileage: '8', carColor: '99' }, '1年以上 | 99 | 8万公里以内'],
])('the wished car in one line: %o', (wish, line) => {
  expect(wishedCar(wish)).toBe(line)
})
