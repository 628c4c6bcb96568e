/** What a collection by QR code calls its parts, and what it tells the user. */
export interface CodeChannel {
  merchant: string
  amount: string
  /** above the code, with an explanation that a tap shows */
  guide?: { text: string; help: string }
  /** label of the order's number, where people look for the order by it */
  number?: string
  /** below the code */
  tip?: string
  /** the company's setting that caps an amount */
  limit?: 'POS_RECEIVE_LIMIT'
}

/** The terminal reads the code. */
export const payeePos: CodeChannel = {
  merchant: '收款商户',
  amount: '收款金额',
  guide: {
    text: '请到Pos上完成收款',
    help: '1. 可使用pos——订单收款（或去收款）——右上角扫一扫（或查找订单）扫描页面二维码，直接找到此笔订单; 2. 可在pos——订单收款（或去收款）订单列表中找到此笔订单',
  },
  number: 'Pos订单号：',
}

/** The payer's phone reads the code. */
export const payeeScanQrcode: CodeChannel = {
  merchant: 'POS商户',
  amount: '支付金额',
  tip: '请在输入金额后向购车人出示二维码扫码付款,支持微信、支付宝、云闪付。扫码后未付款请再次刷新；若已付款则请勿刷新',
  limit: 'POS_RECEIVE_LIMIT',
}
