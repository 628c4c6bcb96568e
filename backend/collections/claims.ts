import type { CollectedCar } from '@/api/collection'
import { collectionAt } from '@/dict/collection'
import { at } from '@/dict/orderStatus'
import { money } from '@/utils/format'
import { receive } from '../batchSales/life'
import { batchSales, type BatchSale, buyerName, totalOf } from '../batchSales/store'
import { goOn } from '../cars/moves'
import { leftAtOf, paidAtCashier, type Partner } from '../cars/partnership'
import { cashOf } from '../cars/owed'
import type { Order, Sale } from '../cars/record'
import { isOver, reached, selfPaymentNumber } from '../cars/status'
import { orders } from '../cars/store'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { allOwn } from '../core/records'
import type { Caller, OfCompany } from '../core/sessions'
import { dayOf } from '../core/time'
import { type AskedBack, payBacks } from '../payments/payBacks'
import { payableNumberOf } from '../payments/purchasePayments'
import { isCancelling, statusOf } from '../preSales/state'
import { type Collection, type PreSale, preSales } from '../preSales/store'
import { type QuickCollection, quickCollections } from './quickCollections'
import { receipts, receiptsOf } from './receipts'

/** What is to come in for one thing. It is read off the record of that thing, and tells it what has come in. */
export interface Claim {
  bizNo: string
  /** its key in the back office, where that is another */
  id?: string
  compId: string
  /** what it is for; the app knows "SELL_003" and "SELL_007" */
  category: string
  categoryName: string
  /** number of the order, the pre-sale or the batch */
  carOrderNo?: string
  car?: Order
  batchSellCarVoList?: CollectedCar[]
  feeName?: string
  payRemarks?: string
  payeeId?: string
  createBy?: string
  createTime: string
  totalAmount: number
  received: number
  /** "N" cancelled, "CS" closed */
  end?: 'N' | 'CS'
  /** what somebody had entered before the end is still confirmed, so that it can be given back */
  isSettled?: boolean
  receive: (amount: number) => void
}

/** Nobody is asked for money of what may be cancelled. What was entered before still comes in. */
const heldBy = (isCancelling: boolean, claim: Claim): Claim =>
  isCancelling && !claim.end && claim.received < claim.totalAmount ? { ...claim, end: 'CS', isSettled: true } : claim

const timeOf = ({ ordCrtTm }: Order) => `${dayOf(ordCrtTm)} ${ordCrtTm.slice(8).replace(/(..)(..)(..)/, '$1:$2:$3')}`

const ofOrder = (order: Order) => ({
  compId: order.compId,
  carOrderNo: order.carOrderNo,
  car: order,
  payeeId: order.traderId,
  createTime: timeOf(order),
})

export const toGiveBack = (amount: number) => (amount > 0 ? `已收${money(amount)}元，请退还付款人。` : undefined)

const saleClaim = (order: Order, sale: Sale): Claim => ({
  ...ofOrder(order),
  bizNo: sale.ordCnlMainNo,
  category: 'CAR_SELL',
  categoryName: '售车收款',
  createBy: sale.sellerNickNm,
  createTime: sale.appliedAt,
  totalAmount: sale.sellRecTotalAmt,
  received: sale.totalCarAmt,
  ...(sale !== order.sale && { end: 'N', payRemarks: toGiveBack(cashOf(sale)) }),
  isSettled: true,
  receive(amount) {
    sale.totalCarAmt = sumOf([sale.totalCarAmt, amount])
    goOn(order)
  },
})

/** Money that has come in stays in sight while a change is under approval, and once its sale is cancelled. */
function saleClaims(order: Order) {
  const { sale, cancelledSales = [] } = order
  const isDue = sale && !sale.carBatchSellNo && (reached(order, at.selling) || cashOf(sale) > 0)
  return [...cancelledSales, ...(isDue ? [sale] : [])].map((one) =>
    heldBy(order.sellCancelStatus === 'P', saleClaim(order, one)),
  )
}

/** The cars of a batch sale are paid together. */
const batchClaim = (sale: BatchSale): Claim => ({
  bizNo: sale.recieveOrdNo!,
  compId: sale.compId,
  category: 'SELL_007',
  categoryName: '批量出售收款',
  carOrderNo: sale.carBatchSellNo,
  payRemarks:
    sale.batchSts === 'SELL_CANCEL' && sale.received
      ? toGiveBack(sale.received)
      : `${sale.carBatchSellNo} ${buyerName(sale)}`,
  payeeId: sale.payeeId,
  createBy: sale.terms.salePerson,
  createTime: sale.createTime,
  totalAmount: totalOf(sale),
  received: sale.received,
  end: sale.batchSts === 'SELL_CANCEL' ? 'N' : undefined,
  isSettled: true,
  receive: (amount) => receive(sale, amount),
})

/** What the dealer pays himself before his loan is paid out. */
const selfPayments = 'SELF_PAY'

function selfPaymentClaim(order: Order): Claim[] {
  const { selfPayAmt: totalAmount, totalSelfAmt: received = 0 } = order
  if (!totalAmount) return []
  return [
    heldBy(order.purcCancelStatus === 'P', {
      ...ofOrder(order),
      bizNo: selfPaymentNumber(order.carOrderNo),
      category: selfPayments,
      categoryName: '自付款',
      createBy: order.purcerNickNm,
      totalAmount,
      received,
      end: isOver(order) ? 'N' : undefined,
      receive(amount) {
        order.totalSelfAmt = sumOf([order.totalSelfAmt ?? 0, amount])
        goOn(order)
      },
    }),
  ]
}

export const shareNumber = ({ ordCopartnerNo }: Partner) => `SK${ordCopartnerNo}`

const shareClaims = (order: Order) =>
  paidAtCashier(order.partnership).map((partner): Claim => ({
    ...ofOrder(order),
    bizNo: shareNumber(partner),
    category: 'COPARTNER',
    categoryName: '合伙人入资',
    payRemarks: `${partner.name}入资款`,
    createBy: order.partnership!.copartApplyName,
    createTime: order.partnership!.copartStartTime,
    totalAmount: partner.amt,
    received: partner.recvDoneAmt,
    end: leftAtOf(order.partnership!, partner) ? 'N' : undefined,
    isSettled: true,
    receive: (amount) => (partner.recvDoneAmt = sumOf([partner.recvDoneAmt, amount])),
  }))

/** Of a pre-sale that is over nothing more is collected. Once the sale has been sent, it deducts nothing more. */
function preSaleClaims(whole: PreSale) {
  const { carBookOrdNo, carOrderNo, compId, name, status, ...preSale } = whole
  const car = orders.get(carOrderNo ?? '')
  const isSold = statusOf(whole) !== 'BOOKED' && car?.ordSts !== at.saleReturned
  const isClosed = ({ recTyp }: Collection) => status !== 'BOOKED' || (isSold && recTyp !== 'SERVICE')
  const toClaim = (money: Collection): Claim => ({
    bizNo: money.cnlOrdNo!,
    compId,
    category: 'SELL_003',
    categoryName: '预售单收款',
    carOrderNo: carBookOrdNo,
    car,
    payRemarks: money.remark || `${name}预订车辆`,
    payeeId: money.payeeId,
    createBy: preSale.bookSellerNm,
    createTime: money.recTime,
    totalAmount: money.recAmount,
    received: money.netRecAmount,
    isSettled: !money.refundTime,
    end: money.refundTime || (isClosed(money) && money.netRecAmount < money.recAmount) ? 'CS' : undefined,
    receive(amount) {
      money.netRecAmount = sumOf([money.netRecAmount, amount])
      money.status = money.netRecAmount < money.recAmount ? 'PART_REC_SUCC' : 'REC_DONE'
    },
  })
  const isWaiting = isCancelling({ carBookOrdNo })
  return preSale.recInfoRspVoList.filter(({ cnlOrdNo }) => cnlOrdNo).map((money) => heldBy(isWaiting, toClaim(money)))
}

const payBackClaim = (payBack: AskedBack): Claim => ({
  ...payBack,
  category: 'PAY_REFUND',
  categoryName: '付款退回',
  id: payBack.pidOrdId,
  car: orders.get(payBack.carOrderNo ?? ''),
  end: payBack.sts === collectionAt.cancelled ? 'N' : undefined,
  receive(amount) {
    payBack.received = sumOf([payBack.received, amount])
    payBack.sts = payBack.received < payBack.totalAmount ? 'P' : 'S'
    const order = orders.get(payBack.carOrderNo ?? '')
    if (order && payBack.payableNo === payableNumberOf(order)) order.paidAmt = sumOf([order.paidAmt, -amount])
  },
})

const feeTypes: Record<string, string> = { CAR_FEE: '车辆费用', MULTI_CAR_FEE: '多车收款', DAILY_FEE: '日常费用' }

const quickClaim = (quick: QuickCollection): Claim => ({
  ...quick,
  category: quick.carBatchSellNo ? 'SELL_007' : quick.feeTyp,
  carOrderNo: quick.carOrderNo ?? quick.carBatchSellNo,
  categoryName: feeTypes[quick.feeTyp]!,
  car: orders.get(quick.carOrderNo ?? ''),
  end: quick.isClosed ? 'CS' : undefined,
  receive: (amount) => (quick.received = sumOf([quick.received, amount])),
})

const allClaims = () => [
  ...[...orders.values()].flatMap((order) => [...saleClaims(order), ...selfPaymentClaim(order), ...shareClaims(order)]),
  ...batchSales.filter(({ recieveOrdNo }) => Boolean(recieveOrdNo)).map(batchClaim),
  ...[...preSales.values()].flatMap(preSaleClaims),
  ...[...payBacks.values()].map(payBackClaim),
  ...[...quickCollections.values()].map(quickClaim),
]

/** What others owe the caller's company. */
export const claimsOf = (caller: OfCompany) =>
  allOwn(allClaims(), caller).filter(({ category }) => category !== selfPayments)

/** A claim by its number, or by its key in the back office. */
export const findClaim = (number: string, caller: Caller) =>
  allOwn(allClaims(), caller).find(({ bizNo, id }) => [bizNo, id].includes(number))
export const claimOf = (number: string, caller: Caller) => findClaim(number, caller) ?? refuse('收款单不存在')

/** What the samples have received has its receipts, as all else has. */
export function addMissingReceipts() {
  for (const { bizNo, received, createBy, createTime } of allClaims())
    if (received && !receiptsOf(bizNo).length)
      receipts.add({
        bizNo,
        ordNo: `${bizNo}01`,
        receAmount: received,
        receMode: '07',
        paySts: 'S',
        isProof: 'Y',
        createBy,
        createDate: createTime,
        paymentTime: createTime,
      })
}
