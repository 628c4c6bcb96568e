import { at } from '@/dict/orderStatus'
import { money } from '@/utils/format'
import { refuse } from '../core/answer'
import type { Caller } from '../core/sessions'
import type { Order } from './record'
import { stockOf, track } from './stock'

const names = { purcPrice: '采购价', sellPrice: '销售价' }
type Price = keyof typeof names

/** What a car was bought or sold for, in yuan. */
export const priceOf = (order: Order, price: Price) =>
  price === 'purcPrice' ? order.purcPrice : (stockOf(order).sellPrice ?? '')

export function setPrice(order: Order, price: Price, amount: string, user: { name: string }) {
  const [before, after] = [priceOf(order, price), amount].map((value) => (Number(value) ? `${money(value)}元` : '未填'))
  if (before === after) return false
  if (price === 'purcPrice') order.purcPrice = Number(amount)
  else stockOf(order).sellPrice = amount
  track(order, { user }, { funcNm: names[price], content: `${before} → ${after}` })
  return true
}

/** In the full edition only an agreement changes what a car was bought for. One that was merely entered has no seller. */
export function checkPurchasePrice({ purcPrice, ordSts, hasOrdFlag }: Order, amount: unknown, { company }: Caller) {
  const isAgreed = company.productCode !== 'STD' && ordSts !== at.entered && hasOrdFlag !== 'N'
  if (isAgreed && Number(amount) !== purcPrice) refuse('采购价已经约定，不能直接修改')
}

/** Sets a price by hand. An agreement that is being signed doesn't change it any more. */
export function enterPrice(order: Order, price: Price, amount: unknown, { user }: Caller) {
  if (setPrice(order, price, String(amount ?? ''), user)) (stockOf(order).enteredPrices ??= []).push(price)
}

/** The next agreement tells this price, whatever was entered before it. */
export function forgetEntered(order: Order, price: Price) {
  const record = stockOf(order)
  record.enteredPrices = record.enteredPrices?.filter((entered) => entered !== price)
}

/** A signed agreement tells the price of its car, unless somebody has entered another since it was drawn up. */
export function agreePrice(order: Order, price: Price, amount: unknown) {
  if (!stockOf(order).enteredPrices?.includes(price)) setPrice(order, price, String(amount), { name: '系统' })
}
