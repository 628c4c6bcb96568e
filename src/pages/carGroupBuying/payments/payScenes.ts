import type { PayScene } from '@/api/groupPurchase'

/** What each payment order of a group purchase is for, and where it is told what is still owed: of one car, and of all. */
export const payScenes = {
  '02': { title: '集采付款信息', money: '购车款', ofCar: 'toPayPrice', ofAll: 'toPaySumPrice' },
  BPSP: { title: '服务费付款信息', money: '服务费', ofCar: 'serviceToPayPrice', ofAll: 'toPayServiceSumPrice' },
} as const satisfies Record<PayScene, object>
