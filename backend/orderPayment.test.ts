import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { payDetails } from '@/api/orderPayment'
import { orders } from './cars/store'
import { freshRecords } from './core/records'
import { runningFlow } from './core/workflow'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

test.each([
  ['S', '09', { applyAmt: 0, refuseAmt: 0, payFlg: 'N' }],
  ['F', '07', { applyAmt: 0, receivedAmt: 60_000, payFlg: 'Y' }],
] as const)('the seller gets what has been approved: %s leads to %s', async (result, status, figures) => {
  const order = orders.find(({ carOrderNo }) => Boolean(runningFlow('100', { carOrderNo })))!
  const { carOrderNo, purcPrice } = order
  const before = await payDetails({ carOrderNo })
  expect(before).toMatchObject({ applyAmt: purcPrice - 60_000, receivedAmt: 60_000, ordSts: 'AUDIT_P' })
  decideAll('100', carOrderNo, result)
  const after = await payDetails({ carOrderNo })
  expect(after).toMatchObject({ payAmount: purcPrice, ...figures })
  expect(Number(after.receivedAmt) + Number(after.refuseAmt)).toBe(purcPrice)
  expect(order.ordSts).toBe(status)
})
