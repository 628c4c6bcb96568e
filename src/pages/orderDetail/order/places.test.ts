/*
 * Checks the order in which an order's panels stand, for several states and sums of money. Each
 * case gives the status, the order's fields, the seller's payment and the expected names from top
 * to bottom.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, test } from 'vitest'
import { at, type OrderStatus } from '@/dict/orderStatus'
import { useUserStore } from '@/store/user'
import { places, placesOf } from './places'
import type { ShownOrder } from './useOrder'

/**
 * 40 of 100 has been paid, so the payment is open; cases that set `receivedAmt` to 100 have it
 * paid.
 */
const owed = { ordNo: 'FK1', payAmount: 100, receivedAmt: 40 }
const approved = { purcProcInsId: 'P1', sellProcInsId: 'P2' }

test.each<[OrderStatus, Partial<ShownOrder>, typeof owed, string]>([
  [at.purchaseInApproval, approved, owed, 'purchaseApproval payment'],
  [at.paying, approved, owed, 'payment stock purchaseApproval'],
  [at.selling, { ...approved, collectedAmt: 5 }, owed, 'saleMoney payment stock saleApproval purchaseApproval'],
  [at.selling, approved, { ...owed, receivedAmt: 100 }, 'stock saleApproval purchaseApproval payment saleMoney'],
  [at.selling, { offLineToReceAmt: 5 }, { ...owed, receivedAmt: 100 }, 'stock saleMoney payment'],
  [at.done, { inventorySts: 'OUTBOUND' }, owed, 'payment completion stock saleMoney'],
])('at %s, with %o and %o, the page begins with what is to be done', (ordSts, order, dealerPayData, shown) => {
  setActivePinia(createPinia())
  // With all rights given, only the order and its records decide.
  useUserStore().permissions = ['*:*:*']
  const config = { compPayFlg: true, purcPersonFlg: true, sellPersonFlg: true }
  const panels = Object.entries(placesOf({ ...order, ordSts } as ShownOrder, config, { dealerPayData }))
  // Goes through the places from top to bottom; within one, panels follow the keys of `placesOf`.
  const inOrder = places.flatMap((place) => panels.flatMap(([name, its]) => (its === place ? name : [])))
  expect(inOrder.join(' ')).toBe(shown)
})
