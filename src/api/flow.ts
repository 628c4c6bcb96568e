import type { Amount } from './amount'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'

/** Has dealer and seller sign the consignment again for another settlement amount. */
export const applyAgainFlow = endpoint<OrderKey & { delegateSettleAmt: Amount }>(
  'POST /kvrs/car/buyCarContract/applyAgainFlow',
)
export const carHandConf = endpoint<object>('POST /kvrs/car/carHandConf/applyFlow')
