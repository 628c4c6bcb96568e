import { payConfigQuery, qryCompConfigInfo } from '@/api/payChannel'
import type { OrderRecord } from '@/api/orderRecord'
import { type Channel, paymentChannels } from '@/components/channels/paymentChannels'
import { amountOf, sumOf } from '@/utils/format'

const isElectronic = ({ code }: Channel) => code === 'ELEC_PAY' || code === 'ELEC_BIG_PAY'

/** The channels that the company allows for an order. */
export async function channelsOf({ carOrderNo, ownerAccProperty }: OrderRecord) {
  const { compPayConfigs } = await payConfigQuery({ carOrderNo })
  const allowed = paymentChannels.filter(({ code }) => compPayConfigs?.includes(code))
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
