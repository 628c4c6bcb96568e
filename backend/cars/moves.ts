import { unconfirmedAmount } from '../collections/receipts'
import { refuse } from '../core/answer'
import { now } from '../core/time'
import { cashOf, isPaid } from './owed'
import type { Order } from './record'
import { isConsigned } from './status'

type Next = string | ((order: Order) => string)

const isLoan = ({ purcTyp }: Order) => purcTyp === '01'
const submitted: Next = (order) => (isLoan(order) ? '01' : '041')
const resubmitted: Next = ({ ordSts, sale }) => (sale?.fastSellFlag ? ordSts : '091')

const sold: Next = (order) => (isConsigned(order) ? '101' : isLoan(order) ? '13' : '14')

const from = (statuses: string, to: Next) => Object.fromEntries(statuses.split(' ').map((status) => [status, to]))

/** What people and approvals do to an order: from each status in which they may, where it leads. */
const moves = {
  applyPurchase: { '00': submitted },
  reapplyPurchase: { '042': '041', '03': '01' },
  approvePurchase: { '041': '061' },
  returnPurchase: { '041': '042' },
  confirmLoan: { '04': '05' },
  changePurchase: from('061 07 09', '041'),
  offerForSale: { '07': '09' },
  cancelPurchase: from('01 02 03 04 042 05 06 061 07 09', '16'),
  applySale: { '09': '091', '092': '091' },
  /** also a consigned car that is still to be bought */
  applyConsignedSale: { '00': '091', '09': '091', '092': '091', ...from('10 14', resubmitted) },
  sellQuickly: { '09': '10' },
  approveSale: { '091': '10' },
  returnSale: { '091': '092' },
  changeSale: from('10 14', resubmitted),
  cancelSale: from('091 092 10 14', '09'),
  /** transfers of title, where an order waits for them */
  submitBuyInTransfer: from('071 073', '072'),
  approveBuyInTransfer: { '072': '09' },
  returnBuyInTransfer: { '072': '073' },
  withdrawBuyInTransfer: { '072': '071' },
  submitSaleTransfer: from('11 15', '12'),
  approveSaleTransfer: { '12': sold },
  returnSaleTransfer: { '12': '15' },
  withdrawSaleTransfer: { '12': '11' },
  /** it has to be signed once more */
  endPurchaseContract: from('07 071 072 073 09', '061'),
  endSaleContract: from('10 11 12 13 15 101 14', '10'),
  /** its buyer owes more than he has paid */
  oweAgain: from('13 101 14', '10'),
} satisfies Record<string, Record<string, Next>>

export type Move = keyof typeof moves

const isCancelling = ({ purcCancelStatus, sellCancelStatus }: Order) => Boolean(purcCancelStatus ?? sellCancelStatus)
export const isSigned = ({ contractInfoList }: Order, type: string) =>
  contractInfoList.some(({ contractBusiType, contractStatus }) => contractBusiType === type && contractStatus === 'S')

/** Statuses that an order leaves by itself, as soon as this holds. */
const ends: Record<string, { when: (order: Order) => boolean; to: Next }> = {
  '05': { when: (order) => isSigned(order, '01'), to: '06' },
  '06': { when: ({ selfPayAmt = 0, totalSelfAmt = 0 }) => totalSelfAmt >= selfPayAmt, to: '07' },
  '061': { when: (order) => isSigned(order, '03'), to: (order) => (isConsigned(order) ? '09' : '07') },
  '07': { when: isPaid, to: '09' },
  10: {
    when: (order) =>
      (order.sale!.fastSellFlag || isSigned(order, '04')) && order.sale!.totalCarAmt >= order.sale!.sellRecTotalAmt,
    to: sold,
  },
  101: { when: (order) => Boolean(order.sale!.delegateSigned) && isPaid(order), to: '14' },
}

function enter(order: Order, next: Next) {
  order.ordSts = typeof next === 'string' ? next : next(order)
  if (order.ordSts === '09') {
    order.purcCompleteTime ??= now().slice(0, 10)
    order.enterTime ??= now()
  }
  if (['13', '14'].includes(order.ordSts)) {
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

/** An order that others work on goes one step further each time it is read. */
export function afterReading(order: Order) {
  const next = { '01': '02', '02': '04', 13: '14' }[order.ordSts]
  if (next) enter(order, next)
}
