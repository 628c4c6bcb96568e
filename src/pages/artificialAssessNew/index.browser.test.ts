/*
 * Orders valuations in the running app and pays for them with a package or through WeChat, also
 * when a reply is lost, a price is missing or a payment fails. Most tests start with fillIn, which
 * opens the form above the list with one car, and then change a single condition. Whether an order
 * was placed is read from the store of the test back end, and the list below must show it on the
 * way back.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { queries } from '@backend/queries/store'
import { answerInstead, loseReply, openApp } from '@tests/app'
import { choose, opens, row, tap } from '@tests/form'
import { aiValuationApply } from '@/api/aiValuation'
import { payOrder } from '@/api/carPay'
import { cnlPayAmtList } from '@/api/queryOrder'
import { openValuation } from '@/composables/openValuation'
import { topPage } from '@/platform/pages'
import { weixin } from '@/platform/weixin'

const list = '/pages/artificialAssessNew/list'
/**
 * The province is missing on purpose of the form: fillIn chooses it as the last required value.
 */
const entered = {
  carBrand: '宝马 3系 2020款 325Li M运动套装',
  carModelId: 'M1',
  appeColor: '04',
  firstLicDt: '2021-06-18',
  mileage: '3.2',
}
const record = (text: string) => page.getByRole('article').filter({ hasText: text })
/**
 * The last one inserted into the Map; called before and after a tap, it tells whether an order was
 * added.
 */
const newest = () => [...queries.values()].at(-1)!

/** A new valuation above the list, complete. */
async function fillIn(known: Partial<typeof entered> = {}) {
  await openApp(list)
  // Waits until the list has loaded, so that later checks concern a list that was already there
  // before the order.
  await expect.element(record('CX10801')).toBeVisible()
  await openValuation({ ...entered, ...known })
  await choose('车辆所在地', '江苏省')
}

test('a package pays a valuation, which is then in the list below', async () => {
  await fillIn()
  await page.getByText('套餐次数扣减').click()
  await expect.element(page.getByText('剩余8次')).toBeVisible()
  await tap('立即下单')
  await opens('pages/artificialAssessNew/detail')
  const { carQryOrdNo } = newest()
  expect(topPage.value!.query).toEqual({ carQryOrdNo })
  await expect.element(page.getByText('次数扣减')).toBeVisible()
  await tap('返回')
  await expect.element(record(carQryOrdNo)).toHaveTextContent('江苏省')
})

test('an order whose reply was lost shows what it has taken from the package', async () => {
  await fillIn()
  await page.getByText('套餐次数扣减').click()
  await expect.element(page.getByText('剩余8次')).toBeVisible()
  // Set only after the 8 is shown, so the order itself is what loses its reply.
  loseReply(aiValuationApply)
  await tap('立即下单')
  // The package was charged although no reply came, so the page has to read the count again.
  await expect.element(page.getByText('剩余7次')).toBeVisible()
})

test('WeChat is asked for nothing before the price is known', async () => {
  // In force while the form opens, so that it starts without a price.
  const restore = answerInstead(cnlPayAmtList, () => refuse('系统繁忙'))
  await fillIn()
  const before = newest()
  // From here on prices can be read again: the first tap below only reports that the price is
  // missing, the second one places the order.
  restore()
  await tap('立即下单')
  await expect.element(page.getByText('查询价格加载中，请稍后再试')).toBeVisible()
  expect(newest()).toBe(before)
  await tap('立即下单')
  await opens('pages/artificialAssessNew/detail')
})

test.each([
  ['given up', () => vi.spyOn(weixin, 'pay').mockRejectedValue(new Error('cancel'))],
  ['refused', () => answerInstead(payOrder, () => Promise.reject(new Error('down')))],
])('an order whose payment is %s is shown, stands in the list and is not placed again', async (_, prevent) => {
  await fillIn()
  // Comes after the form is filled in, so only the payment is affected.
  prevent()
  await tap('立即下单')
  await opens('pages/artificialAssessNew/detail')
  // The order exists before it is paid, so the page goes on to it even when the payment fails.
  expect(topPage.value!.query).toEqual({ carQryOrdNo: newest().carQryOrdNo })
  await tap('返回')
  await expect.element(record(newest().carQryOrdNo)).toBeVisible()
})

test.each([
  [{ mileage: '35000公里' }, '请输入表显里程'],
  [{ firstLicDt: '2100-01-01' }, '首次上牌日期不能晚于今天'],
])('nobody pays for a car with %o, which has no value', async (known, message) => {
  await fillIn(known)
  const before = newest()
  await tap('立即下单')
  await expect.element(page.getByText(message).last()).toBeVisible()
  // The same object as before, so the check stopped the order before it reached the back end.
  expect(newest()).toBe(before)
})

test('another car takes what belongs to the former one with it', async () => {
  const sent: object[] = []
  // The comma records the car and then answers with an order that the store knows, so that the
  // detail page has something to show.
  answerInstead(aiValuationApply, (car) => (sent.push(car), { carQryOrdNo: 'CX10801' }))
  await openApp('/pages/index/index')
  await openValuation({ ...entered, carDescription: '右前门喷漆' })
  await expect.element(row('品牌车型')).toHaveTextContent('325Li')
  await tap('选择车辆')
  await opens('pages/carFastEnter/list')
  const name = page.getByRole('article').first()
  await name.click()
  await opens('pages/artificialAssessNew/index')
  await choose('车辆所在地', '江苏省')
  await tap('立即下单')
  await opens('pages/artificialAssessNew/detail')
  expect(sent).toHaveLength(1)
  // The description of the first car's paint would be sent under this name; it must not stay with
  // the second car.
  expect(sent[0]).not.toHaveProperty('conditionDesc')
})

test('a failed valuation is tried again with its car', async () => {
  await openApp(list)
  await record('估值失败').first().click()
  await opens('pages/artificialAssessNew/detail')
  await tap('重新估值')
  await opens('pages/artificialAssessNew/index')
  await expect.element(row('品牌车型')).toHaveTextContent('大众 迈腾')
  await expect.element(row('车辆所在地')).toHaveTextContent('上海市')
})

test('an order that was paid though nobody heard of it is so in the list, too', async () => {
  await openApp(list)
  await record('CX10802').click()
  await opens('pages/artificialAssessNew/detail')
  await tap('立即支付')
  await expect.element(page.getByRole('button', { name: '立即支付' })).not.toBeInTheDocument()
  await tap('返回')
  // Either state will do, since the query may have finished by the time the list is read.
  await expect.element(record('CX10802')).toHaveTextContent(/查询中|查询成功/)
})
