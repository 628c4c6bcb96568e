import { sumOf } from '../core/amounts'
import type { Order, Sale } from './record'

type Bought = Pick<Order, 'purcPrice' | 'purcPayPrice' | 'paidAmt'>

/** What the seller of a car gets in all. */
export const owedToSeller = ({ purcPrice, purcPayPrice = purcPrice }: Bought) => purcPayPrice

export const leftToPay = (order: Bought) => Math.max(0, sumOf([owedToSeller(order), -order.paidAmt]))
export const isPaid = (order: Bought) => !leftToPay(order)

/** What the buyer has paid since the sale began. */
export const cashOf = ({ totalCarAmt, deductionAmt = 0 }: Sale) => sumOf([totalCarAmt, -deductionAmt])
