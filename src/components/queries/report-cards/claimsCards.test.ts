/*
 * Builds the cards from partial reports and looks them up by title, checking how answers are
 * worded and which tables a loss gets.
 */
import { expect, test } from 'vitest'
import type { ClaimsReport } from '@/api/historyReport'
import { claimsCards } from './claimsCards'

/**
 * Gives undefined when no card has the title, which is how the missing history is tested below.
 */
const cardOf = (report: object | null, title: string) =>
  claimsCards(report as ClaimsReport | null).find((card) => card.title === title)

test('a check answers with a code, an amount or words', () => {
  const report = {
    flooded: 1,
    burned: '0',
    stolen: '无记录',
    largeAmount: '4860.00',
    cpiIsEffective: 1,
    cmiIsEffective: '2',
  }
  // The number 1 and the text "0" are both read as codes. "4860.00" is no code, so it passes
  // through unchanged and is then written as money.
  expect(cardOf(report, '重大车况检查')!.cells!.map(([, value]) => value)).toEqual(['是', '否', '无记录', '4,860.00'])
  // A "2" is neither valid nor invalid and stays undefined; unlike the checks above, the raw code
  // is not shown.
  expect(cardOf(report, '保险有效性及连续性')!.cells!.map(([, value]) => value)).toEqual(['有效', undefined])
})

test('a loss shows the lists that it has, also empty ones', () => {
  const claim = { optionCause: '追尾', lossPartSummary: '后部', vehicleLossAmount: 1950 }
  const claimTimeline = [
    { lossOccurDate: '2026-06-27', caClaimDetails: [claim, claim], repairFittings: [] },
    { lossOccurDate: '2024-11-09' },
  ]
  const [loss, bare] = cardOf({ claimTimeline }, '历史记录')!.records!
  // Two claims give a heading without rows and two untitled tables of three rows. The empty list
  // of repairs still gets its titled table, while lists that are absent add nothing.
  expect(loss!.tables!.map(({ title, rows }) => [title, rows.length])).toEqual([
    ['商业险出险信息:', 0],
    [undefined, 3],
    [undefined, 3],
    ['维修信息:', 0],
  ])
  expect(bare).toEqual({ date: '2024-11-09', tables: [] })
  expect(cardOf({}, '历史记录')).toBeUndefined()
})
