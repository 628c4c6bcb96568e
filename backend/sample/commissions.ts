/*
 * Adds commission payment orders for up to four private-mode cars of company C1001, each order
 * made inside an hoursAgo callback.
 */
import { orders } from '../cars/store'
import { hoursAgo, now } from '../core/time'
import { paymentOrders } from '../payments/paymentOrders'

/** Brokers get their commission for the cars that they have brought. */
export function payBrokers() {
  const brokered = orders.filter((order) => order.compId === 'C1001' && order.ownerAccProperty === 'PRIVATE')
  // A fourth car (place 3) gets its order 108 hours back, for 1850, and that one is cancelled.
  brokered.slice(0, 4).forEach(({ compId, carOrderNo }, place) =>
    hoursAgo(30 + place * 26, () =>
      paymentOrders.add({
        ordNo: `FYJ${carOrderNo.slice(-4)}`,
        compId,
        jrnType: '01',
        bizScene: '01',
        carOrderNo,
        orderTime: now(),
        totalPayAmount: 800 + place * 350,
        isCancelled: place === 3,
        children: [],
      }),
    ),
  )
}
