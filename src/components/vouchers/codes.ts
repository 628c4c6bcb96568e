import { paymentStates, payMethods } from '@/dict/payment'
import type { Codes } from '@/dict/types'

/** How far the money of a voucher has come (`paySts`). */
export const voucherStates: Codes = { ...paymentStates, U: '未打款', P: '部分付款', S: '付款完成', N: '打款取消' }

/** What was paid for (`jrnType`). */
export const paidFees: Codes = { '00': '购车付款', '01': '分佣付款', '04': '其他费用付款' }

/** How it was paid (`payMode`). */
export const paymentModes: Codes = { ...payMethods, '01': '银行转账', '04': '现金支付' }

/** How it was collected (`receMode`). */
export const collectionModes: Codes = {
  '02': 'pos支付',
  '01': '人工付款',
  '07': '扫码支付',
  '06': '电子账户付款',
}

/** Banks that are linked with the company. */
export const htbBankCodeClass: Codes = { '01': '兴业银行', '02': '交通银行', '03': '招商银行' }
