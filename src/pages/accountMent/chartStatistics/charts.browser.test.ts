/*
 * Drives the chart pages in a browser: a test opens a chart, taps a share or a period and checks
 * with which query the journal or the list of sold cars opens. Where exact figures matter,
 * `answerCharts` stands in for the back end and records what was asked; the other tests use the
 * test back end's own answers.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { type ChartQuery, type ChartStatistics, iconDetails } from '@/api/bookkeeping'
import { topPage, userBack } from '@/platform/pages'

const folder = 'pages/accountMent/chartStatistics'

/** Charts are answered with this until the test changes it; without it they are refused. */
function answerCharts(statistics: ChartStatistics) {
  // The handler reads this object at each request, so a test that assigns `told.statistics`
  // changes the next answer, and `asked` grows in the order of the requests.
  const told: { statistics?: ChartStatistics; asked: ChartQuery[] } = { statistics, asked: [] }
  answerInstead(iconDetails, (query) => {
    told.asked.push(query)
    return told.statistics ?? refuse('统计失败')
  })
  return told
}
const shows = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
/**
 * Buttons of pages that aren't shown don't count.
 */
const rows = () => [...document.querySelectorAll('.page.shown .page-card button')].map(({ textContent }) => textContent)

test('the largest share comes first, and its entries open for the chosen catalogue', async () => {
  await openApp(`/${folder}/index`)
  const days = { startDate: '2026-05-01 00:00:00', endDate: '2026-05-31', custFeeId: '7', cateType: 'CAR_FEE' }
  const told = answerCharts({
    totalAmt: 900,
    feeList: [
      { feeNm: '停车费', totalAmt: 200, proportion: 22, ...days },
      { feeNm: '过户费', totalAmt: '200.00', proportion: 22, ...days },
      { feeNm: '整备费', totalAmt: '500', proportion: 56, ...days },
    ],
  })
  await page.getByText('分类支出').click()
  await opens(`${folder}/chartDetail`)
  // The two amounts of 200 tie, though one is a number and the other text, and keep the order of
  // the answer.
  await expect.poll(rows).toEqual(['整备费500.00', '停车费200.00', '过户费200.00'])

  await tap('全部')
  await page.getByText('车辆费用').click()
  await tap('确定')
  const [first, second] = told.asked
  expect(first).toMatchObject({ iconType: '01', catalogTyp: '', year: new Date().getFullYear() })
  // Choosing a catalogue asks again with the same chart and period; only `catalogTyp` differs.
  expect(second).toMatchObject({ ...first, catalogTyp: 'CAR_FEE' })

  await tap(/整备费/)
  await opens('pages/accountMent/runningWater')
  // `journalOf` cuts the start to its first ten characters, so '2026-05-01 00:00:00' arrives as
  // '2026-05-01', and passes the chosen `catalogTyp` on as `feeType`.
  expect(topPage.value!.query).toEqual({
    ...days,
    startDate: '2026-05-01',
    type: '01',
    feeType: 'CAR_FEE',
  })

  // An entry was deleted there.
  told.statistics = { totalAmt: 400, feeList: [] }
  // Coming back has to ask again, or the old shares would still be listed.
  await userBack()
  await shows('暂无数据')
})

test.each(['场地租金', '购车付款'])('"%s" costs the same in the journal, and so does all', async (fee) => {
  const total = () => document.querySelector('.page.shown .car-figures')?.textContent.trim()
  await openApp(`/${folder}/chartDetail?val=01`)
  const row = page.getByRole('button', { name: fee })
  await expect.element(row).toBeVisible()
  // Chart and journal label the same total differently, so the label is changed before the two are
  // compared.
  const all = total()!.replace('总支出', '支出')
  // A row's text is the fee's name followed by its amount: '整备费500.00' would leave '500.00'.
  const own = row.element().textContent.trim().replace(fee, '')
  await row.click()
  await opens('pages/accountMent/runningWater')
  await expect.poll(total).toBe(`${own} 支出`)
  await tap('费用类型')
  await page.getByRole('menuitem', { name: '全部' }).click()
  await expect.poll(total).toBe(all)
})

test('a month from the journal is asked for as it is written, and stays chosen when another one fails', async () => {
  const item = { year: '2024', month: '5', day: '7', totalIncome: 900, totalPay: '1000', totalAmt: -100 }
  const told = answerCharts({ totalAmt: -100, totalPayAmt: 1000, totalIncomeAmt: 900, feeList: [item] })
  const asks = (query: Partial<ChartQuery>) => expect.poll(() => told.asked.at(-1)).toMatchObject(query)
  // The month comes without a leading zero and is sent on as '5'. Once the picker has been used it
  // is '05', and the heading changes from '2024年5月' to '2024-05'.
  await openApp(`/${folder}/chartDetailMonth?val=05&year=2024&month=5`)
  await shows('2024年5月')
  await asks({ year: '2024', month: '5', body: 'ALL' })

  await tap('2024年5月')
  await tap('确定')
  await shows('2024-05')
  await asks({ year: '2024', month: '05' })

  // Without statistics the next request is refused.
  told.statistics = undefined
  await tap('2024-05')
  await page.getByText('2025年').click()
  await tap('确定')
  await shows('统计失败')
  await asks({ year: '2025', month: '05' })
  // 2025 was asked for but refused, so heading and rows stay with the last month that was
  // answered.
  await shows('2024-05')

  await tap(/^7/)
  await opens('pages/accountMent/runningWater')
  // Year '2024', month '5' and day '7' are padded to a full date, which is both start and end.
  expect(topPage.value!.query).toEqual({ startDate: '2024-05-07', endDate: '2024-05-07' })
})

test('the bar of one trading body opens the entries of that body alone', async () => {
  const told = answerCharts({ feeList: [{ year: '2026', month: '05', totalIncome: 900, totalPay: 0, totalAmt: 900 }] })
  await openApp(`/${folder}/chartDetailYear?val=04`)
  await tap('全部')
  await page.getByText('安行名车（上海）有限公司').click()
  await tap('确定')
  await expect.poll(() => told.asked.at(-1)).toMatchObject({ body: 'T101' })
  await tap(/^5\s*月/)
  await opens('pages/accountMent/runningWater')
  // A month's bar passes year and month as they were answered, with the chosen body.
  expect(topPage.value!.query).toEqual({ year: '2026', month: '05', body: 'T101' })
})

test('a month of sales leads to the cars that were sold in it', async () => {
  await openApp(`/${folder}/chartDetailCar?val=03`)
  // The anchor keeps '11月' from matching as well.
  await tap(/^1\s*月/)
  await opens('pages/accountMent/profitMode/list')
  const year = new Date().getFullYear()
  expect(topPage.value!.query).toEqual({ startDate: `${year}-01-01`, endDate: `${year}-01-31` })
})
