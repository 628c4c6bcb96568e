import { h } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { prepareCustomerService } from '@/platform/customerService'
import { navigateBack, navigateTo } from '@/platform/pages'
import CarServiceButton from './car-service-button.vue'

vi.mock('@/platform/customerService', () => ({ prepareCustomerService: vi.fn() }))

test('each showing of the page prepares the customer service a second later', async () => {
  await openView(() => h('div', ['车辆录入', h(CarServiceButton, { productDetail: { title: '车辆录入' } })]))
  await expect.element(page.getByText('车辆录入')).toBeVisible()
  await navigateTo('/pages/sign/index')
  await navigateBack()
  expect(prepareCustomerService).not.toHaveBeenCalled()
  await vi.waitFor(() => expect(prepareCustomerService).toHaveBeenCalledTimes(2), 2000)
})
