import type { OrderKey } from '@/api/order'
import { navigateBack, redirectTo } from '@/platform/pages'
import type { Address } from '@/routes'

/** Whether a car's own order stands behind a number; others stand for a payment or for a purchase to come. */
export const isCarOrder = (orderNo: string) => orderNo.includes('OD')

/** What the number of an order stands for: "JC" is in that of a group purchase, and that of a batch sale begins with "BS". */
export function kindOfOrder(orderNo: string) {
  if (orderNo.startsWith('BS')) return 'batchSale'
  return orderNo.includes('JC') ? 'groupPurchase' : 'car'
}

/** The page of an order, of whichever kind it is. */
export function pageOfOrder(orderNo: string) {
  const pages = {
    car: { label: '车辆订单', route: '/pages/orderDetail/index', query: { carOrderNo: orderNo } },
    groupPurchase: { label: '集采单', route: '/pages/carGroupBuying/index', query: { carCtrlOrdNo: orderNo } },
    batchSale: {
      label: '批量出售单',
      route: '/pages/carBatchSale/orderOfBatchDetail',
      query: { carBatchSellNo: orderNo },
    },
  } satisfies Record<string, { label: string; route: Address; query: object }>
  return pages[kindOfOrder(orderNo)]
}

/** Shows the order that a form has made, in the place of the form. */
export async function showOrder({ carOrderNo }: OrderKey) {
  // Where it can't be opened, the form must not stay to be sent once more.
  if (!(await redirectTo('/pages/orderDetail/index', { carOrderNo }))) await navigateBack()
}
