/*
 * Runs payments to car sellers through the API calls: applying, deciding, paying, cancelling and
 * applying again. Orders are picked from the sample records by their state, not by number, so the
 * tests depend on such orders being there. Most steps change the shared records, and later calls
 * in the same test build on that.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { getMercConfig } from '@/api/orderConfig'
import { payApplyDetail, payApplyFlow, payDetails, payInfoList, platPayDetail } from '@/api/orderPayment'
import { detailQuery } from '@/api/orderRecord'
import { updSingle } from '@/api/paymentHandling'
import { purchaseInfo } from '@/api/paymentManagement'
import { purchaseCancel } from '@/api/purchase'
import { approvals } from '@/dict/approval'
import { describe } from './cars/applications'
import { goOn } from './cars/moves'
import type { Order } from './cars/record'
import { orders } from './cars/store'
import { storedGroups } from './core/files'
import { freshRecords } from './core/records'
import { runningFlow } from './core/workflow'

beforeEach(() => {
  // The tests change orders, flows and payments in place, so each one needs new records to find
  // its order in the expected state.
  freshRecords()
  callAs('U1')
})

/**
 * Finds an order whose payment is still under approval. If the samples had none, the tests using
 * it would fail on undefined.
 */
const waiting = () => orders.find(({ carOrderNo }) => Boolean(runningFlow('100', { carOrderNo })))!

test.each([
  ['S', { applyAmt: 0, refuseAmt: 0, ordSts: 'P' }],
  ['F', { applyAmt: 0, amtInPayment: 0, payFlg: 'Y' }],
] as const)('an application that was decided with %s is listed anew', async (result, figures) => {
  const { carOrderNo, purcPrice } = waiting()
  const before = await payDetails({ carOrderNo })
  // The seller has received 60,000, and the whole rest of the price is applied for.
  expect(before).toMatchObject({ applyAmt: purcPrice - 60_000, receivedAmt: 60_000, ordSts: 'AUDIT_P' })
  decideAll(approvals.payment, carOrderNo, result)
  const after = await payDetails({ carOrderNo })
  expect(after).toMatchObject({ payAmount: purcPrice, receivedAmt: 60_000, ...figures })
  // The rest must turn up in exactly one place: under payment after S, or under refused after F.
  // The sum covers both cases, because the other figure is 0 each time.
  expect(Number(after.amtInPayment) + Number(after.refuseAmt)).toBe(purcPrice - 60_000)
})

test('what waits to be paid waits for a cancellation too, and ends with it', async () => {
  const order = waiting()
  const { carOrderNo } = order
  decideAll(approvals.payment, carOrderNo, 'S')
  const { ordNo } = await payDetails({ carOrderNo })
  const payment = (await purchaseInfo(ordNo)).children!.find(({ paySts }) => paySts === 'OU')
  // This is a function because the same payment is tried twice, during the cancellation and after
  // it, and must fail for a different reason each time.
  const payNow = () => updSingle({ ...payment!, accId: 'A3' })
  await purchaseCancel({ carOrderNo, cancelReason: '车主反悔' })
  await expect(payNow()).rejects.toThrow('订单正在取消审核中')
  decideAll(approvals.purchaseCancellation, carOrderNo, 'S')
  await expect(payNow()).rejects.toThrow('该付款单已处理')
  // Once cancelled, the order owes the seller no more than the 60,000 already paid, so nothing is
  // left to apply for.
  expect(await payDetails({ carOrderNo })).toMatchObject({ payAmount: 60_000, amtInPayment: 0, payFlg: 'N' })
  expect((await getMercConfig({ carOrderNo })).compPayFlg).toBe(true)
  expect((await detailQuery({ carOrderNo })).flowHintMsg).toContain(
    '已付购车款60,000.00元，请在付款管理中发起付款退回。',
  )
})

test('only a contract that was signed is told of when the seller is to be paid', async () => {
  const hintOf = async (order: Order) => (await detailQuery(order)).flowHintMsg
  const financed = orders.find(({ ordSts }) => ordSts === '06')!
  // Setting the two amounts equal lets goOn take the order to the point where the seller is to be
  // paid, without a signed contract.
  financed.totalSelfAmt = financed.selfPayAmt
  goOn(financed)
  expect(await hintOf(financed)).toBe('请向售车人付款。')
  expect(await hintOf(waiting())).toBe('采购合同已签署，请向售车人付款。')
})

test('a deposit that was deducted is listed with what was paid', async () => {
  const order = orders.find(({ ordSts, compId }) => ordSts === '00' && compId === 'C1001')!
  // This describe comes from ./cars/applications and changes the order's form. It is not the
  // grouping function of vitest.
  describe(order, { purcDepositOrdNoList: ['DJ1001'] })
  const { ordNo } = await payDetails(order)
  const [deposit] = await payInfoList({ ordNo, searchSts: 'S' })
  expect(deposit).toMatchObject({ payAmount: 5000, paymentType: 'DEPOSIT' })
  expect(await platPayDetail(deposit!.ordNo!)).toMatchObject({ payAmount: 5000 })
})

test('a refused application is sent again in its own place, and never for more than is left', async () => {
  const { carOrderNo } = waiting()
  const { ordNo } = await payDetails({ carOrderNo })
  decideAll(approvals.payment, carOrderNo, 'BACK')
  const [refused] = await payInfoList({ ordNo, searchSts: 'RF' })
  // The fields picked out here are kept from the form that is sent back. The payee's name is
  // passed on under another name.
  const {
    receNm,
    carId: _,
    compTyp: _type,
    carOrderNo: _order,
    ...form
  } = await payApplyDetail({
    ordTaskId: refused!.ordTaskId!,
  })
  const again = { ...form, payeeName: receNm, kvrsFileDtoList: storedGroups({ mercApply: 'a.jpg' }) }
  // The refused amount was all that was left, so one cent more is too much. The failed attempt
  // must also leave the refused application in place, because the next call sends it again.
  await expect(payApplyFlow({ ...again, payAmt: Number(form.payAmt) + 0.01 })).rejects.toThrow('超过剩余应付金额')
  await payApplyFlow(again)
  expect(await payInfoList({ ordNo, searchSts: 'RF' })).toEqual([])
  expect(await payInfoList({ ordNo, searchSts: 'AP' })).toMatchObject([
    { carOrderNo, auditSts: 'TO_AUDIT', payApplyKvrsFileDtoList: [{ fileType: '0101' }] },
  ])
  // The first success removed the refused payment, so its task can't be used twice.
  await expect(payApplyFlow(again)).rejects.toThrow('该申请已重新提交')
})
