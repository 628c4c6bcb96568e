import { endpoint } from './endpoint'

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

/** Starts the payment of a paid valuation or report. */
export const payOrder = endpoint<{ carQryOrdNo: string; payType: 'wxpay' | 'package' }, WxPayment>(
  'POST /kvrs/carPay/payOrder',
)
