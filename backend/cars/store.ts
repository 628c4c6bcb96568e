import { refuse } from '../core/answer'
import { Records } from '../core/records'
import type { Caller } from '../core/sessions'
import type { Flow } from '../core/workflow'
import type { Order } from './record'
import { sampleOrders } from './samples'

/**
 * Every car that is bought and sold, as one record. All lists, the stock and the order page follow from it.
 *
 * To answer more of the app, write a file beside `backend/index.ts` that is named like the file of `src/api` that it
 * answers; it is loaded by itself. There
 * - fetch an order with `orderOf`,
 * - keep what it lacks in `Order` (record.ts), under the names by which the app reads it,
 * - let `move` (moves.ts) change its status, and `goOn` once something is signed or paid,
 * - tell with `flowType` (core/workflow.ts) what an approval does.
 */
export const orders = new Records<Order>('carOrderNo', sampleOrders)

/** An order of the caller's company. */
export function orderOf(carOrderNo: string, { company }: Pick<Caller, 'company'>) {
  const order = orders.get(carOrderNo)
  return order?.compId === company.id ? order : refuse('订单不存在')
}

/** A car of the caller's company by its own number, or by that of its order. */
export function carInStock(
  { carId, carOrderNo }: { carId?: string; carOrderNo?: string },
  { company }: Pick<Caller, 'company'>,
) {
  const isIt = (car: Order) => (carId ? car.carId === carId : car.carOrderNo === carOrderNo)
  return orders.find((car) => car.compId === company.id && isIt(car)) ?? refuse('车辆不存在')
}

export const orderOfFlow = ({ record }: Flow) => orders.get(record.carOrderNo ?? '') ?? refuse('订单不存在')
