/*
 * Checks that a refund is listed with its payment although a later page of the list brings it.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp } from '@tests/app'
import { payRecords } from '@/api/electronicAccount'

const paid = { bizOrderType: '01', amt: '1280.5', tranSts: 'S', finishTime: '2026-11-02 10:00:00' }

test('a refund shows under the order whose payment stands further up', async () => {
  // Page 1 holds SK0 to SK14 and each later page only the refund, so the refund for SK3 arrives
  // apart from its payment.
  const records = Array.from({ length: 15 }, (_, place) => ({ ...paid, bizOrderNo: `SK${place}` }))
  const refund = { ...paid, bizOrderType: '02', bizOrderNo: 'SK3' }
  answerInstead(payRecords, ({ pageNum }) => ({ content: pageNum === 1 ? records : [refund] }))
  await openApp('/pages/pagesStandard/accountOpen/posRecord', { as: 'standard' })
  await expect.element(page.getByText('收款 +1,280.50').first()).toBeVisible()
  document.querySelector('.car-list footer')!.scrollIntoView()
  await expect.element(page.getByText('退款 -1,280.50')).toBeVisible()
})
