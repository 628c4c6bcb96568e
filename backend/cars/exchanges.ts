import { at, isAt } from '@/dict/orderStatus'
import { money } from '@/utils/format'
import { unconfirmedAmount } from '../collections/receipts'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { goOn, mayMove, move } from './moves'
import { costOf, owedToSeller, paidToSeller } from './owed'
import type { Exchange, Order, Sale } from './record'
import { reached } from './status'
import { orders } from './store'

/** The car that the buyer of this one gives in exchange. */
export const takenFor = ({ carOrderNo }: Order) => orders.find(({ exchange }) => exchange?.soldOrderNo === carOrderNo)

/** Whether the purchase of another car may name this one as bought by its seller. */
export const canBeSoldFor = (car: Pick<Order, 'ordSts'>) => isAt(car, at.entered, at.toSell) || reached(car, at.selling)

/** What the buyer owes, as if nothing had been taken off. A batch is paid as a whole. */
const uncollected = (sale: Sale) =>
  sale.carBatchSellNo
    ? 0
    : sumOf([
        sale.sellRecTotalAmt,
        sale.replaceCarSellDdtAmt ?? 0,
        -sale.totalCarAmt,
        -unconfirmedAmount(sale.ordCnlMainNo),
      ])

/** How much can go off both prices: what is paid already can't. A car without a price may still get one. */
function deductible(bought: Order, { sale }: Pick<Order, 'sale'>) {
  const unpaid = sumOf([owedToSeller({ ...bought, exchange: undefined }), -paidToSeller(bought)])
  return Math.max(0, Math.min(costOf(bought) ? unpaid : Infinity, sale ? uncollected(sale) : Infinity))
}

/** Refuses more than the two cars, as they are going to be, can still take off. */
export function checkDeduction(deduction: number, bought: Order, sold: Pick<Order, 'sale'>) {
  if (!(deduction >= 0)) refuse('请输入抵扣金额')
  const most = deductible(bought, sold)
  if (deduction > most) refuse(`抵扣金额不能超过两车尚未付清的金额，最多可抵扣${money(most)}元`)
}

function takeOff(sale: Sale, deduction: number) {
  sale.sellRecTotalAmt = sumOf([sale.sellRecTotalAmt, sale.replaceCarSellDdtAmt ?? 0, -deduction])
  sale.replaceCarSellDdtAmt = deduction || undefined
}

/** A sale from which less is taken off than before may have to be collected again. */
function collectOn(sold: Order) {
  const { sale } = sold
  const isOpen = sale && !sale.carBatchSellNo && sale.totalCarAmt < sale.sellRecTotalAmt
  if (isOpen && mayMove(sold, 'oweAgain')) move(sold, 'oweAgain')
  else goOn(sold)
}

/** Takes off both prices what was agreed, as far as that goes. To be called when either of them has changed. */
export function reckon(bought?: Order) {
  const exchange = bought?.exchange
  const sold = exchange && orders.get(exchange.soldOrderNo)
  if (!sold) return
  exchange.deduction = Math.min(exchange.agreed, deductible(bought, sold))
  if (sold.sale) takeOff(sold.sale, exchange.deduction)
  goOn(bought)
  collectOn(sold)
}

/** Makes a car one that is taken in exchange, in place of what was agreed before; without a link it is none any more. */
export function exchange(bought: Order, link?: Omit<Exchange, 'deduction'>) {
  const before = orders.get(bought.exchange?.soldOrderNo ?? '')
  if (before?.sale) takeOff(before.sale, 0)
  bought.exchange = link && { ...link, deduction: 0 }
  reckon(bought)
  if (before) collectOn(before)
}

/** With a sale ends what its buyer has given in exchange: the next one may have nothing to give. */
export function endOfSale(sold: Order) {
  const bought = takenFor(sold)
  if (bought) exchange(bought)
}

/** With a purchase ends what its car took off another one, or another one off it. */
export function endOfPurchase(order: Order) {
  for (const bought of [order, takenFor(order)]) if (bought?.exchange) exchange(bought)
}
