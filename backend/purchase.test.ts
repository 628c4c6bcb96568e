import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { purchaseCancel } from '@/api/purchase'
import { offSell } from '@/api/sale'
import { orders } from './cars/store'
import { freshRecords } from './core/records'
import { runningFlow } from './core/workflow'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

const orderAt = (status: string) => orders.find(({ ordSts, compId }) => ordSts === status && compId === 'C1001')!

test.each([
  ['70', '041', 'S', '061'],
  ['70', '041', 'BACK', '042'],
  ['80', '091', 'S', '10'],
  ['80', '091', 'F', '092'],
] as const)('approval %s moves the order that waits at %s: %s leads to %s', (type, waits, result, next) => {
  const order = orderAt(waits)
  decideAll(type, order.carOrderNo, result)
  expect(order.ordSts).toBe(next)
})

test.each([
  ['purchase', purchaseCancel, '390', { early: '061', late: '09', after: '16' }],
  ['sale', offSell, '400', { early: '091', late: '10', after: '09' }],
] as const)('an early cancellation of the %s holds at once, a late one when approved', async (_, cancel, type, at) => {
  const [early, late] = [orderAt(at.early), orderAt(at.late)]
  const cancelReason = '客户改变主意'
  expect(await cancel({ carOrderNo: early.carOrderNo, cancelReason })).toBeNull()
  expect(early).toMatchObject({ ordSts: at.after, cancelReason, cancelOperatorName: '陈立' })
  expect(runningFlow('80', { carOrderNo: early.carOrderNo })).toBeUndefined()

  const { carOrderNo } = late
  expect(await cancel({ carOrderNo, cancelReason })).toContain('等待审核')
  await expect(cancel({ carOrderNo, cancelReason })).rejects.toThrow('订单正在取消审核中')
  decideAll(type, carOrderNo, 'F')
  expect(late.ordSts).toBe(at.late)
  await cancel({ carOrderNo, cancelReason })
  decideAll(type, carOrderNo, 'S')
  expect(late.ordSts).toBe(at.after)
})

test("another company's order can't be touched", async () => {
  const { carOrderNo } = orders.find(({ compId }) => compId === 'C1002')!
  await expect(purchaseCancel({ carOrderNo })).rejects.toThrow('订单不存在')
})
