/*
 * Runs the list of payment orders and the list of batches in a real browser against the backend of
 * the tests. A test opens the app at a route, taps its way through tabs, filter and selection, and
 * checks what is on screen or which query was sent. Where a backend answer has to fail, be slow or
 * be recorded, `answerInstead` replaces that one endpoint, while payments and batches are
 * otherwise added straight to the backend's records.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { orderPayments } from '@backend/payments/paymentOrders'
import { callerOf } from '@backend/core/sessions'
import { newBatch } from '@backend/payments/batches'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { nextTap, opens, tap } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { initBatchPay } from '@/api/batchPayment'
import { mobilePayInfo, payAmountSummary, type PaymentRow, type PaymentSums } from '@/api/paymentManagement'
import { useLastTaps } from '@/composables/useTapWindow'
import { navigateBack, navigateTo } from '@/platform/pages'

const route = 'pages/paymentManagement/list'
/**
 * Exact, because "元" is also part of "万元" and a loose match would find both tabs.
 */
const tab = (name: string) => page.getByRole('tab', { name, exact: true })
/**
 * A text may stand on the page more than once, and a locator that finds several elements is
 * refused; the last one is taken.
 */
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const sum = (label: string) => expect.element(page.getByRole('listitem').filter({ hasText: label }))

/** Two payments of fees to the same payee wait to be made. */
function addFees() {
  // Settled monthly (see below) and of kind fees, so the payments show up under 费用付款 and not among
  // the cars.
  const common = { compId: 'C1001', jrnType: '04', bizScene: '01', feeType: 'CAR_EXPENSES' } as const
  // The amounts are 100 and 101, and the orders come back in the sequence of their numbers, which
  // lets callers take them apart as first and second.
  return ['1001', '1002'].map((end, place) =>
    orderPayments({ ...common, settleType: 'MONTH_SETTLE', carOrderNo: orderNumber(end) }, [
      { payAmount: 100 + place, recId: 'CY1001', receNm: '沈立群' },
    ]),
  )
}

test('sums follow the tab and its unit; fees are never without a payment', async () => {
  await openApp(`/${route}`)
  // In units of ten thousand the figure is short, five or six characters such as "12.34"; in yuan
  // it has six digits before the point, such as "123,456.78".
  await sum('应付款总计:').toHaveTextContent(/^应付款总计:[\d.]{5,6}$/)
  await tab('元').click()
  await sum('未付款总计:').toHaveTextContent(/^未付款总计:\d{3},\d{3}\.\d\d$/)

  // From here on the sums fail. Their labels must stay, with nothing after the colon, rather than
  // show the figures of the tab before.
  answerInstead(payAmountSummary, () => refuse('系统繁忙'))
  await tab('付款处理中').click()
  // Another tab starts again with ten thousands, although yuan was chosen before.
  await expect.element(tab('万元')).toHaveAttribute('aria-selected', 'true')
  await sum('已付款总计:').toHaveTextContent(/:$/)
  await tab('已付款').click()
  // `sums` has no entry for the state "S", so nothing is summed up there.
  await expect.element(page.getByText('应付款总计:')).not.toBeInTheDocument()

  // `tabsOf` leaves out "02U", which makes 付款处理中 the first tab of fees.
  await tab('费用付款').click()
  await expect.element(tab('付款处理中')).toHaveAttribute('aria-selected', 'true')
  await expect.element(tab('未付款')).not.toBeInTheDocument()
  await says('其他费用付款 | 现结')
  await tab('月结').click()
  await says('共找到0个')
  await tab('购车付款').click()
  await says('购车付款')
  // Going back to cars also lands on 付款处理中, although 未付款 comes first among their tabs.
  await expect.element(tab('付款处理中')).toHaveAttribute('aria-selected', 'true')
})

test('number and sums belong together, also for a reader who comes back far down', async () => {
  let total = 200
  // Undefined at first, so awaiting it holds nothing up; later it becomes a promise that delays
  // the rows by a second.
  let reply: Promise<unknown> | undefined
  answerInstead(mobilePayInfo, async ({ pageNum, pageSize }) => {
    await reply
    // Page 3 with 20 rows a page starts at 40 and gives FK40 to FK59. The last page is cut to what
    // is left of `total`.
    const first = (pageNum - 1) * pageSize
    const content = Array.from({ length: Math.min(pageSize, total - first) }, (_, place) => ({
      ordNo: `FK${first + place}`,
    }))
    return { content: content as PaymentRow[], totalElements: total }
  })
  // Reads `total` at the time of the call, so the sum agrees with the number of rows only if both
  // are asked for again.
  answerInstead(payAmountSummary, () => ({ shouldTenThousandAmt: total }) as PaymentSums)
  await openApp(`/${route}`)
  await sum('应付款总计:').toHaveTextContent('200.00')
  await expect
    .poll(() => {
      // Far more than the height of the list; the browser stops at the end, and each poll thereby
      // calls for the next page.
      document.querySelector('.page.shown .scroll')!.scrollTop = 1e6
      return page.getByRole('article').elements().length
    })
    .toBeGreaterThan(140)
  // He leaves while further rows are on their way.
  reply = new Promise((resolve) => setTimeout(resolve, 1000))
  document.querySelector('.page.shown .scroll')!.scrollTop = 1e6
  // Makes sure that the request is really pending before the page is left.
  await expect.element(page.getByText('加载中').last()).toBeInTheDocument()
  // One payment fewer while the reader is away: both the number and the sum have to say 199 when
  // he is back.
  total = 199
  await navigateTo('/pages/index/index')
  await navigateBack()
  await says('共找到199个')
  await sum('应付款总计:').toHaveTextContent('199.00')
})

test('the filter takes a fee item with its id, and whole ranges only', async () => {
  await openApp(`/${route}`)
  // Collects each query, so that the last one can be compared once the filter is applied.
  const asked: object[] = []
  answerInstead(mobilePayInfo, (query) => {
    asked.push(query)
    return { content: [], totalElements: 0 }
  })
  await tab('费用付款').click()
  await tap('筛选')
  await opens('pages/paymentManagement/queryPages')
  const section = (name: string) => page.getByRole('region', { name, exact: true })
  await section('费用项').getByText('请选择').click()
  await opens('pages/common/selectPages')
  await page.getByText('停车费').click()
  await section('付款退回状态').getByText('部分退回').click()
  await section('是否支持批量付款').getByRole('radio', { name: '是' }).click()

  const until = section('付款完成日期').getByRole('group', { name: '止' })
  await until.getByText('请选择时间').click()
  // Only the end of the range is set now, which the drawer must refuse; clearing it makes the
  // range empty and therefore valid.
  await until.getByRole('button', { name: '确定' }).click()
  await tap('确定')
  await says('请选择付款完成开始时间')
  await until.getByRole('button', { name: '清除' }).click()
  await tap('确定')
  await opens(route)
  const chosen = { feeNm: '停车费', feeId: '130', payRefundStsList: ['03'], batFlag: 'Y' }
  // The tab "02P" is split into the kind "02" and the state "P", and both go along with the chosen
  // conditions.
  await expect.poll(() => asked.at(-1)).toMatchObject({ jrnBigType: '02', paySts: 'P', ...chosen })
})

test('fees chosen together make one batch, however often one taps', async () => {
  await openApp(`/${route}`)
  addFees()
  await tab('费用付款').click()
  await says('沈立群')
  await tap('多选')
  // Nothing is ticked yet, so a message comes instead of a batch.
  await tap('去付款')
  await says('请选择待处理的费用付款单')

  const sent: string[][] = []
  // Records the order numbers but still makes a real batch, which the following page can show.
  answerInstead(initBatchPay, ({ ordList }, context) => {
    sent.push(ordList)
    return newBatch(ordList, context)
  })
  const cards = page.getByRole('checkbox').filter({ hasText: '沈立群' })
  await cards.first().click()
  await cards.last().click()
  await nextTap()
  // The bare element is clicked, as both clicks must happen in one go, without the waiting that a
  // locator does.
  const button = page.getByRole('button', { name: '去付款' }).element() as HTMLElement
  button.click()
  // Forgets the first tap, so that the second isn't dropped for coming too soon and only the
  // running submit can hold it back.
  useLastTaps().$reset()
  button.click()
  await opens('pages/paymentManagement/mergepay')
  // One call with two numbers; a second batch would add a second entry.
  expect(sent).toEqual([[expect.any(String), expect.any(String)]])
  await navigateBack()
  await says(/^批量付款 PL/)
  await expect.element(cards.first()).not.toBeChecked()
})

test('ticked payments stay ticked as long as they are listed, until the list begins anew', async () => {
  await openApp(`/${route}`)
  const [first, second] = addFees()
  await tab('费用付款').click()
  await says('沈立群')
  await tap('多选')
  const cards = page.getByRole('checkbox').filter({ hasText: '沈立群' })
  const ticked = () => cards.elements().filter((card) => card.getAttribute('aria-checked') === 'true').length
  await cards.first().click()
  await cards.last().click()
  expect(ticked()).toBe(2)

  // Somebody else has paid one of them meanwhile.
  first!.children[0]!.paySts = 'OS'
  // The backend refuses the whole batch. The list is then read again, the paid one is gone, and
  // the tick of the other stays.
  await tap('去付款')
  await says('所选付款单中有已处理的付款单')
  await expect.poll(() => cards.elements().length).toBe(1)
  expect(ticked()).toBe(1)
  // Coming back to the page reads the list again too, but that must not cost the tick.
  await navigateTo('/pages/index/index')
  await navigateBack()
  await callsDone()
  expect(ticked()).toBe(1)

  // A search starts the list anew, and this time the tick has to go although the same payment is
  // found.
  await page.getByRole('searchbox').fill(second!.carOrderNo!)
  await userEvent.keyboard('{Enter}')
  await expect.poll(ticked).toBe(0)
  await callsDone()
  // The card is still listed, so no ticks means cleared, not an empty list.
  expect(cards.elements()).toHaveLength(1)
})

test('batches are searched by payee and narrowed in a drawer', async () => {
  await openApp(`/${route}`)
  // Each payment gets a batch of its own.
  const [first, second] = addFees().map(({ ordNo }) => newBatch([ordNo], callerOf('U1')).ordNo) as [string, string]
  const isListed = async (...numbers: string[]) => {
    // The count comes first, since finding the numbers alone wouldn't show that others are gone.
    await expect.poll(() => page.getByRole('article').elements().length).toBe(numbers.length)
    for (const number of numbers) await says(number)
  }
  await tap('批量付款')
  await opens('pages/paymentManagement/mergeList')
  await isListed(first, second)

  await tap('筛选')
  await page.getByPlaceholder('请输入批量付款编号').fill(first)
  // The second choice replaces the first: the fees are settled monthly, so the batch would not be
  // found under 现结.
  await page.getByRole('radio', { name: '现结' }).click()
  await page.getByRole('radio', { name: '月结' }).click()
  await tap('搜索')
  await isListed(first)
  await tap('筛选')
  // Resetting applies at once, without another tap on 搜索.
  await tap('重置')
  await isListed(first, second)

  await page.getByRole('searchbox').fill('顾晓雯')
  await userEvent.keyboard('{Enter}')
  await says('暂无批量付款')
})
