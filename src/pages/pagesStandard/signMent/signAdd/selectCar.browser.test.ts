/*
 * Runs the car search against a bare view that offers a form, and checks what a chosen card writes
 * into that form.
 */
import { reactive } from 'vue'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { openView } from '@tests/app'
import { opens } from '@tests/form'
import { navigateTo, offer } from '@/platform/pages'

test('a car that is found goes to the form below', async () => {
  const formData = reactive({ carBrand: '', carOrderNo: '', contractAmt: '5000' })
  await openView({ setup: () => (offer({ formData }), () => undefined) }, { as: 'standard' })
  await navigateTo('/pages/pagesStandard/signMent/signAdd/selectCar')
  await expect.element(page.getByText('在该页面可选择未签约的车辆')).toBeVisible()
  await page.getByRole('searchbox').fill('迈腾')
  await userEvent.keyboard('{Enter}')
  const cards = page.getByRole('article')
  await expect.poll(() => cards.elements().length).toBe(1)
  // The order number is read off the card, so the test doesn't depend on which sample car matches.
  const [carOrderNo] = cards.element().textContent!.match(/OD\d+/)!
  await cards.click()
  await opens('pages/uiDemo/uiDemo')
  // The amount was there before and has to survive the choice.
  expect(formData).toEqual({ carBrand: expect.stringContaining('迈腾'), carOrderNo, contractAmt: '5000' })
})
