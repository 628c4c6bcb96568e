import { at } from '@/dict/orderStatus'
import { orders } from '../cars/store'
import { runningFlow } from '../core/workflow'
import { refuse } from '../core/answer'
import { type Collection, type PreSale, preSales } from './store'

/** The kind of approval that a cancellation needs. */
export const cancellation = '410'

/** The order whose car is kept for the buyer. */
const keptCar = ({ carBookOrdNo }: PreSale) => orders.find((order) => order.carBookOrdNo === carBookOrdNo)

export const isCancelling = ({ carBookOrdNo }: Pick<PreSale, 'carBookOrdNo'>) =>
  Boolean(runningFlow(cancellation, { carBookOrdNo }))

/** How far a pre-sale has come, with the sale of its car. */
export function statusOf(preSale: PreSale) {
  if (preSale.status !== 'BOOKED') return preSale.status
  if (isCancelling(preSale)) return 'CANCEL_AUDIT'
  const car = keptCar(preSale)
  if (!car?.sale) return 'BOOKED'
  return car.ordSts === at.done ? 'COMPLETED' : 'SELLING'
}

/** The pre-sale that goes on for this one, once its car was changed. */
export function latest(preSale: PreSale): PreSale {
  const successor = preSales.get(preSale.newCarBookOrdNo ?? '')
  return successor ? latest(successor) : preSale
}

/** Refuses what can be done to a pre-sale only while it waits for its sale. */
export const checkBooked = (preSale: PreSale) => {
  if (statusOf(preSale) !== 'BOOKED') refuse('预售单当前状态不支持该操作')
}

/** How a collection stands. A sale that was returned to its seller deducts nothing. */
export function collectionStatus(preSale: PreSale, { ordNo, status }: Collection) {
  const car = keptCar(preSale)
  if (car?.ordSts === at.saleReturned || !car?.sale?.toDeductRecOrdList?.includes(ordNo)) return status
  return car.ordSts === at.done ? 'DEDUCTED' : 'DEDUCTEDING'
}

/** Whether a sale may deduct it from the price: all of it is there and nobody has used it yet. */
export const isDeductible = (preSale: PreSale, money: Collection) =>
  collectionStatus(preSale, money) === 'REC_DONE' && money.recTyp !== 'SERVICE'
