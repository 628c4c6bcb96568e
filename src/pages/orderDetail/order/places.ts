/*
 * Decides which panels of an order are shown and how far up each stands. A panel needs the fitting
 * state of the order, for some also a right or a record, and then gets its place by how urgent it
 * is. Nothing is read or changed here: the result follows from the order, the configuration, the
 * records beside it and the user's rights.
 */
import type { OrderConfig } from '@/api/orderConfig'
import { at, isAt } from '@/dict/orderStatus'
import { hasPermi } from '@/store/permission'
import { buys, sells } from '@/store/orderRights'
import { isPaid } from '../panels/payment'
import type { OrderRecords, ShownOrder } from './useOrder'

/** Where a panel stands: on top what the order's state asks for, then what else is open, below what merely tells. */
export const places = ['asked', 'open', 'told'] as const
type Place = (typeof places)[number]

/**
 * Any truthy value will do as the condition, such as a flow's number or a record. A hidden panel
 * keeps its key, with undefined as its place.
 */
const shownIf = (condition: unknown, place: Place = 'asked') => (condition ? place : undefined)

/** The panels of an order that the user sees, each with its place. */
export function placesOf(
  order: ShownOrder,
  config: Partial<OrderConfig>,
  { dealerPayData, flowSaleInfo }: OrderRecords,
) {
  const seesSale = sells(config, 'coll:sellcar:card')
  const paysSeller = isAt(order, at.paying, at.consignmentSettling)
  // A missing amount becomes NaN or 0 and so counts as nothing. With `collectedAmt` at 5 the sale
  // money of an order that is being sold is asked for; with only `offLineToReceAmt` at 5 it is
  // merely open.
  const mayCollect = Number(order.collectedAmt) > 0 && order.sellTyp !== 'BATCH'
  const awaitsReceipt = Number(order.offLineToReceAmt) > 0
  // In the two states where the seller is paid, his payment stays on top even when it is complete.
  // In others it is open until paid and then only told.
  return {
    completion: shownIf(isAt(order, at.settling, at.done), 'told'),
    saleApproval: shownIf(
      isAt(order, at.saleInApproval, at.selling, at.saleReturned, at.done) && seesSale && order.sellProcInsId,
      isAt(order, at.saleInApproval) ? 'asked' : 'told',
    ),
    purchaseApproval: shownIf(
      order.purcProcInsId && buys(config, 'other:order:price'),
      isAt(order, at.purchaseInApproval) ? 'asked' : 'told',
    ),
    loan: shownIf(isAt(order, at.purchaseToConfirm, at.dealerSigning)),
    purchaseInfo: shownIf(isAt(order, at.toSell) && hasPermi('carPurcInfo:car')),
    payment: shownIf(
      config.compPayFlg && buys(config, 'deal:pay:card') && dealerPayData,
      paysSeller ? 'asked' : dealerPayData && isPaid(dealerPayData) ? 'told' : 'open',
    ),
    stock: shownIf(
      isAt(order, at.paying, at.toSell, at.selling, at.done, at.consignmentSettling),
      order.inventorySts === 'OUTBOUND' ? 'told' : 'open',
    ),
    consignmentApproval: shownIf(flowSaleInfo),
    returned: shownIf(isAt(order, at.assessmentReturned, at.purchaseReturned, at.saleReturned)),
    cancellation: shownIf(isAt(order, at.cancelled)),
    dealersPayment: shownIf(isAt(order, at.dealerPaying)),
    saleMoney: shownIf(
      isAt(order, at.selling, at.done) && seesSale,
      mayCollect ? 'asked' : awaitsReceipt ? 'open' : 'told',
    ),
  }
}
