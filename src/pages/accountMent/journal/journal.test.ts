/*
 * Checks the functions behind the journal on three hand-made entries, without a page or a back
 * end. A query first becomes a view through viewOf; that view then either goes to groupsOf, which
 * splits and labels the entries and gives each group the filter for its sums, or to asFilter,
 * which turns it into the dates and lists of the filter page. The current day is passed to
 * asFilter as an argument where dates are compared, so those results do not depend on when the
 * tests run.
 */
import { expect, test } from 'vitest'
import type { JournalLine } from '@/api/bookkeeping'
import { asFilter, emptyView } from './filter'
import { groupsOf, isSameDay } from './groups'
import { inMonth, viewOf } from './opening'
import { figuresOf } from './sums'

/**
 * Newest first: two entries of one day in March, one in February. Only id and dealTime are filled
 * in, and the cast hides that from the type check.
 */
const lines = ['2026-03-09 10:00:00', '2026-03-09 08:00:00', '2026-02-09 08:00:00'].map(
  (dealTime, id) => ({ id: String(id), dealTime }) as JournalLine,
)

// Only the first two queries leave byMonth true and split the entries; the others give one group
// for the whole period. Its label keeps the month as it was given, 2026-3, while a split takes
// 2026-03 from the entries.
test.each([
  [{}, ['2026-03', '2026-02']],
  [{ typ: 'Y' }, ['2026-03', '2026-02']],
  [{ typ: 'M' }, ['本月']],
  [{ typ: 'D' }, ['今日']],
  [{ year: '2026', month: '3' }, ['2026-3']],
  [{ startDate: '2026-03-01', endDate: '2026-03-31' }, ['2026-03-01~2026-03-31']],
  [{ startDate: '2026-03-09', endDate: '2026-03-09' }, ['2026-03-09']],
])('opened with %o the journal has the groups %o', (query, labels) =>
  expect(groupsOf(lines, viewOf(query)).map(({ label }) => label)).toEqual(labels),
)

test('the sums of a month are asked for by the month, those of a period as it is listed', () => {
  const [march] = groupsOf(lines, viewOf({ typ: 'Y', type: '06' }))
  // The year's typ has to be emptied here, or the sums of March would be asked for with the whole
  // year.
  expect(march!.filter).toMatchObject({ typ: '', yearInfo: '2026', dateInfo: '03', feeTypList: ['PAY'] })
  const [month] = groupsOf(lines, viewOf({ typ: 'M' }))
  expect(month!.filter).toMatchObject({ typ: 'M', yearInfo: '' })
})

test('a month takes the place of any other period, and a day is told once', () => {
  const view = inMonth({ ...viewOf({ startDate: '2026-03-09', endDate: '2026-03-09' }), remarks: '车' }, '2026-02')
  expect(view).toMatchObject({ yearInfo: '2026', dateInfo: '02', startDealTime: '', endDealTime: '', remarks: '车' })
  // The first entry is compared with lines[-1], which is undefined and must count as another day.
  expect(lines.map((line, index) => isSameDay(line, lines[index - 1]))).toEqual([false, true, false])
})

// Without a period the filter spans 365 days, both ends counted, so a leap day moves the start:
// 2028-02-29 goes back to 2027-03-02. A start given alone leaves the end open.
test.each([
  ['2026-12-20', {}, '2025-12-21', '2026-12-20'],
  ['2026-12-31', {}, '2026-01-01', '2026-12-31'],
  ['2028-02-29', {}, '2027-03-02', '2028-02-29'],
  ['2026-12-20', { startDate: '2026-05-01' }, '2026-05-01', ''],
  ['2026-12-20', { year: '2024', month: '2' }, '2024-02-01', '2024-02-29'],
  ['2026-12-20', { typ: 'D' }, '2026-12-20', '2026-12-20'],
  ['2026-12-20', { typ: 'M' }, '2026-12-01', '2026-12-31'],
  ['2026-12-20', { typ: 'Y' }, '2026-01-01', '2026-12-31'],
])('on %s the filter of the journal of %o opens from %s to "%s"', (today, query, startDealTime, endDealTime) =>
  expect(asFilter(viewOf(query), new Date(`${today}T12:00`))).toMatchObject({ startDealTime, endDealTime }),
)

test('what is chosen above the journal is chosen on its filter page', () => {
  const chosen = { ...emptyView(), feeTyp: 'PAY', catalogTyp: 'CAR_FEE' }
  expect(asFilter(chosen)).toMatchObject({ feeTypList: ['PAY'], catalogTypList: ['CAR_FEE'] })
  expect(asFilter(viewOf({ type: '02' })).feeTypList).toEqual(['INCOME'])
})

// The type picks Pay or Income and cateType picks daily or car, so 02 with DAILY_FEE fills
// dailyIncomeList.
test.each([
  [
    { type: '01', cateType: 'DAILY_FEE' },
    { dailyPayList: ['7'], carPayList: [] },
  ],
  [{ type: '01', cateType: 'CAR_FEE' }, { carPayList: ['7'] }],
  [{ type: '02', cateType: 'DAILY_FEE' }, { dailyIncomeList: ['7'] }],
  [{ type: '02', cateType: 'CAR_FEE' }, { carIncomeList: ['7'] }],
])('a fee in the chart of %o is filtered by %o', (query, lists) =>
  expect(viewOf({ ...query, custFeeId: '7' })).toMatchObject(lists),
)

test.each([
  ['nothing has come or gone', {}, [0, 0, 0]],
  ['they are still on their way', undefined, [undefined, undefined, undefined]],
])('sums while %s', (_, sums, amounts) => expect(figuresOf(sums).map(({ amount }) => amount)).toEqual(amounts))
