import type { Address } from '@/routes'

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
