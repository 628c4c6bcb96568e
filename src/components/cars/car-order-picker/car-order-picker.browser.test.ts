import { reactive } from 'vue'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { openView } from '@tests/app'
import { opens } from '@tests/form'
import { offer, openAddress } from '@/platform/pages'

test.each([
  ['signMent/signAdd', '未签约'],
  ['collMent/collAdd', '未收款完成'],
  ['payMent/payAdd', '未付款完成'],
])('a car that is found from %s goes to the form below', async (folder, offered) => {
  const formData = reactive({ carBrand: '', carOrderNo: '', contractAmt: '5000' })
  await openView({ setup: () => (offer({ formData }), () => undefined) }, { as: 'standard' })
  await openAddress(`/pages/pagesStandard/${folder}/selectCar`)
  await expect.element(page.getByText(`在该页面可选择${offered}`)).toBeVisible()
  await page.getByRole('searchbox').fill('迈腾')
  await userEvent.keyboard('{Enter}')
  const cards = page.getByRole('article')
  await expect.poll(() => cards.elements().length).toBe(1)
  const [carOrderNo] = cards.element().textContent!.match(/OD\d+/)!
  await cards.click()
  await opens('pages/uiDemo/uiDemo')
  expect(formData).toEqual({ carBrand: expect.stringContaining('迈腾'), carOrderNo, contractAmt: '5000' })
})
