import type { ExpectedFee } from '@/api/loan'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import type { Order } from './record'

/** The dealer pays a share of the loan for each day, in percent, until he must have bought the car back. */
const feeRatio = 0.03
const buybackPeriod = 90

export const loanOf = ({ purcPrice, selfPayAmt = 0 }: Order) => sumOf([purcPrice, -selfPayAmt])

/** What a loan costs for some days; for all of them when none are given. */
export const loanFees = (loanAmt: number, days = buybackPeriod): ExpectedFee[] => [
  {
    feeName: '资金服务费',
    chargeMode: '02',
    formulateDesc: '配资金额×日费率×天数',
    formulate: `${loanAmt}×${feeRatio}%×${days}`,
    feeAmt: Math.round(loanAmt * feeRatio * days) / 100,
  },
  { feeName: '停车费', chargeMode: '01', feeAmt: 300 },
]

/** What the lender takes when the car is sold. */
export const saleFee = (price: number): ExpectedFee => ({
  feeName: '交易服务费',
  chargeMode: '02',
  formulateDesc: '售价×费率',
  formulate: `${price}×0.2%`,
  feeAmt: Math.round(price * 0.2) / 100,
})

export const loanTerms = (loanAmt: number) => ({
  buybackPeriod,
  feeRatio,
  feePerDay: Math.round(loanAmt * feeRatio) / 100,
})

/** What the dealer pays himself if he takes this loan, which may be less than was offered. */
export function selfPaid(order: Order, loanAmt: number) {
  if (!(loanAmt > 0) || loanAmt > loanOf(order)) refuse('配资金额有误')
  return sumOf([order.purcPrice, -loanAmt])
}
