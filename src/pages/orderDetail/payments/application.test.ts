import type { Amount } from '@/api/amount'
import { expect, test } from 'vitest'
import type { OrderStatus } from '@/dict/orderStatus'
import { amountLeft } from './application'

test.each<[ordSts: OrderStatus, payAmount: Amount | undefined, receivedAmt: Amount | undefined, left: number]>([
  ['07', 100, '60.00', 40],
  ['07', '0.30', 0.1, 0.2],
  ['101', 50, '', 50],
  ['101', 0, null, 0],
  ['07', undefined, 60, Infinity],
  ['06', 100, 60, Infinity],
])('at %s, with %s owed and %s paid, %s is left', (ordSts, payAmount, receivedAmt, left) => {
  expect(amountLeft({ ordSts, payAmount }, { receivedAmt })).toBe(left)
})
