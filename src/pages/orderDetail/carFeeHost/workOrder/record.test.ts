/*
 * Checks which forms the lines keep when another record takes the place of the page's.
 */
import { expect, test } from 'vitest'
import type { ReconditioningOrder } from '@/api/recondition'
import { newWorkOrder, putWorkOrder, storedWorkOrder } from './record'

test('stored lines are numbered by their places, and one that has become another gets a new form', () => {
  const work = newWorkOrder({ carUserId: 'U1', name: '陈立' })
  const take = (...amounts: number[]) => {
    const lines = amounts.map((itemAmt) => ({ itemId: 'Z1', itemAmt }))
    putWorkOrder(work, storedWorkOrder({ extMaintainDetailVos: lines } as ReconditioningOrder))
    return work.extMaintainDetailVos.map(({ formId }) => formId)
  }
  expect(take(100, 800, 1200)).toEqual([0, 1, 2])
  // 800 and 1200 keep their forms 1 and 2, although the stored record numbers them 0 and 1.
  expect(take(800, 1200)).toEqual([1, 2])
  const [same, changed] = take(800, 900)
  expect(same).toBe(1)
  // 900 arrives with number 1, which is taken.
  expect([1, 2]).not.toContain(changed)
})
