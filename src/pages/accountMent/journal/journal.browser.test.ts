/*
 * Follows the journal through a browser: its filter, its sums and its list, also when entries
 * change behind its back. Every test opens the app at a route and reads the page on top, mostly
 * through the polling helper shown, because answers come in their own time. Tests that change
 * entries do so in the back end's store, so the app can learn of it only by asking again. Where
 * something must not change, callsDone comes before the check, or it would pass before the answer
 * is there.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { written } from '@backend/books/entries'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { opens, tap } from '@tests/form'
import {
  applyList,
  bookJrnList,
  bookSumDetail,
  type ChartQuery,
  feeDetail,
  iconDetails,
  type JournalFilter,
  type JournalLine,
  type LedgerSums,
} from '@/api/bookkeeping'
import { navigateBack, navigateTo, userBack } from '@/platform/pages'

const journal = 'pages/accountMent/runningWater'
const filterPage = 'pages/accountMent/queryPages'

/** What the shown page says, or the first such part of it. */
const shown = (part = '') => expect.poll(() => document.querySelector(`.page.shown ${part}`)?.textContent)
/**
 * The element that holds the totals. The tests take a digit in it as the sign that sums are there.
 */
const sums = '.car-figures'

/** An expense of this month becomes one that no sum can hide. */
function buyPaper() {
  // At 50,000,000 it outweighs the other expenses, so a total that includes it can be told by its
  // leading 5 and its length.
  for (const entry of written.filter(({ remarks }) => remarks === '打印纸')) entry.feeAmt = 50_000_000
}

test('the filter counts with "确定" only, takes the place of quick choices and is what gets exported', async () => {
  // The spy keeps the real clipboard out and lets the copied text be checked at the end.
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  await openApp(`/${journal}?typ=M`)
  await shown().toContain('打印纸')
  await tap('筛选')
  await opens(filterPage)
  await page.getByPlaceholder('请输入费用备注').fill('打印')
  await userBack()
  // Leaving with the back key drops the typed remark: an entry without it is still listed, and the
  // field is empty when the page opens again.
  await shown().toContain('展位转租')

  await tap('筛选')
  await opens(filterPage)
  await expect.element(page.getByPlaceholder('请输入费用备注')).toHaveValue('')
  await page.getByPlaceholder('请输入费用备注').fill('打印')
  await page.getByRole('checkbox', { name: '办公用品' }).click()
  await tap('确定')
  // Two dates of ten characters joined by "~" come from labelOf when no preset is left, so "本月"
  // has given way to the days of the filter page.
  await shown('.month-item').toMatch(/^20[\d-]{8}~20[\d-]{8}.*89\.90/)
  await shown().not.toContain('展位转租')

  await tap('选项')
  await tap('下载流水')
  await opens('pages/accountMent/downWater')
  await shown().toMatch(/日常支出费用项\s*办公用品/)
  await tap('下载流水')
  await tap('复制')
  expect(copied).toHaveBeenCalledWith(expect.stringContaining('.csv'))
})

test('a month of one company stays so in its chart and on the filter page, with what is chosen above', async () => {
  const asked: JournalFilter[] = []
  const charts: ChartQuery[] = []
  // Both answers record what they were asked, so the test can compare queries and needs no entries
  // of that month in the store.
  answerInstead(iconDetails, (query) => {
    charts.push(query)
    return {}
  })
  answerInstead(bookJrnList, (query) => {
    asked.push(query as JournalFilter)
    return { content: [{ id: '1', dealTime: '2026-02-03 10:00:00', feeNm: '打印纸' } as JournalLine], totalElements: 1 }
  })
  await openApp(`/${journal}?year=2026&month=2&body=T101`)
  const filter = page.getByRole('button', { name: '筛选' })
  // The company in the address counts as a filter from the start.
  await expect.element(filter).toHaveClass('filtered')
  await tap('收支分析')
  await expect.poll(() => charts).toMatchObject([{ year: '2026', month: '2', body: 'T101' }])
  await userBack()

  // The anchors are needed because "收支分析" contains the same two characters.
  await tap(/^收支$/)
  await page.getByRole('menuitem', { name: '支出' }).click()
  await expect.poll(() => asked.at(-1)).toMatchObject({ feeTyp: 'PAY' })
  await filter.click()
  await opens(filterPage)
  await tap('确定')
  // On the filter page the month turns into its first and last day and yearInfo is emptied. The
  // quick "PAY" moves into feeTypList, while the company stays.
  const days = { startDealTime: '2026-02-01', endDealTime: '2026-02-28' }
  await expect
    .poll(() => asked.at(-1))
    .toMatchObject({ ...days, yearInfo: '', feeTypList: ['PAY'], costAttributeList: ['T101'] })

  await filter.click()
  await opens(filterPage)
  await tap('重置')
  await tap('确定')
  await expect.element(filter).not.toHaveClass('filtered')
})

test('people whose list was refused at first can be chosen all the same', async () => {
  let asked = 0
  // asked++ is 0 for the first call, which is refused, and counts as true for later ones.
  answerInstead(applyList, () => (asked++ ? [{ id: 'U2', name: '王一帆' }] : refuse('系统繁忙')))
  await openApp(`/${journal}`)
  await tap('筛选')
  await opens(filterPage)
  // The refusal has to be over before the tap, so that the people can only come from a new
  // request.
  await callsDone()
  await tap('请选择')
  await opens('pages/common/selectPages')
  await tap('王一帆')
  await opens(filterPage)
  await shown('[aria-label="费用发起人"]').toContain('王一帆')
})

test('a changed entry leaves the filter as it is, and a journal further down shows it too', async () => {
  await openApp(`/${journal}?typ=M`)
  await shown(sums).toContain('收入')
  await navigateTo('/pages/accountMent/chartStatistics/chartDetailMonth', { val: '05' })
  // A second journal on top of the first, with the chart between them. Both are open when the
  // entry changes.
  await navigateTo(`/${journal}`, { typ: 'M', type: '06' })
  await shown().toContain('打印纸')
  buyPaper()
  await navigateTo('/pages/accountMent/accSet/index')
  await navigateBack()
  // The anchors admit one figure only: this journal shows the expense alone.
  await shown(sums).toMatch(/^\s*5\d,\d{3},\d{3}\.\d\d\s*支出\s*$/)
  await shown('.period').toBe('本月')
  // Two steps back skip the chart and reach the first journal, which must have read its sums anew.
  await navigateBack(2)
  await shown(sums).toMatch(/收入\s*5\d,\d{3},\d{3}\.\d\d/)
})

test('an entry that a colleague has changed or deleted meanwhile is no longer listed as it was', async () => {
  await openApp(`/${journal}?typ=M`)
  await shown('.list-card').toContain('打印纸')
  const entry = written.find(({ remarks }) => remarks === '打印纸')!
  entry.feeAmt = 77.7
  // The card still shows the old amount, but the form reads the entry itself and so has the new
  // one.
  await tap(/打印纸/)
  await opens('pages/accountMent/remeBrushstroke')
  await shown().toContain('77.7')
  await userBack()
  await shown('.list-card').toContain('77.70')
  // A reading still under way could meet the deletion and take the card away before it is tapped.
  await callsDone()
  written.delete(entry.id)
  await tap(/打印纸/)
  await opens('pages/accountMent/remeBrushstroke')
  // The form can't read a deleted entry and offers to load it again. Going back then brings a list
  // without it.
  await shown().toContain('重新加载')
  await userBack()
  await shown('.list-card').not.toContain('打印纸')
})

test('sums that failed are asked for again with the next page; those of an earlier choice come too late', async () => {
  let answerLate = () => {}
  const late = new Promise<void>((resolve) => (answerLate = resolve))
  let asked = 0
  answerInstead(bookSumDetail, async ({ feeTyp }) => {
    if (!asked++) refuse('系统繁忙')
    // Sums without a direction wait and bring 22, those of the expense bring 11 at once, so the
    // figure tells which answer is shown.
    if (!feeTyp) await late
    return { incomeAmt: 0, expendAmt: feeTyp ? 11 : 22, balAmt: 0 }
  })
  // The wide period is meant to fill more than one page, as scrolling to the end must fetch
  // another.
  await openApp(`/${journal}?startDate=2020-01-01&endDate=2099-12-31`)
  await expect.poll(() => asked).toBe(1)
  await shown(sums).not.toMatch(/\d/)
  document.querySelector('.page.shown .scroll')!.scrollTo(0, 1e5)
  await expect.poll(() => asked).toBe(2)
  await tap('收支')
  await page.getByText('支出', { exact: true }).first().click()
  await shown(sums).toContain('11.00')
  // The answer for all entries comes now, after "支出" was chosen, and must not replace the 11.
  answerLate()
  await callsDone()
  await shown(sums).toContain('11.00')
})

test('sums stay while the entries are read once more, and go if they can not be summed again', async () => {
  await openApp(`/${journal}?typ=M`)
  await shown(sums).toMatch(/\d/)
  // Looks in the whole document, not just the shown page, because the journal lies beneath another
  // one when this is read.
  const kept = () => document.querySelector(sums)!.textContent
  const replies: ((sums: LedgerSums) => void)[] = []
  answerInstead(bookSumDetail, () => new Promise<LedgerSums>((resolve) => replies.push(resolve)))
  // Each return starts a request that stays open, and the old figures must still stand while it
  // does.
  for (const count of [1, 2]) {
    await navigateTo('/pages/mine/mine')
    await userBack()
    await expect.poll(() => replies.length).toBe(count)
    expect(kept()).toMatch(/\d/)
  }
  // The newest reading counts, whichever answer comes last.
  replies[1]!({ incomeAmt: 0, expendAmt: 1, balAmt: 0 })
  await shown(sums).toContain('1.00')
  replies[0]!({ incomeAmt: 0, expendAmt: 0, balAmt: 0 })
  await callsDone()
  await navigateTo('/pages/mine/mine')
  await shown().toContain('账号授权')
  expect(kept()).toContain('1.00')

  // Figures that a failed reading can't confirm are taken away, unlike those that are merely being
  // read again.
  answerInstead(bookSumDetail, () => refuse('系统繁忙'))
  await userBack()
  await shown(sums).not.toMatch(/\d/)
})

test('sums that come as nothing are 0', async () => {
  // An answer without content is no failure, so zeros appear where a refusal would leave no
  // digits.
  answerInstead(bookSumDetail, () => undefined)
  await openApp(`/${journal}`)
  await shown(sums).toContain('0.00')
})

test('the home reads its sums whenever it shows, and keeps them when that fails', async () => {
  await openApp('/pages/accountMent/index', { as: 'standard' })
  await shown().toMatch(/未同步记账金额: [\d,.]+ {5}点击前往同步/)
  await tap('查看流水')
  await shown('.period').toBe('本年')
  buyPaper()
  await navigateBack()
  await shown('.page-card:last-of-type').toMatch(/5\d,\d{3},\d{3}/)
  // From here the home can't read its sums, and unlike the journal it keeps the last ones.
  answerInstead(feeDetail, () => refuse('系统繁忙'))
  await navigateTo(`/${journal}`)
  await navigateBack()
  await callsDone()
  await shown('.page-card:last-of-type').toMatch(/5\d,\d{3},\d{3}/)
})
