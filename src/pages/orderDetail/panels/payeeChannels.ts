import { type PayMode, payConfigQuery, qryCompConfigInfo } from '@/api/payChannel'
import type { OrderRecord } from '@/api/orderRecord'
import { amountOf, sumOf } from '@/utils/format'

interface Channel {
  code: PayMode
  name: string
  /** kinds of the account to which it brings the money, where that is named */
  accTypList?: string[]
}

const channels: Channel[] = [
  { code: 'ELEC_BIG_PAY', name: '银行转账', accTypList: ['01'] },
  { code: 'POS_PAY', name: 'Pos支付', accTypList: ['02'] },
  { code: 'OFFLINE_PAY', name: '线下支付' },
  { code: 'SCAN_CODE_PAY', name: '扫码支付', accTypList: ['02'] },
  { code: 'ELEC_PAY', name: '电子账户' },
]
const isElectronic = ({ code }: Channel) => code === 'ELEC_PAY' || code === 'ELEC_BIG_PAY'

/** The channels that the company allows for an order. */
export async function channelsOf({ carOrderNo, ownerAccProperty }: OrderRecord) {
  const { compPayConfigs } = await payConfigQuery({ carOrderNo })
  const allowed = channels.filter(({ code }) => compPayConfigs?.includes(code))
  if (ownerAccProperty !== 'CUSTOM_PRIV' || !allowed.some(isElectronic)) return allowed
  const { customModeFlag } = await qryCompConfigInfo({ carOrderNo })
  return customModeFlag === 'N' ? allowed.filter((channel) => !isElectronic(channel)) : allowed
}

type Figures = Pick<OrderRecord, 'selfPayAmt' | 'totalSelfAmt' | 'totalCarAmt' | 'offLineToReceAmt'>

/** What the dealer has still to pay himself. Either total may be the one that counts what has arrived. */
export function selfPaymentDue({ selfPayAmt, totalSelfAmt, totalCarAmt, offLineToReceAmt }: Figures) {
  const arrived = Math.max(amountOf(totalSelfAmt), amountOf(totalCarAmt))
  return Math.max(0, sumOf([selfPayAmt, -arrived, -amountOf(offLineToReceAmt)]))
}
