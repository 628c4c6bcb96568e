import type { Amount } from './amount'
import { endpoint } from './endpoint'

/** By WeChat, or with one use of a package that the company has paid in advance. */
export type PaymentOption = 'wxpay' | 'package'

/** What the phone's WeChat needs to pay. */
export interface WxPayment {
  appid: string
  partnerId: string
  prepayId: string
  packageStr: string
  nonceStr: string
  timestamp: string
  sign: string
}

/** Starts the payment of a query order; `carQryOrdNo` is the `outTradeNo` that its application answered. */
export const payOrder = endpoint<{ carQryOrdNo: string; payType: PaymentOption }, WxPayment>(
  'POST /kvrs/carPay/payOrder',
)

/** The price of a query, with a voucher or without. */
export interface QueryPrice {
  originalTotalFee: Amount
  activityPrice?: Amount
  discountAmt: Amount
  actualTotalFee: Amount
  /** what the voucher gives */
  discountDesc?: string
}

/** `qryTyp`: a product, "07" for an inspection */
export const queryPayAmt = endpoint<{ qryTyp: string; couponCode?: string }, QueryPrice>('POST /kvrs/cnl/payAmt/query')

/** Uses left of a package: "AI_VALUATION", or the codes of product and channel, joined by "_". */
export const qryRights = endpoint<{ configTyp: string }, { remainingTimes: number }>('POST /mercApp/rights/qryRights')
