/*
 * Buys a car through the app's pages, then lets its approval pass, following one order from state
 * '041' to '07' until its seller can be listed as payee under that order's number.
 */
import { expect, test } from 'vitest'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { buyCar } from '@tests/steps/purchase'
import { receListPayee } from '@/api/payee'
import { approvals } from '@/dict/approval'

test('a car is bought with its contract on paper', async () => {
  await openApp('/pages/index/index')
  const order = await buyCar()
  expect(order).toMatchObject({ ordSts: '041', purcPrice: 158_000, carSellerName: '顾晓雯', carNo: '沪A6K518' })
  decideAll(approvals.purchase, order.carOrderNo, 'S')
  expect(order.ordSts).toBe('07')
  expect((await receListPayee({ orderNo: order.carOrderNo })).content).toMatchObject([{ name: '顾晓雯' }])
})
