/*
 * Checks both directions between a designer's date format and the moment that a picker edits. Text
 * without a readable date gives null when read and comes back unchanged when written.
 */
import { expect, test, vi } from 'vitest'
import { readMoment, writeMoment } from './moments'

test.each([
  ['2024年06月12日00时00分', 'yyyy年MM月dd日HH时mm分', '2024-06-12 00:00:00'],
  ['2024-6-2', 'yyyy年MM月DD日', '2024-06-02 00:00:00'],
  ['20240612', 'yyyyMMdd', '2024-06-12 00:00:00'],
  ['2027年02月', 'yyyy年MM月', '2027-02-01 00:00:00'],
  ['10:30:00', 'HH:mm:ss', '2026-03-31 10:30:00'],
  ['10:30', 'HH:mm:ss', '2026-03-31 10:30:00'],
  ['2026年12月5日', 'yyyy年M月d日', '2026-12-05 00:00:00'],
  ['2026 第 50 周', 'yyyy 第 WW 周', null],
  ['2024-02-30', 'yyyy-MM-dd', null],
  ['待定', 'HH:mm', null],
  ['2024年', 'yyyy年MM月', null],
])('%s read as %s is %s', (text, format, moment) => {
  // The 31st is chosen on purpose: 2027年02月 read with today's day would be 31 February and give
  // null, so the day has to start at 1. The clock also supplies the date for 10:30.
  vi.useFakeTimers({ now: new Date(2026, 2, 31, 8) })
  expect(readMoment(text, format)).toBe(moment)
  vi.useRealTimers()
})

test.each([
  ['2024-06-12 09:05:00', 'HH时mm分', '09时05分'],
  ['2024-06-12', 'yyyy年MM月dd日HH时mm分', '2024年06月12日00时00分'],
  ['2026-12-05', 'yyyy年M月d日 H:mm', '2026年12月5日 0:00'],
  ['2026-12-05', 'yyyy 第 WW 周', '2026-12-05'],
  ['2026-12-05 14:30:00', 'yyyy-MM-dd hh:mm A', '2026-12-05 14:30:00'],
  ['月底前', 'yyyy年MM月dd日', '月底前'],
])('%s is written as %s', (moment, format, text) => expect(writeMoment(moment, format)).toBe(text))
