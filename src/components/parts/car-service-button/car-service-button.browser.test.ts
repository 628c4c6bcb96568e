import { Capacitor } from '@capacitor/core'
import { h } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { navigateBack, navigateTo } from '@/platform/pages'
import CarServiceButton from './car-service-button.vue'

test('each showing of the page prepares the customer service a second later', async () => {
  const start = performance.now()
  const prepared: number[] = []
  vi.spyOn(Capacitor, 'isPluginAvailable').mockImplementation(() => prepared.push(performance.now()) < 0)
  await openView(() => h('div', ['车辆录入', h(CarServiceButton, { productDetail: { title: '车辆录入' } })]))
  await expect.element(page.getByText('车辆录入')).toBeVisible()
  await navigateTo('/pages/sign/index')
  await navigateBack()
  await expect.poll(() => prepared).toHaveLength(2)
  expect(prepared[0]! - start).toBeGreaterThanOrEqual(1000)
})
