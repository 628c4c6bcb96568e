/*
 * Follows a car from stock to a sale approved: the order goes from state 09 to 091 when the sale
 * is sent, and to 10 when it is approved.
 */
import { expect, test } from 'vitest'
import { orders } from '@backend/cars/store'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { sellCar } from '@tests/steps/sale'
import { approvals } from '@/dict/approval'

test('a car in stock is sold with its contract on paper', async () => {
  const { carOrderNo } = orders.find(({ ordSts, compId }) => ordSts === '09' && compId === 'C1001')!
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  // The store's own object, so later checks see its new state.
  const order = orders.get(carOrderNo)!
  await sellCar('98000')
  expect(order).toMatchObject({ ordSts: '091', sale: { carBuyerName: '顾晓雯', buyerPrice: 98_000 } })
  decideAll(approvals.sale, carOrderNo, 'S')
  expect(order.ordSts).toBe('10')
})
