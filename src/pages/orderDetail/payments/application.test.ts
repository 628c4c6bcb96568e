/*
 * Checks how much can still be applied for at several order states, with amounts given as numbers,
 * strings, empty or null.
 */
import type { Amount } from '@/api/amount'
import { expect, test } from 'vitest'
import type { OrderStatus } from '@/dict/orderStatus'
import { leftToApply } from './application'

// First case: 100 less 60 paid and 10 under way leaves 30. Infinity stands for no limit.
test.each<[ordSts: OrderStatus, payAmount: Amount | undefined, receivedAmt: Amount | undefined, left: number]>([
  ['07', 100, '60.00', 30],
  ['07', '10.30', 0.1, 0.2],
  ['101', 50, '', 40],
  ['101', 0, null, 0],
  ['10', 100, 60, 30],
  ['07', undefined, 60, Infinity],
  ['061', 100, 60, Infinity],
])('at %s, with %s owed and %s paid, %s is left beside 10 under way', (ordSts, payAmount, receivedAmt, left) => {
  expect(leftToApply({ ordSts, payAmount }, { receivedAmt, applyAmt: '6.00', amtInPayment: 4 })).toBe(left)
})

test('an order that comes with 0 owes what its payments tell', () => {
  // Number('0.00') is 0, so the 85,000 of the payments count instead.
  expect(leftToApply({ ordSts: '07', payAmount: '0.00' }, { payAmount: 85_000, receivedAmt: 20_000 })).toBe(65_000)
})
