import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp } from '@tests/app'
import { loanApplyList } from '@/api/carOrder'
import { sendAnswer } from '@/platform/pages'

test('a tab sets the status alone and keeps what else the list is filtered by', async () => {
  const asked: unknown[] = []
  answerInstead(loanApplyList, ({ ordStsList, carBuyerName }) => {
    asked.push([ordStsList, carBuyerName])
    return { content: [], totalElements: 0 }
  })
  await openApp('/pages/indent/orderQuery/orderQuery')
  sendAnswer('queryParams', { ordStsList: ['14'], carBuyerName: '李' })
  await expect.poll(() => asked.length).toBe(2)
  await page.getByRole('tab', { name: '审核回退' }).click()
  await expect
    .poll(() => asked)
    .toEqual([
      [['09'], ''],
      [['14'], '李'],
      [['092'], '李'],
    ])
})
