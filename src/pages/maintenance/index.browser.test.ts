/*
 * Follows orders for car histories through form, payment and records, with WeChat payment replaced
 * or watched where a test depends on it. The tests look at the pages and also at the backend's
 * store of queries, to tell a message on the screen from an order that was really made. The VIN
 * links the two: it is typed into the form and then finds the order again.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { now } from '@backend/core/time'
import { queries } from '@backend/queries/store'
import { vinOfSeveral } from '@backend/sample/carModels'
import { answerInstead, openApp } from '@tests/app'
import { addPhoto, opens, row, tap, type } from '@tests/form'
import { carInsApply, type HistoryQuery } from '@/api/historyReport'
import { cnlPayAmtList } from '@/api/queryOrder'
import { queryAt } from '@/dict/queryOrder'
import { userBack } from '@/platform/pages'
import { weixin } from '@/platform/weixin'

const route = '/pages/maintenance/index'
const vinNo = 'LSVCC6A48JN109999'
const tab = (name: string) => page.getByRole('tab', { name })
const agree = () => page.getByText('已阅读并同意').click()
const ordered = () => [...queries.values()].filter((query) => query.vinNo === vinNo)
const record = (text: string) => page.getByRole('article').filter({ hasText: text })
/**
 * Takes the last match, since the same text may stand on the page more than once and a locator
 * with several matches would fail.
 */
const says = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()

test('a query from the chosen channel is paid by WeChat and read in the records', async () => {
  const pay = vi.spyOn(weixin, 'pay').mockResolvedValue({})
  await openApp(route)
  await page.getByRole('radio', { name: 'XINGJI' }).click()
  await type('VIN码', vinNo)
  await tap('立即下单')
  await says('请阅读并勾选协议')
  // Being asked for consent must not have created an order behind the message.
  expect(ordered()).toEqual([])

  await agree()
  // Consent is now given, so the short VIN is the one thing left to refuse.
  await type('VIN码', '123456')
  await tap('立即下单')
  await says('请输入正确的VIN码')
  await type('VIN码', vinNo)
  await tap('立即下单')
  await expect.element(record(vinNo)).toBeVisible()
  expect(ordered()).toMatchObject([{ qryTyp: '03', actualPayAmt: 19.9, payType: 'wxpay' }])
  // Polled, because the record can be visible before the payment has been called.
  await expect.poll(() => pay).toHaveBeenCalledOnce()

  await record('CX10204').click()
  await says('当前订单正在查询中，请耐心等待')
  // Finishes the query directly in the store; the same tap that brought a notice before now opens
  // the report.
  Object.assign(queries.get('CX10204')!, { ordSts: queryAt.succeeded, reportSuccTime: now() })
  await record('CX10204').click()
  await opens('pages/agreement/index')
  await userBack()
  await page.getByRole('button', { name: '产品类型' }).click()
  await page.getByRole('menuitem', { name: '维保查询' }).click()
  // This record is of the other product and vanishes under the filter, while the new order stays.
  await expect.element(record('CX10204')).not.toBeInTheDocument()
  await expect.element(record(vinNo)).toHaveTextContent('查询成功')
  await record(vinNo).click()
  await opens('pages/agreement/index')
})

test('claims are asked from a channel of their own, with the licence, and a package pays without WeChat', async () => {
  const pay = vi.spyOn(weixin, 'pay')
  // Orders are caught here instead of reaching the backend, so the test can check exactly what the
  // form sends.
  const sent: HistoryQuery[] = []
  answerInstead(carInsApply, (query) => {
    sent.push(query)
    return { carQryOrdNo: 'CX10406', outTradeNo: 'WX10406' }
  })
  await openApp(route)
  await expect.element(page.getByRole('radio', { name: 'XINGJI' })).toBeVisible()
  // Refused just before the change of tab: the first product's channels are already there, and
  // those of the second fail to load. Ordering then must report this and not fall back on a
  // channel of the other product.
  answerInstead(cnlPayAmtList, () => refuse('通道维护中'))
  await type('VIN码', vinNo)
  await tab('出险查询').click()
  await expect.element(row('VIN码').getByRole('textbox')).toHaveValue(vinNo)
  await agree()
  await tap('立即下单')
  await says('通道维护中')
  expect(sent).toEqual([])

  // The code is built from the product asked for, so C04 proves that the channels were requested
  // for '04'.
  answerInstead(cnlPayAmtList, ({ qryTyp }) => [
    { cnlCode: `C${qryTyp}`, productCode: 'INS', actualTotalFee: 45, reportSampleOssUrl: '', cnlLogoUrl: '' },
  ])
  // This press brings the channels that failed before; the order itself needs another press.
  await tap('立即下单')
  await expect.element(page.getByRole('radio', { name: 'C04' })).toBeVisible()
  await page.getByText('套餐次数扣减').click()
  await tap('立即下单')
  await says('行驶证照片不能为空')
  await addPhoto('行驶证照片')
  // The VIN read from the photo replaces the one typed, and the order below is sent with it.
  await expect.element(row('VIN码').getByRole('textbox')).toHaveValue(vinOfSeveral)
  await tap('立即下单')
  await expect.element(tab('查询记录')).toHaveAttribute('aria-selected', 'true')
  const kvrsFileDtoList = [{ fileType: '142', filePathList: [expect.any(String)] }]
  expect(sent).toMatchObject([{ vinNo: vinOfSeveral, cnlCode: 'C04', payType: 'package', kvrsFileDtoList }])
  expect(pay).not.toHaveBeenCalled()
})

test('a report of the last days leads to the records in place of another order', async () => {
  await openApp(route)
  // Takes a query already in the store, so its VIN is sure to have a report; the size noted next
  // shows that no order was added.
  const [known] = [...queries.values()].filter(({ qryTyp, ordSts }) => qryTyp === '03' && ordSts === '06')
  const count = queries.size
  await type('VIN码', known!.vinNo)
  await agree()
  await tap('立即下单')
  await says('近7天内有查询过相同的车型,请在查询记录中查看')
  await expect.element(tab('查询记录')).toHaveAttribute('aria-selected', 'true')
  expect(queries.size).toBe(count)
})

test('an unpaid order is cancelled, or paid though nobody hears of it', async () => {
  await openApp(route)
  await tab('查询记录').click()
  await record('CX10402').click()
  await opens('pages/maintenance/awaitPayment')
  await tap('取消订单')
  await says('确定取消当前查询的申请吗？')
  await tap('确定')
  await opens('pages/maintenance/index')
  await expect.element(record('CX10402')).toHaveTextContent('订单取消')

  await page.getByRole('button', { name: '状态' }).click()
  // Filtering by a payment in progress drops the order just cancelled, so the first article left
  // is another one that still waits for payment.
  await page.getByRole('menuitem', { name: '支付处理中' }).click()
  await expect.element(record('CX10402')).not.toBeInTheDocument()
  await page.getByRole('article').first().click()
  await opens('pages/maintenance/awaitPayment')
  await tap('立即支付')
  // The page moves on to the running query and withdraws the pay button, so the order cannot be
  // paid twice.
  await expect.element(page.getByText('查询中').last()).toBeVisible()
  await expect.element(page.getByRole('button', { name: '立即支付' })).not.toBeInTheDocument()
})
