import { shown, type ShownOrder } from './shown'
import type { Order } from './record'

/** Whether a car can be offered to buyers, which may begin before its seller is paid. */
export const canBeOffered = ({ carStatus, inventorySts, purcCancelStatus }: ShownOrder) =>
  !['SOLD', 'ABANDON'].includes(carStatus) && inventorySts !== 'ABOLISH' && !purcCancelStatus

/**
 * Whether a car can be sold. That goes on until its sale is complete: others may still ask for it, and its contract can
 * be signed again.
 */
export const isOnSale = (car: ShownOrder) => ['TO_SALE', 'IN_SALE'].includes(car.carStatus) && canBeOffered(car)

export const canBeSold = (order: Order) => isOnSale(shown(order))
