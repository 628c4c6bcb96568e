import type { OrderRecord } from '@/api/orderRecord'

interface Rights {
  /** works on the purchase, or on the sale */
  buys: boolean
  sells: boolean
  /** the title may pass to the buyer now */
  mayPass?: boolean
}

/** Which transfers of its title an order shows: to the dealer, and to the buyer. */
export function transfersOf(
  { ordSts, ownerAccProperty }: Pick<OrderRecord, 'ordSts' | 'ownerAccProperty'>,
  { buys, sells, mayPass }: Rights,
) {
  const isAt = (...statuses: string[]) => statuses.includes(ordSts)
  const isOwn = isAt('09', '10', '14') && ownerAccProperty !== 'DELETGATE_SELL'
  return {
    carEndorseSts: isAt('07', '13') ? buys || sells : isOwn && buys,
    carTransSts: isAt('10', '13', '14', '101') && sells && Boolean(mayPass),
  }
}
