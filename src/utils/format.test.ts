/*
 * Checks the money and date helpers with tables of input and expected text. The clock is frozen
 * before each test, so that helpers reading the current time give fixed results.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import {
  dataFormat,
  dateFormatL,
  dateTime,
  formatMoment,
  formatTime,
  money,
  moneyText,
  parseTime,
  roundedMoney,
  sumOf,
} from './format'

/**
 * Months count from 0, so this is Thursday, 5 March 2026; the one-digit parts show whether padding
 * works.
 */
const now = new Date(2026, 2, 5, 8, 7, 9)

beforeEach(() => vi.useFakeTimers({ now }))
afterEach(() => vi.useRealTimers())

// Decimals are cut, and a minus anywhere makes the amount negative. 0.3 - 0.2 - 0.1 is a tiny
// negative number, which rounding to 8 decimals turns into 0 without a sign.
test.each([
  [1234567.891, '1,234,567.89'],
  [-1234.5, '-1,234.50'],
  ['1.999', '1.99'],
  ['.5', '0.50'],
  ['12-3', '-123.00'],
  ['', '0.00'],
  [undefined, '0.00'],
  ['1e5', '0.00'],
  [8.2 - 0.2, '8.00'],
  [0.3 - 0.2 - 0.1, '0.00'],
  [0.1 + 0.7, '0.80'],
])('money of %s is %s', (value, text) => expect(money(value)).toBe(text))

test.each([
  ['1234.5', '1,234.50'],
  [0, '0.00'],
  [undefined, ''],
  ['免税', '免税'],
  ['¥1130.00', '¥1130.00'],
])('an amount that may be a word: %s reads %s', (value, text) => expect(moneyText(value)).toBe(text))

// toFixed(2) would give 1.00 for 1.005, so this row pins the rounding of the Intl formatter.
test.each([
  [1234.5, '1,234.50'],
  ['1.999', '2.00'],
  [1.005, '1.01'],
  ['无', '0.00'],
  [undefined, '0.00'],
])('roundedMoney of %s is %s', (value, text) => expect(roundedMoney(value)).toBe(text))

// Each amount is rounded to cents first: 10 + 20 + 0 + 0 + 820 = 850.
test('amounts add up to the cent', () => expect(sumOf([0.1, '0.2', '', null, 8.2])).toBe(8.5))

// Ten digits are read as seconds and thirteen as milliseconds, while 8 or 14 digits are a written
// date.
test.each([
  [now, undefined, '2026-03-05 08:07:09'],
  ['2026-03-05T08:07:09.123', undefined, '2026-03-05 08:07:09'],
  [Math.floor(now.getTime() / 1000), '{m}/{d} 周{a}', '03/05 周四'],
  [String(now.getTime()), '{h}:{i}', '08:07'],
  ['20260305080709', undefined, '2026-03-05 08:07:09'],
  ['20260305', '{y}-{m}-{d}', '2026-03-05'],
  [0, undefined, null],
  ['', undefined, null],
])('parseTime of %s in %s is %s', (time, pattern, text) => expect(parseTime(time, pattern)).toBe(text))

test('dates of the back end and of the clock', () => {
  expect(['20240305', '20240305080709', '无', ''].map(formatTime)).toEqual(['2024-03-05', '2024-03-05', '', ''])
  const moments = ['20240305080709', '2024-03-05 08:07:09', '2024-03-05T08:07:09', '2024-03-05T08:07:09.000+08:00']
  expect(moments.map(formatMoment)).toEqual(Array(4).fill('2024-03-05 08:07:09'))
  expect(formatMoment('2024-03-05T00:07:09Z'), 'another hour in China').toBe('2024-03-05T00:07:09Z')
  expect(['20240305', '2024-03-05'].map(formatMoment)).toEqual(Array(2).fill('2024-03-05'))
  expect([dateTime(), dateTime('yyyyMMdd')]).toEqual(['2026-03-05 08:07:09', '2026-03-05'])
  // Only the first run of a letter is filled, so the last m stays, and a single H leaves 8
  // unpadded.
  expect(dateFormatL('YYYY-mm-dd H:MM:SS m', now)).toBe('2026-03-05 8:07:09 m')
})

// Minutes and hours round up, so 3601 seconds already read as 2 hours. A time in the future counts
// as just now.
test.each([
  [-60, '刚刚'],
  [29, '刚刚'],
  [30, '1分钟前'],
  [3601, '2小时前'],
  [90_000, '1天前'],
  [172_800, '2026年3月3日8时7分'],
])('%s seconds ago reads %s', (age, text) => expect(dataFormat(now.getTime() / 1000 - age)).toBe(text))
