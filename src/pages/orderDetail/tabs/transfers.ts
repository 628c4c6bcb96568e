import type { OrderRecord } from '@/api/orderRecord'
import { at, isAt } from '@/dict/orderStatus'
import { isCancelling } from '../order/facts'

interface Rights {
  /** works on the purchase, or on the sale */
  buys: boolean
  sells: boolean
  /** the title may pass to the buyer now */
  mayPass?: boolean
}

/** The order waits for a transfer to be submitted or approved. */
const waitsForBuying = [at.buyTitleToSubmit, at.buyTitleInApproval, at.buyTitleReturned]
const waitsForSale = [at.saleTitleToSubmit, at.saleTitleInApproval, at.saleTitleReturned]

type Order = Pick<OrderRecord, 'ordSts' | 'ownerAccProperty' | 'purcCancelStatus' | 'sellCancelStatus'>

/** Which transfers of its title an order shows: to the dealer, and to the buyer. None while it may be cancelled. */
export function transfersOf(order: Order, { buys, sells, mayPass }: Rights) {
  if (isCancelling(order)) return { carEndorseSts: false, carTransSts: false }
  const isOwn = isAt(order, at.toSell, at.selling, at.done) && order.ownerAccProperty !== 'DELETGATE_SELL'
  return {
    carEndorseSts: isAt(order, at.paying, ...waitsForBuying, at.settling) ? buys || sells : isOwn && buys,
    carTransSts:
      isAt(order, at.selling, ...waitsForSale, at.settling, at.done, at.consignmentSettling) &&
      sells &&
      Boolean(mayPass),
  }
}
