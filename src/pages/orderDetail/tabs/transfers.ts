import type { OrderRecord } from '@/api/orderRecord'
import { isAt, isCancelling } from '../order/facts'

interface Rights {
  /** works on the purchase, or on the sale */
  buys: boolean
  sells: boolean
  /** the title may pass to the buyer now */
  mayPass?: boolean
}

type Order = Pick<OrderRecord, 'ordSts' | 'ownerAccProperty' | 'purcCancelStatus' | 'sellCancelStatus'>

/** Which transfers of its title an order shows: to the dealer, and to the buyer. None while it may be cancelled. */
export function transfersOf(order: Order, { buys, sells, mayPass }: Rights) {
  if (isCancelling(order)) return { carEndorseSts: false, carTransSts: false }
  const isOwn = isAt(order, '09', '10', '14') && order.ownerAccProperty !== 'DELETGATE_SELL'
  return {
    carEndorseSts: isAt(order, '07', '13') ? buys || sells : isOwn && buys,
    carTransSts: isAt(order, '10', '13', '14', '101') && sells && Boolean(mayPass),
  }
}
