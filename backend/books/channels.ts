/** How money has gone out. */
export const waysToPay: Record<string, string> = {
  '02': '互联网账户付款',
  '05': '人工付款',
  '06': '电子账户付款',
  '07': '银企直联付款',
}

/** How it has come in, in either edition. */
export const waysToCollect: Record<string, string> = {
  '01': '人工收款',
  '02': 'POS收款',
  '06': '电子账户收款',
  '07': '客户扫码收款',
  '08': '客户被扫收款',
  '09': '随行付产品收款',
  '10': '银企直联收款',
}
