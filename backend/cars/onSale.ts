import { shown, type ShownOrder } from './shown'
import type { Order } from './record'

/**
 * Whether a car can be sold. That goes on until its sale is complete: others may still ask for it, and its contract can
 * be signed again.
 */
export const isOnSale = ({ carStatus, inventorySts, purcCancelStatus }: ShownOrder) =>
  ['TO_SALE', 'IN_SALE'].includes(carStatus) && inventorySts !== 'ABOLISH' && !purcCancelStatus

export const canBeSold = (order: Order) => isOnSale(shown(order))
