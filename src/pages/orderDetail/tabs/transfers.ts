import type { OrderRecord } from '@/api/orderRecord'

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
  const { ordSts, ownerAccProperty, purcCancelStatus, sellCancelStatus } = order
  const isCancelling = [purcCancelStatus, sellCancelStatus].includes('P')
  const isAt = (...statuses: string[]) => !isCancelling && statuses.includes(ordSts)
  const isOwn = isAt('09', '10', '14') && ownerAccProperty !== 'DELETGATE_SELL'
  return {
    carEndorseSts: isAt('07', '13') ? buys || sells : isOwn && buys,
    carTransSts: isAt('10', '13', '14', '101') && sells && Boolean(mayPass),
  }
}
