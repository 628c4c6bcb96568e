/*
 * Picks a car for three kinds of forms, from opening the picker to the answer the form receives.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { openView } from '@tests/app'
import { opens } from '@tests/form'
import { ask } from '@/platform/pages'

test.each([
  ['signMent/signAdd', '未签约', { toSign: 'true' }],
  ['collMent/collAdd', '未收款完成', undefined],
  ['payMent/payAdd', '未付款完成', undefined],
] as const)('a car is found from %s', async (folder, offered, query) => {
  await openView(() => '表单', { as: 'standard' })
  const route = `pages/pagesStandard/${folder}/selectCar` as const
  // Not awaited yet: the answer comes only after the tap on a card, so awaiting it here would
  // block the test.
  const chosen = ask(`/${route}`, query)
  await opens(route)
  await expect.element(page.getByText(`在该页面可选择${offered}`)).toBeVisible()
  await page.getByRole('searchbox').fill('迈腾')
  await userEvent.keyboard('{Enter}')
  const cards = page.getByRole('article')
  await expect.poll(() => cards.elements().length).toBe(1)
  // Read before the tap, to compare the answer with the card the user saw.
  const [carOrderNo] = cards.element().textContent!.match(/OD\d+/)!
  await cards.click()
  expect(await chosen).toMatchObject({ carBrand: expect.stringContaining('迈腾'), carOrderNo })
})
