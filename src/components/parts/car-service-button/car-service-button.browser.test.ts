import { h } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { prepareCustomerService } from '@/platform/customerService'
import { navigateBack, navigateTo } from '@/platform/pages'
import CarServiceButton from './car-service-button.vue'

vi.mock('@/platform/customerService', () => ({ prepareCustomerService: vi.fn() }))

test('each showing of the page prepares the customer service a second later', async () => {
  const start = performance.now()
  const first = new Promise<number>((resolve) =>
    vi.mocked(prepareCustomerService).mockImplementation(async () => resolve(performance.now())),
  )
  await openView(() => h('div', ['车辆录入', h(CarServiceButton, { productDetail: { title: '车辆录入' } })]))
  await expect.element(page.getByText('车辆录入')).toBeVisible()
  await navigateTo('/pages/sign/index')
  await navigateBack()
  expect((await first) - start).toBeGreaterThanOrEqual(1000)
  await expect.poll(() => prepareCustomerService).toHaveBeenCalledTimes(2)
})
