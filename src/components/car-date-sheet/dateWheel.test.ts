/*
 * Checks that loosely written dates are padded to full moments and that days fit their month: 29
 * in February 2024, 28 in 2023.
 */
import { expect, test } from 'vitest'
import { dateColumns, dateParts, dateText, withinMonth } from './dateWheel'

test.each([
  ['2024-03-05', '2024-03-05 00:00:00'],
  ['2024-3-5 9:05', '2024-03-05 09:05:00'],
])('%s starts the wheel at %s', (text, moment) => expect(dateText(dateParts(text)!)).toBe(moment))

test('The day stays within a shorter month', () => {
  expect(withinMonth(['2024', '02', '31'])).toEqual(['2024', '02', '29'])
  expect(dateColumns(['2023', '02'], false)[2]).toHaveLength(28)
})
