/*
 * Records the statuses each request of the order page asks for: one request on opening, with 09,
 * and one after the change of tab, with 092.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp } from '@tests/app'
import { loanApplyList } from '@/api/carOrder'

test('a tab asks once, for the orders of its own status', async () => {
  const asked: unknown[] = []
  answerInstead(loanApplyList, ({ ordStsList }) => {
    asked.push(ordStsList)
    return { content: [], totalElements: 0 }
  })
  await openApp('/pages/indent/orderQuery/orderQuery')
  await page.getByRole('tab', { name: '审核回退' }).click()
  await expect.poll(() => asked).toEqual([['09'], ['092']])
})
