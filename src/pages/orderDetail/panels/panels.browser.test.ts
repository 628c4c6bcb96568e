/*
 * Checks the panels of an order, first by themselves and then within the order's page. By
 * themselves, one panel is mounted several times with different orders and rights, and the whole
 * text of each is compared, which covers what is left out as well as what is shown. The last tests
 * open an order, withdraw what is waiting for approval and look at the status in the backend's
 * store.
 */
import { type Component, h } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp, openView } from '@tests/app'
import { nextTap, opens } from '@tests/form'
import type { Order } from '@backend/cars/record'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import type { OrderConfig } from '@/api/orderConfig'
import { ordPurcSellAutidPreContractQry } from '@/api/orderContract'
import type { OrderRecord } from '@/api/orderRecord'
import type { PreSaleSeller } from '@/api/preSale'
import { navigateBack, topPage } from '@/platform/pages'
import { runHooks } from '@/platform/pages/stack'
import { setView } from '@/platform/pages/views'
import CarOrderBackReason from './car-order-back-reason.vue'
import CarOrderCompleteInfo from './car-order-complete-info.vue'
import CarOrderFlowTips from './car-order-flow-tips.vue'
import CarOrderWaitForSale from './car-order-wait-for-sale.vue'

interface Given {
  order: Partial<OrderRecord>
  orderConfig?: Partial<OrderConfig>
  preSellInfo?: PreSaleSeller
}

/** Opens several panels at once, for a buyer who holds no right to prices. */
const openPanels = (panel: Component, given: Given[]) =>
  openView(
    () => given.map(({ order, ...rest }) => h('article', h(panel, { carData: order, orderConfig: {}, ...rest }))),
    {
      as: 'buyer',
    },
  )
/**
 * All white space is removed, since it depends on the markup. Neighbouring texts therefore run
 * together, such as a date and its time in '2026-09-0108:30:00'.
 */
const texts = () => [...document.querySelectorAll('article')].map(({ textContent }) => textContent.replace(/\s+/g, ''))
const button = (name: string) => page.getByRole('button', { name, exact: true })

test('the next step depends on who has sold the car', async () => {
  const flowHintMsg = '可以出售。'
  const kept = { ordSts: '09' as const, carBookOrdNo: 'YS1', flowHintMsg }
  // The first car was sold in advance by someone else, so his name takes the place of the hint; in
  // the second case it was the user himself, and the hint stays. An order of status 00 has its own
  // sentence even though a hint is given.
  await openPanels(CarOrderFlowTips, [
    { order: kept, preSellInfo: { bookSellerNm: '王一帆' } },
    { order: kept, preSellInfo: { preSellCreateBySelf: true } },
    { order: { ordSts: '00', flowHintMsg }, preSellInfo: {} },
    { order: { ordSts: '10', sellTyp: 'BATCH', batchSellStatus: 'SELL_AUDITING', carBatchSellNo: 'PL1' } },
  ])
  expect(texts()).toEqual([
    '当前订单状态车辆待出售该车辆已被【王一帆】预售，如需修改请联系预售人。',
    '当前订单状态车辆待出售可以出售。',
    '当前订单状态已录入该车辆暂未采购，仅录入车辆信息。',
    '当前订单状态销售审核中批量出售单号PL1查看详情出售详情请前往批量出售订单详情查看',
  ])
})

const fees = { amt: [{ feeName: '停车费', feeAmt: 300 }] }

test('prices of a car in stock are for its buyer, fees for a financed one', async () => {
  const order = { purcPrice: 158000, buyDt: '20260901083000', buyDays: 3, buybackPeriod: 90, antiExpense: fees }
  // The same figures are given twice. Without `purcPersonFlg` only the days are left, while the
  // financed order with that right shows the price, the period and the fees; its loan is not given
  // and appears as a dash.
  await openPanels(CarOrderWaitForSale, [
    { order: { ...order, purcTyp: '03' } },
    { order: { ...order, purcTyp: '01' }, orderConfig: { purcPersonFlg: true } },
  ])
  expect(texts()).toEqual([
    '车辆采购信息已购天数3天',
    '车辆采购信息采购价158,000.00采购服务费0.00采购日期2026-09-0108:30:00已购天数3天配资金额-回购期限90天' +
      '预计产生费用停车费￥300.00',
  ])
})

test('a completed loan is settled', async () => {
  const order = { ordSts: '14' as const, buyDays: 3, sellDt: '20260901', shareBenefitAmt: 1200.5, alreadyExpense: fees }
  // The first order shows the sale but no settlement, and its price is a dash because none is
  // given. The second lacks the right to see the sale, yet shows the settlement with its fees.
  await openPanels(CarOrderCompleteInfo, [
    { order: { ...order, purcTyp: '03' }, orderConfig: { sellPersonFlg: true } },
    { order: { ...order, purcTyp: '01' } },
  ])
  expect(texts()).toEqual([
    '车辆交易信息车辆出售价-出售日期2026-09-01已购天数3天',
    '车辆交易信息已购天数3天售车结算信息售车结算金额￥1,200.50停车费￥300.00' +
      '结算信息通过经销商预算公式计算及人工调整后得出，如有疑问请联系经销商',
  ])
})

test('what went back is sent again by those who may', async () => {
  for (const route of ['pages/carProcurement/index', 'pages/sellEdit/index']) setView(route, () => '表单')
  const order = { carId: 'CAR1', carOrderNo: 'CO1', purcTyp: '03' as const, ordPurcInfoFlg: true }
  // The right has to fit what went back: `sellPersonFlg` doesn't help with the purchase of the
  // first order, so that one gets no button.
  await openPanels(CarOrderBackReason, [
    { order: { ...order, ordSts: '042' }, orderConfig: { sellPersonFlg: true } },
    { order: { ...order, ordSts: '03', backReason: '照片不清晰' }, orderConfig: { purcPersonFlg: true } },
    { order: { ...order, ordSts: '092' }, orderConfig: { sellPersonFlg: true, sellFeeFlg: true } },
  ])
  expect(texts().slice(0, 2)).toEqual(['退回信息回退说明操作人', '退回信息回退说明照片不清晰修改提交'])

  // Two of the three panels have this button: the first belongs to the second order, the last to
  // the third.
  await button('修改提交').first().click()
  await opens('pages/carProcurement/index')
  expect(topPage.value!.query).toEqual({ carId: 'CAR1', carOrderNo: 'CO1', back: 'back' })
  await navigateBack()
  await nextTap()
  await button('修改提交').last().click()
  await opens('pages/sellEdit/index')
  // A query carries strings. Rights that were not given arrive as 'false' and a missing number as
  // an empty string, so the page must compare with 'true' and not test for a value.
  expect(topPage.value!.query).toEqual({
    type: 'back',
    carOrderNo: 'CO1',
    carBookOrdNo: '',
    purcTyp: '03',
    sellFeeFlag: 'true',
    signSellDepositFlg: 'false',
    allowSellTransModeEditFlag: 'false',
  })
})

/**
 * Returns the record from the backend's store, so that a test can read its status after acting on
 * the page.
 */
async function openOrder(isIt: (order: Order) => boolean) {
  const { carOrderNo } = orders.find(isIt)!
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  return orders.get(carOrderNo)!
}

test('an approval shows its contract, if only after a refresh, and can be withdrawn', async () => {
  // The contract is refused at first. Once the real answer is restored, running the page's refresh
  // hooks has to bring up the preview without the order being opened again.
  const restore = answerInstead(ordPurcSellAutidPreContractQry, () => refuse('系统繁忙'))
  const order = await openOrder(({ ordSts, purcSignMethod }) => ordSts === '041' && purcSignMethod !== 'OFFLINE')
  await expect.element(page.getByText('系统繁忙')).toBeVisible()
  restore()
  await runHooks(topPage.value!.hooks.refresh)
  await page.getByText('采购合同预览').click()
  await opens('pages/agreement/index')
  // Fetches the address that was handed over, to see that a PDF is really behind it.
  expect((await fetch(topPage.value!.query.url!)).headers.get('Content-Type')).toBe('application/pdf')
  await navigateBack()

  await button('撤销审核').click()
  await expect.element(page.getByText('确认取消当前审核吗？')).toBeVisible()
  await button('确定').click()
  await expect.element(page.getByText('审核已撤销')).toBeVisible()
  // Withdrawing turns 041 into 042.
  expect(order.ordSts).toBe('042')
})

test('a cancellation can be withdrawn while it waits', async () => {
  const order = await openOrder(({ sellCancelStatus }) => sellCancelStatus === 'P')
  await expect.element(page.getByText('取消销售审核')).toBeVisible()
  // The hint about the next step is hidden while the cancellation waits and comes back once it is
  // withdrawn, when the order stands at 10.
  await expect.element(page.getByText('流程提示')).not.toBeInTheDocument()
  await button('撤销审核').click()
  await expect.element(page.getByText('撤销成功')).toBeVisible()
  await expect.element(page.getByText('流程提示')).toBeVisible()
  expect(order.ordSts).toBe('10')
})
