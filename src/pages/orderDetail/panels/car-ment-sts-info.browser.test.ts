/*
 * Checks the button for a stock change on an order of status 07 while the question about its
 * approval is refused, answered late or answered differently than before. `queryFlowProDefId` is
 * answered by the tests, steered by flags or by a promise that is held back. The outcome is read
 * from the page on top and its query, so the pages that are opened can be empty views.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { queryFlowProDefId } from '@/api/workflow'
import { navigateBack, navigateTo } from '@/platform/pages'
import { topPage } from '@/platform/pages/stack'
import { setView } from '@/platform/pages/views'

test('a stock change under approval opens its review, which is asked for until it is known, and then the next one', async () => {
  setView('pages/carMent/footer/inventStsReview', () => null)
  setView('pages/carMent/footer/inventSts', () => null)
  let isEnd = false
  let isDown = true
  const change = { procInsId: 'PI1', ordTaskId: 'OT1' }
  answerInstead(queryFlowProDefId, ({ ordTaskType }) => {
    // Other kinds of task get an empty answer, so that only the stock change is refused or
    // delayed.
    if (ordTaskType !== '130') return null
    return isDown ? refuse('系统繁忙') : { isEnd, ...change }
  })
  const { carId, carOrderNo } = orders.find(({ ordSts }) => ordSts === '07')!
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  const opened = () => expect.poll(() => topPage.value!.query)

  await expect.element(page.getByText('系统繁忙')).toBeVisible()
  isDown = false
  await page.getByRole('button', { name: /入库申请/ }).click()
  await opened().toMatchObject(change)
  // The approval ends while its page is open. Back on the order the question has to be asked anew,
  // and the button then leads to a new application instead of the review.
  isEnd = true
  await navigateBack()
  await page.getByRole('button', { name: /入库申请.*待提交/ }).click()
  await opened().toEqual({ carId, carOrderNo, ordSts: '07' })
})

test('whoever goes back while that is asked stays where he is', async () => {
  setView('pages/carMent/footer/inventSts', () => null)
  let answer: (() => void) | undefined
  let isDown = true
  answerInstead(queryFlowProDefId, async ({ ordTaskType }) => {
    if (ordTaskType !== '130') return null
    if (isDown) refuse('系统繁忙')
    // Holds the answer until the test calls `answer`. That this function exists also tells the
    // test that the question has gone out.
    await new Promise<void>((resolve) => (answer = resolve))
    return { isEnd: true }
  })
  const { carOrderNo } = orders.find(({ ordSts }) => ordSts === '07')!
  await openApp('/pages/index/index')
  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  await expect.element(page.getByText('系统繁忙')).toBeVisible()
  isDown = false
  await page.getByRole('button', { name: /入库申请/ }).click()
  await expect.poll(() => answer).toBeDefined()
  // The order is left while its question is open; the answer is let go only afterwards.
  await navigateBack()
  answer!()
  await callsDone()
  // Gives a late navigation time to happen, as a look right after the answer could pass too early.
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(topPage.value!.route.route).toBe('pages/index/index')
})
