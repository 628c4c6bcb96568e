/*
 * Makes up the payment history of one car from its order. The details that both kinds of payment
 * share are built once, then spread into a completed payment and a refused one, and the last line
 * decides which of them the car gets. The index of the car only varies the pay mode and who has a
 * refusal.
 */
import { at } from '@/dict/orderStatus'
import { paidBy } from '@/dict/payment'
import { payerOf } from '../cars/partnership'
import type { Order } from '../cars/record'
import { momentOf, stamp } from '../core/time'
import type { PurchasePayment } from '../payments/purchasePayments'
import { photos } from './photos'

const modes = [paidBy.hand, paidBy.bank, paidBy.electronicAccount, paidBy.internetAccount]

/** What the seller of a sample car has been paid, and a payment that came back. */
export function samplePayments(
  { carOrderNo, ordSts, ordCrtTm, paidAmt, carSellerName = '', partnership }: Order,
  index: number,
): PurchasePayment[] {
  // Goes round the four modes, so index 5 gives 5 % 4 = 1, the bank, which alone gets a bank code
  // below.
  const payMode = modes[index % modes.length]!
  const company = '安行名车（上海）有限公司'
  const bought = Date.parse(momentOf(ordCrtTm))
  // Takes fractions too: after(6.1) is six minutes after after(6).
  const after = (hours: number) => stamp(bought + hours * 3_600_000)
  const payment = {
    carOrderNo,
    recId: `SK${carOrderNo.slice(2)}`,
    receNm: payerOf(partnership)?.name ?? carSellerName,
    paymentType: 'CAR_PAY',
    payApplyRemarks: '购车款',
    payApplyKvrsFileDtoList: [photos('0101', '04')],
    payMode,
    htbBankCode: payMode === paidBy.bank ? '03' : undefined,
    accName: company,
    payNm: company,
    createBy: '王一帆',
    createDate: after(2),
    handlerNm: '陈立',
    handleDate: after(6),
    updateDate: after(6.1),
  }
  const ordNo = `ZF${carOrderNo.slice(2)}`
  const paid: PurchasePayment = {
    ...payment,
    ordNo: `${ordNo}1`,
    payAmount: paidAmt,
    paySts: 'OS',
    paymentTime: payment.updateDate,
    kvrsFileDtoList: [photos('1003', '05')],
  }
  const remarks = '收款账号与户名不符，请核对后重新申请'
  const sentBack: PurchasePayment = {
    ...payment,
    ordNo: `${ordNo}2`,
    payAmount: 10_000,
    paySts: 'PR',
    refuseTime: payment.updateDate,
    refuseReason: remarks,
    remarks,
  }
  // A car may have both payments, one or none: nothing paid leaves out the first, and the refused
  // one needs an odd index.
  return [...(paidAmt ? [paid] : []), ...(ordSts === at.paying && index % 2 ? [sentBack] : [])]
}
