import { sumOf } from '../core/amounts'
import type { Order } from './record'

type Bought = Pick<Order, 'purcPrice' | 'purcPayPrice' | 'paidAmt'>

/** What the seller of a car gets in all. */
export const owedToSeller = ({ purcPrice, purcPayPrice = purcPrice }: Bought) => purcPayPrice

export const leftToPay = (order: Bought) => Math.max(0, sumOf([owedToSeller(order), -order.paidAmt]))
export const isPaid = (order: Bought) => !leftToPay(order)
