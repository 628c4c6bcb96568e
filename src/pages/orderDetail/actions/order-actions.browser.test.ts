/*
 * Drives the order page in a browser against the sample backend and checks what its actions ask,
 * send and open. Orders are mostly picked from the store by their state, and buttons are tapped by
 * name. The outcome is then read from the stored order, from a mock's calls or from the query of
 * the top page. Where a case needs special answers, answerInstead replaces a single call, and
 * setView puts a stub in place of a form before the tap that opens it.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { orders } from '@backend/cars/store'
import type { Order } from '@backend/cars/record'
import { refuse } from '@backend/core/answer'
import { nextTap, opens } from '@tests/form'
import { sellOrdDetailQuery } from '@/api/order'
import { getMercConfig, type OrderConfig } from '@/api/orderConfig'
import { detailQuery, type OrderRecord } from '@/api/orderRecord'
import { purchaseCancel } from '@/api/purchase'
import { topPage } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { money } from '@/utils/format'

/**
 * The exact match matters: 售车 is also part of 快速售车, and a looser search would find both buttons.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
const text = (words: string | RegExp) => page.getByText(words)

/**
 * The returned order is the stored record, so a test sees later status changes on the same object.
 * The condition has to fit an order of the sample data, otherwise reading its number throws.
 */
async function openOrder(isIt: (order: Order) => boolean, query = '') {
  const order = orders.find(isIt)!
  await openApp(`/pages/orderDetail/index?carOrderNo=${order.carOrderNo}${query}`)
  return orders.get(order.carOrderNo)!
}

test('a loan is confirmed and its contract signed', async () => {
  const order = await openOrder(({ ordSts }) => ordSts === '04')
  const loanAmt = order.purcPrice - order.selfPayAmt!
  await button('确认代采').click()
  // The fee has to begin with a digit from 1 to 9, so the fallback of 0 for missing expenses
  // wouldn't pass.
  await expect
    .element(text(new RegExp(`^该订单配资金额为${money(loanAmt)}元，预计产生费用[1-9][\\d,.]*元，确认采购该车辆吗？$`)))
    .toBeVisible()
  await button('同意').click()
  await opens('pages/sign/index')
  expect(order.ordSts).toBe('05')
  // Posting to the address shown by the signing page plays the signature, which moves the order
  // from 05 to 06.
  await fetch(topPage.value!.query.src!, { method: 'POST' })
  expect(order.ordSts).toBe('06')
})

test('a car is sold once its warning is agreed to and its price is marked', async () => {
  setView('pages/sellEdit/index', () => '售车表单')
  const car = { carOrderNo: 'CO1', ordSts: '09', purcTyp: '03', ordPurcInfoFlg: true, ownerAccProperty: 'PUBLIC' }
  answerInstead(detailQuery, () => ({ ...car, carBookHintMsg: '该车已预售给他人' }) as OrderRecord)
  // The mock hands out this same object on each read, so changing the flag further down takes
  // effect without opening the page again.
  const config = { sellFeeFlg: true, allowNoMarkPriceSellFlag: false } as OrderConfig
  const readConfig = vi.fn(() => config)
  answerInstead(getMercConfig, readConfig)
  await openApp('/pages/orderDetail/index?carOrderNo=CO1&intenNo=YX1')

  await button('售车').click()
  await expect.element(text('该车已预售给他人')).toBeVisible()
  await callsDone()
  await button('取消').click()
  // The one read belongs to opening the page. Declining the question must not cause the second,
  // which asks for the price mark.
  expect(readConfig).toHaveBeenCalledTimes(1)

  await nextTap()
  await button('售车').click()
  await button('确定').click()
  await expect.element(text(/^当前车辆没有销售标价/)).toBeVisible()
  await opens('pages/orderDetail/index')

  config.allowNoMarkPriceSellFlag = true
  await nextTap()
  await button('售车').click()
  await button('确定').click()
  await opens('pages/sellEdit/index')
  // Query values arrive as text. The switch sellFeeFlg goes as 'true', switches missing from the
  // config become 'false', and fields missing from the order, such as mileage, become empty.
  expect(topPage.value!.query).toEqual({
    type: 'sell',
    carOrderNo: 'CO1',
    purcTyp: '03',
    ownerAccProperty: 'PUBLIC',
    intenNo: 'YX1',
    sellFeeFlag: 'true',
    signSellDepositFlg: 'false',
    allowSellTransModeEditFlag: 'false',
    carBookOrdNo: '',
    mileage: '',
    brokerId: '',
  })
})

test('a pre-sold car is sold quickly only after a question', async () => {
  setView('pages/carSell/fastSell', () => '快速售车表单')
  await openOrder(({ carBookOrdNo }) => carBookOrdNo === 'YS1001')
  await button('快速售车').click()
  await expect.element(text(/^车辆已预售。.*仍要继续？$/)).toBeVisible()
  await button('确定').click()
  await opens('pages/carSell/fastSell')
})

test('a quick sale is changed without a question', async () => {
  setView('pages/carSell/fastSell', () => '快速售车表单')
  answerInstead(sellOrdDetailQuery, () => ({ fastSellFlag: true }))
  await openOrder(({ ordSts, sale }) => ordSts === '10' && sale!.sellTyp === 'SINGLE')
  await callsDone()
  await button('销售修改').click()
  await opens('pages/carSell/fastSell')
  expect(topPage.value!.query.type).toBe('update')
})

test('a purchase is cancelled once, and only for a reason', async () => {
  const order = await openOrder(({ ordSts, carBookOrdNo }) => ordSts === '07' && Boolean(carBookOrdNo))
  // It refuses at first, so the test can see that a failed cancellation may be tried again.
  const cancel = vi.fn((): string | null => refuse('系统繁忙'))
  answerInstead(purchaseCancel, cancel)
  const reason = page.getByPlaceholder('输入取消原因')

  await button('取消采购').click()
  await expect.element(text('车辆已预售，取消后请为客户换车或退款。')).toBeVisible()
  await button('确定').click()
  await expect.element(text('请输入取消原因')).toBeVisible()
  await reason.fill('车主改为自用')
  await button('确定').click()
  await expect.element(text('系统繁忙')).toBeVisible()

  cancel.mockReturnValue('取消申请已提交')
  await nextTap()
  await button('取消采购').click()
  // The reason typed for the refused attempt must not be carried over into the new question.
  await expect.element(reason).toHaveValue('')
  await reason.fill('价格没谈拢')
  // The element is looked up once so that both clicks run in the same turn, before the page can
  // redraw. The second must not send anything.
  const confirm = button('确定').element() as HTMLElement
  confirm.click()
  confirm.click()
  await expect.element(text('取消申请已提交')).toBeVisible()
  const { carOrderNo } = order
  // Two entries are right: the refused attempt and one for the double click. The attempt without a
  // reason left none.
  expect(cancel.mock.calls.map(([sent]: unknown[]) => sent)).toEqual([
    { carOrderNo, cancelReason: '车主改为自用' },
    { carOrderNo, cancelReason: '价格没谈拢' },
  ])
})
