import type { Codes } from './types'

/** How a seller is paid (`payMode`). */
export const payMethods: Codes = {
  '02': '互联网账户付款',
  '05': '人工付款',
  '06': '电子账户付款',
  '07': '银企直联付款',
}

/** What has become of a payment (`paySts`) that was made or sent back. */
export const payStsClass: Codes = { PR: '打款拒绝', OS: '打款成功' }
