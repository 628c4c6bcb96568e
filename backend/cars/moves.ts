import { contractFor, type ContractType } from '@/dict/contractTypes'
import { at, isAt, type OrderStatus } from '@/dict/orderStatus'
import { boughtAs } from '@/dict/purchaseType'
import { unconfirmedAmount } from '../collections/receipts'
import { refuse } from '../core/answer'
import { now } from '../core/time'
import { cashOf, isPaid } from './owed'
import type { Order } from './record'
import { isConsigned, life } from './status'

type Next = OrderStatus | ((order: Order) => OrderStatus)

const isLoan = ({ purcTyp }: Order) => purcTyp === boughtAs.joint
const submitted: Next = (order) => (isLoan(order) ? at.submitted : at.purchaseInApproval)
const resubmitted: Next = ({ ordSts, sale }) => (sale?.fastSellFlag ? ordSts : at.saleInApproval)

const sold: Next = (order) => (isConsigned(order) ? at.consignmentSettling : isLoan(order) ? at.settling : at.done)

const from = (statuses: OrderStatus[], to: Next) => Object.fromEntries(statuses.map((status) => [status, to]))

/** What people and approvals do to an order: from each status in which they may, where it leads. */
const moves = {
  applyPurchase: { [at.entered]: submitted },
  reapplyPurchase: { [at.purchaseReturned]: at.purchaseInApproval, [at.assessmentReturned]: at.submitted },
  approvePurchase: { [at.purchaseInApproval]: at.purchaseSigning },
  returnPurchase: { [at.purchaseInApproval]: at.purchaseReturned },
  confirmLoan: { [at.purchaseToConfirm]: at.dealerSigning },
  changePurchase: from([at.purchaseSigning, at.paying, at.toSell], at.purchaseInApproval),
  offerForSale: { [at.paying]: at.toSell },
  cancelPurchase: from(
    [
      at.submitted,
      at.inAssessment,
      at.assessmentReturned,
      at.purchaseToConfirm,
      at.purchaseReturned,
      at.dealerSigning,
      at.dealerPaying,
      at.purchaseSigning,
      at.paying,
      at.toSell,
    ],
    at.cancelled,
  ),
  applySale: { [at.toSell]: at.saleInApproval, [at.saleReturned]: at.saleInApproval },
  /** also a consigned car that is still to be bought */
  applyConsignedSale: {
    [at.entered]: at.saleInApproval,
    [at.toSell]: at.saleInApproval,
    [at.saleReturned]: at.saleInApproval,
    ...from([at.selling, at.done], resubmitted),
  },
  sellQuickly: { [at.toSell]: at.selling },
  approveSale: { [at.saleInApproval]: at.selling },
  returnSale: { [at.saleInApproval]: at.saleReturned },
  changeSale: from([at.selling, at.done], resubmitted),
  cancelSale: from([at.saleInApproval, at.saleReturned, at.selling, at.done], at.toSell),
  /** transfers of title, where an order waits for them */
  submitBuyInTransfer: from([at.buyTitleToSubmit, at.buyTitleReturned], at.buyTitleInApproval),
  approveBuyInTransfer: { [at.buyTitleInApproval]: at.toSell },
  returnBuyInTransfer: { [at.buyTitleInApproval]: at.buyTitleReturned },
  withdrawBuyInTransfer: { [at.buyTitleInApproval]: at.buyTitleToSubmit },
  submitSaleTransfer: from([at.saleTitleToSubmit, at.saleTitleReturned], at.saleTitleInApproval),
  approveSaleTransfer: { [at.saleTitleInApproval]: sold },
  returnSaleTransfer: { [at.saleTitleInApproval]: at.saleTitleReturned },
  withdrawSaleTransfer: { [at.saleTitleInApproval]: at.saleTitleToSubmit },
  /** it has to be signed once more */
  endPurchaseContract: from(
    [at.paying, at.buyTitleToSubmit, at.buyTitleInApproval, at.buyTitleReturned, at.toSell],
    at.purchaseSigning,
  ),
  endSaleContract: from(life.slice(life.indexOf(at.selling)), at.selling),
  /** its buyer owes more than he has paid */
  oweAgain: from([at.settling, at.consignmentSettling, at.done], at.selling),
} satisfies Record<string, Record<string, Next>>

export type Move = keyof typeof moves

const isCancelling = ({ purcCancelStatus, sellCancelStatus }: Order) => Boolean(purcCancelStatus ?? sellCancelStatus)
export const isSigned = ({ contractInfoList }: Order, type: ContractType) =>
  contractInfoList.some(({ contractBusiType, contractStatus }) => contractBusiType === type && contractStatus === 'S')

/** Statuses that an order leaves by itself, as soon as this holds. */
const ends: Record<string, { when: (order: Order) => boolean; to: Next }> = {
  [at.dealerSigning]: { when: (order) => isSigned(order, contractFor.jointPurchase), to: at.dealerPaying },
  [at.dealerPaying]: { when: ({ selfPayAmt = 0, totalSelfAmt = 0 }) => totalSelfAmt >= selfPayAmt, to: at.paying },
  [at.purchaseSigning]: {
    when: (order) => isSigned(order, contractFor.purchase),
    to: (order) => (isConsigned(order) ? at.toSell : at.paying),
  },
  [at.paying]: { when: isPaid, to: at.toSell },
  [at.selling]: {
    when: (order) =>
      (order.sale!.fastSellFlag || isSigned(order, contractFor.sale)) &&
      order.sale!.totalCarAmt >= order.sale!.sellRecTotalAmt,
    to: sold,
  },
  [at.consignmentSettling]: { when: (order) => Boolean(order.sale!.delegateSigned) && isPaid(order), to: at.done },
}

function enter(order: Order, next: Next) {
  order.ordSts = typeof next === 'string' ? next : next(order)
  if (order.ordSts === at.toSell) {
    order.purcCompleteTime ??= now().slice(0, 10)
    order.enterTime ??= now()
  }
  if (isAt(order, at.settling, at.done)) {
    order.sale!.sellCompleteTime ??= now().slice(0, 10)
    order.sale!.completedAt ??= now()
  }
}

/** Brings an order on as far as it goes by itself. To be called after every signature and payment. */
export function goOn(order: Order) {
  const end = ends[order.ordSts]
  if (isCancelling(order) || !end?.when(order)) return
  enter(order, end.to)
  goOn(order)
}

export const mayMove = (order: Order, name: Move) => !isCancelling(order) && order.ordSts in moves[name]

/** Where something that is done to an order leads. Refuses what is out of turn. */
export function nextOf(order: Order, name: Move) {
  if (isCancelling(order)) refuse('订单正在取消审核中')
  return (moves[name] as Record<string, Next>)[order.ordSts] ?? refuse('订单当前状态不支持该操作')
}

/** Does something to an order, with what it changes in the record; refuses it out of turn. */
export function move(order: Order, name: Move, changes: Partial<Order> = {}) {
  const next = nextOf(order, name)
  Object.assign(order, changes)
  enter(order, next)
  // It is complete once it has been signed or paid again.
  if (name === 'endSaleContract' || name === 'oweAgain')
    Object.assign(order.sale!, { sellCompleteTime: undefined, completedAt: undefined })
  if (name === 'cancelPurchase' && order.partnership) order.partnership.cancelledAt = now()
  if (name === 'cancelSale') {
    const { sale } = order
    const hasMoney = sale && !sale.carBatchSellNo && (cashOf(sale) || unconfirmedAmount(sale.ordCnlMainNo))
    if (hasMoney) (order.cancelledSales ??= []).push(sale)
    delete order.sale
    order.contractInfoList = order.contractInfoList.filter(({ contractBusiType }) => !contractBusiType.startsWith('04'))
    order.contractOfflineFiles = order.contractOfflineFiles?.filter(({ fileType }) => !fileType.startsWith('115'))
  }
  goOn(order)
}

/** Where an order goes that others work on. */
const goneOn: Partial<Record<OrderStatus, OrderStatus>> = {
  [at.submitted]: at.inAssessment,
  [at.inAssessment]: at.purchaseToConfirm,
  [at.settling]: at.done,
}

/** It goes one step further each time it is read. */
export function afterReading(order: Order) {
  const next = goneOn[order.ordSts]
  if (next) enter(order, next)
}
