/*
 * Tests the functions behind the date wheel without a page: reading a text into parts, moving the
 * parts to the nearest date offered and building the columns for them. Results are mostly compared
 * as text through `dateText`.
 */
import { expect, test } from 'vitest'
import { dateColumns, type DateLimits, dateParts, dateText, nearestOffered } from './dateWheel'

// `dateParts` pads each number to two digits and fills a missing time with 00, so 9:05 becomes
// 09:05:00.
test.each([
  ['2024-03-05', '2024-03-05 00:00:00'],
  ['2024-3-5 9:05', '2024-03-05 09:05:00'],
])('%s starts the wheel at %s', (text, moment) => expect(dateText(dateParts(text)!)).toBe(moment))

test('The day stays within a shorter month', () => {
  // 2024 is a leap year, so the 31st falls back to the 29th; February 2023 has 28 days.
  expect(nearestOffered(['2024', '02', '31'])).toEqual(['2024', '02', '29'])
  expect(dateColumns(['2023', '02'])[2]).toHaveLength(28)
})

// The limits are cut to the length of the date before they are compared: 2021 is measured against
// 2022, and 2022-05 against 2022-11.
test.each([
  ['2021', '2022'],
  ['2022-05', '2022-11'],
  ['2050-12', '2050-11'],
  ['2026-02', '2026-02'],
])('Without its smaller parts %s becomes %s', (date, offered) =>
  expect(dateText(nearestOffered(date.split('-'), ['2022-11-01', '2050-11-01']))).toBe(offered),
)

// The counts shrink only at a limit: 1965 offers the months 03 to 12, which are 10, and its March
// the days 07 to 31, which are 25.
test.each([
  ['1965-12-31', '1965-12-31', 10, 31],
  ['1964-06-30', '1965-03-07', 10, 25],
  ['2026-08-15', '2026-08-15', 12, 31],
  ['2027-08-15', '2027-03-07', 3, 7],
])('Between two limits %s becomes %s, of %i months and %i days', (date, offered, months, days) => {
  const parts = nearestOffered(date.split('-'), ['1965-03-07', '2027-03-07'])
  const [, monthColumn, dayColumn] = dateColumns(parts, false, ['1965-03-07', '2027-03-07'])
  expect([dateText(parts), monthColumn!.length, dayColumn!.length]).toEqual([offered, months, days])
})

// The last moment shortens the minutes only within its own hour: from 10:00 to 10:20 there are 21,
// while at 9 o'clock all 60 remain.
test.each([
  ['2026-03-07 09:30:00', '2026-03-07 09:30:00', 60],
  ['2026-03-07 10:45:30', '2026-03-07 10:20:59', 21],
  ['2026-03-08 00:00:00', '2026-03-07 10:20:59', 21],
])('Up to a moment %s becomes %s, of %i minutes', (moment, offered, minutes) => {
  const limits: DateLimits = ['2020-01-01', '2026-03-07 10:20:59']
  const parts = nearestOffered(moment.split(/\D/), limits)
  expect([dateText(parts), dateColumns(parts, true, limits)[4]!.length]).toEqual([offered, minutes])
})
