/*
 * Runs calls of the payment API against the backend and checks how fees, the price of a car and a
 * group purchase are shown and paid. Fees start in approvedFees, which applies for them, has them
 * approved and answers the payment order; its children are the payments that the tests then make
 * by hand, through the bank or in a batch. The tests change stored records in place, so fresh
 * records and the caller U1 are set before each one. A later callAs switches the user for the rest
 * of that test.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { batchPayDetails, batchPayList, initBatchPay } from '@/api/batchPayment'
import { expenseItemsPay } from '@/api/feeApplication'
import {
  paySingle,
  payUpdateInfo,
  purchasePayHtb,
  singlePayRefund,
  stdPayDetails,
  updSingle,
  yunDetail,
} from '@/api/paymentHandling'
import { getSubPurchaseDetail } from '@/api/orderPayment'
import { feeItemListQuery, mobilePayInfo, type PaymentFilter, purchaseInfo } from '@/api/paymentManagement'
import { approvals } from '@/dict/approval'
import type { PayOrderState } from '@/dict/payment'
import { applications, statesOf } from './fees/applications'
import { payees } from './fees/payees'
import { orders } from './cars/store'
import { dues, pay } from './core/paying'
import { freshRecords } from './core/records'
import { groupPurchases } from './groupPurchases/store'
import { tradeParties } from './tradeParties/store'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

const noFilter = { payRefundStsList: [] as string[] } as PaymentFilter
/**
 * Callers search the answer with find, so an order beyond the first 100 would be missed.
 */
const list = async (jrnBigType: string, paySts: PayOrderState) => {
  const page = { pageNum: 1, pageSize: 100 }
  return (await mobilePayInfo({ ...page, ...noFilter, jrnBigType, paySts, carInfo: '' })).content
}

/** Has fees approved; answers their payment order. */
async function approvedFees(payAmount: number) {
  const { carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === '09')!
  const fee = { feeName: '停车费', feeAmount: payAmount, carOrderNo }
  const feeApplyInfoList = [{ carOrderNo, expFeeItemVos: [fee] }]
  await expenseItemsPay({ feeTyp: 'CAR_EXPENSES', traderName: '安行', recInfoId: 'CY1001', feeApplyInfoList })
  decideAll(approvals.fees, carOrderNo, 'S')
  // The new order is recognised by its total alone, so a test that calls this twice needs
  // different amounts, such as 100.5 and 20.
  const main = (await list('02', 'P')).find(({ totalPayAmount }) => totalPayAmount === payAmount)!
  return purchaseInfo(main.ordNo)
}
/**
 * Takes the last application in the store, so it has to be read before another one is added.
 */
const payStatus = () => statesOf([...applications.values()].at(-1)!).payStatus

test('a payment by hand is checked by somebody, then order and application are paid', async () => {
  const { ordNo, children = [] } = await approvedFees(321)
  const payment = await purchaseInfo(children[0]!.ordNo)
  // Paying by hand leaves the payment at 'D' until paySingle passes it. A second try with the same
  // payment is refused and must not change that state.
  await updSingle({ ...payment, accId: 'A3' })
  await expect(updSingle(payment)).rejects.toThrow('该付款单已处理')
  expect((await purchaseInfo(payment.ordNo)).paySts).toBe('D')
  callAs('U2')
  await expect(singlePayRefund({ ordNo: payment.ordNo, remarks: '' })).rejects.toThrow('您没有该操作权限')
  await paySingle({ ordNo: payment.ordNo, remarks: '同意', passFlag: '01' })
  // The one payment of 321 covers the whole total, so the order turns 'S' while the payment itself
  // reads 'OS'.
  expect(await purchaseInfo(ordNo)).toMatchObject({ paySts: 'S', paidAmount: 321, children: [{ paySts: 'OS' }] })
  expect(payStatus()).toBe('PAY_SUCC')
})

test('fees of one payee are paid together at their channel', async () => {
  const [first, second] = [await approvedFees(100.5), await approvedFees(20)]
  const { ordNo } = await initBatchPay({ ordList: [first.ordNo, second.ordNo] })
  // The payment of the first order already carries a batch number, so nothing open is left for a
  // second batch.
  await expect(initBatchPay({ ordList: [first.ordNo] })).rejects.toThrow()
  const batch = await batchPayDetails({ ordNo })
  expect(batch).toMatchObject({ payAmount: 120.5, paySts: 'U' })
  expect((await purchaseInfo(first.children![0]!.ordNo)).batchPayFlg).toBe('Y')

  const { url } = (await payUpdateInfo(batch))!
  expect((await yunDetail({ ordNo })).url).toBe(url)
  // 100 of the 120.5 due is turned down; the payment goes through only with the full sum.
  expect(pay(dues.get(ordNo)!, 100)).toBe(false)
  pay(dues.get(ordNo)!, 120.5)
  expect((await batchPayDetails({ ordNo })).paySts).toBe('OP')
  // It is paid by the time of this look, and no list has it among those that aren't.
  const listed = async (paySts: string) =>
    (await batchPayList({ pageNum: 1, pageSize: 10, paySts } as Parameters<typeof batchPayList>[0])).content.map(
      (one) => one.ordNo,
    )
  expect([await listed('P'), await listed('S')]).toEqual([[], [ordNo]])
  expect((await purchaseInfo(second.ordNo)).paySts).toBe('S')
})

test('the bank names the account of the payee, also for payments that are made together', async () => {
  const { ordNo: fees, children = [] } = await approvedFees(35)
  const { ordNo } = await initBatchPay({ ordList: [fees] })
  await payUpdateInfo({ ...(await batchPayDetails({ ordNo })), payMode: '07', htbPayId: 'H2' })
  // The expected account is read from the single payment, since the bank order of the batch has to
  // name the same one.
  const { receBankAcctNo } = await getSubPurchaseDetail(children[0]!.ordNo)
  expect((await stdPayDetails({ ordNo })).htbOrderRspVo?.acctToNo).toBe(receBankAcctNo)
})

test('the bank pays no company without an account, which can still be paid by hand', async () => {
  // The account is emptied before the fees are applied for, so their payment comes from a payee
  // without one.
  Object.assign(payees.get('CY1001')!, { recAcctInfoType: '', recCardNo: '' })
  const payment = await purchaseInfo((await approvedFees(50)).children![0]!.ordNo)
  await expect(purchasePayHtb({ ...payment, htbPayId: 'H1' })).rejects.toThrow('收款人没有银行卡号')
  // The refused bank payment must leave this one unhandled, or paying it by hand would be refused
  // too.
  await updSingle({ ...payment, accId: 'A3' })
  expect(await purchaseInfo(payment.ordNo)).toMatchObject({ paySts: 'D', payMode: '05' })
})

test('the last payment for a car brings its order on; a new one can’t exceed what is left', async () => {
  const order = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === '07')!
  // The payment order of a car has the number of the car's order with its first two characters
  // exchanged for FK.
  const main = await purchaseInfo(`FK${order.carOrderNo.slice(2)}`)
  const form = { ...main, recId: `SK${order.carOrderNo.slice(2)}`, accId: 'A3' }
  await expect(updSingle({ ...form, payAmount: Number(main.unpaidAmount) + 1 })).rejects.toThrow('超过未付款金额')
  // The rest has been applied for.
  await expect(updSingle({ ...form, payAmount: 1 })).rejects.toThrow('超过未付款金额')
  // 'F' turns down the pending application, which frees the amount it held, so the full unpaid
  // amount can be paid next.
  decideAll(approvals.payment, order.carOrderNo, 'F')
  await updSingle({ ...form, payAmount: main.unpaidAmount })
  const [payment] = (await purchaseInfo(main.ordNo)).children!
  await paySingle({ ordNo: payment!.ordNo, remarks: '同意', passFlag: '01' })
  // This is the stored record itself, so it shows what the payment changed without being fetched
  // again.
  expect(order).toMatchObject({ paidAmt: order.purcPrice, ordSts: '09' })
  expect((await list('01', 'S')).map(({ ordNo }) => ordNo)).toContain(main.ordNo)
})

test('companies that worked on a car are paid for their own fees, which their own company alone can follow', async () => {
  const { carOrderNo, vinNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === '09')!
  const feesOf = (recInfoId: string, feeName: string) => ({
    carOrderNo,
    recInfoId,
    expFeeItemVos: [{ feeName, feeAmount: 80, carOrderNo }],
  })
  const feeApplyInfoList = [feesOf('CY1002', '钣金喷漆'), feesOf('CY1001', '机电维修')]
  await expenseItemsPay({ feeTyp: 'CAR_EXPENSES', traderName: '安行', feeApplyInfoList })
  decideAll(approvals.fees, carOrderNo, 'S')
  const { ordNo: order } = (await list('02', 'P')).find(({ totalPayAmount }) => totalPayAmount === 160)!
  // The gap in the pattern skips CY1002, so ordNo is the payment to CY1001, whose fee alone is
  // expected next.
  const [, { paySubOrdNo: ordNo = '' } = {}] = [...applications.values()].at(-1)!.feeApplyInfoList
  expect(await feeItemListQuery({ subOrdNo: ordNo })).toMatchObject([{ feeName: '机电维修', feeAmount: 80, vinNo }])
  expect(await feeItemListQuery({ subOrdNo: order })).toHaveLength(2)
  expect(await getSubPurchaseDetail(ordNo)).toMatchObject({ paySts: 'OU', receNm: '上海申捷汽车维修厂', vinNo })
  callAs('U3')
  await expect(getSubPurchaseDetail(ordNo)).rejects.toThrow('付款单不存在')
  // Another company gets the same answer as for a number that doesn't exist, because only the
  // caller's own payables are searched.
  await expect(feeItemListQuery({ subOrdNo: ordNo })).rejects.toThrow('付款单不存在')
})

test('the payment of a group purchase names its broker', async () => {
  const { id, name } = tradeParties.find(({ compId }) => compId === 'C1001')!
  // Only the id is set on the stored form, so the name has to be found from it when the order is
  // read.
  groupPurchases.get('JC1005')!.form.brokerId = id
  const main = (await list('01', 'P')).find(({ payChannelNo }) => payChannelNo === 'JC1005')!
  expect(await purchaseInfo(main.ordNo)).toMatchObject({ brokerName: name })
})
