import type { PayMode } from '@/api/payChannel'

/** A way to collect money. */
export interface Channel {
  code: PayMode
  name: string
  /** kinds of the account to which it brings the money, where that is named */
  accTypList?: string[]
}

/** By their names, as they are offered. */
export const paymentChannels: Channel[] = [
  { code: 'ELEC_BIG_PAY', name: '银行转账', accTypList: ['01'] },
  { code: 'POS_PAY', name: 'Pos支付', accTypList: ['02'] },
  { code: 'OFFLINE_PAY', name: '线下支付' },
  { code: 'SCAN_CODE_PAY', name: '扫码支付', accTypList: ['02'] },
  { code: 'ELEC_PAY', name: '电子账户' },
]
