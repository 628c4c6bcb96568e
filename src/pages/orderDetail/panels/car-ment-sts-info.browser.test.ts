import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { answerInstead, openApp } from '@tests/app'
import { queryFlowProDefId } from '@/api/workflow'
import { navigateBack } from '@/platform/pages'
import { topPage } from '@/platform/pages/stack'
import { setView } from '@/platform/pages/views'

test('a stock change under approval opens its review, and the next one once that has ended', async () => {
  setView('pages/carMent/footer/inventStsReview', () => null)
  setView('pages/carMent/footer/inventSts', () => null)
  let isEnd = false
  const change = { procInsId: 'PI1', ordTaskId: 'OT1' }
  answerInstead(queryFlowProDefId, ({ ordTaskType }) => (ordTaskType === '130' ? { isEnd, ...change } : null))
  const { carId, carOrderNo } = orders.find(({ ordSts }) => ordSts === '07')!
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  const opened = () => expect.poll(() => topPage.value!.query)

  await page.getByRole('button', { name: /入库申请.*审核中/ }).click()
  await opened().toMatchObject(change)
  isEnd = true
  await navigateBack()
  await page.getByRole('button', { name: /入库申请.*待提交/ }).click()
  await opened().toEqual({ carId, carOrderNo, ordSts: '07' })
})
