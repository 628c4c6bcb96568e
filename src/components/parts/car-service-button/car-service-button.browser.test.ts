/*
 * Measures when the service button asks whether a plugin is available, which stands for preparing
 * the customer service. Opening the page and coming back to it are two showings, so two questions
 * must come at least a second after the start.
 */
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
  // push returns the new length, which is never below 0: the time is noted and the plugin is
  // reported as unavailable in one expression.
  vi.spyOn(Capacitor, 'isPluginAvailable').mockImplementation(() => prepared.push(performance.now() - start) < 0)
  await openView(() => h('div', ['车辆录入', h(CarServiceButton, { productDetail: { title: '车辆录入' } })]))
  await expect.element(page.getByText('车辆录入')).toBeVisible()
  await navigateTo('/pages/sign/index')
  await navigateBack()
  // Sooner come only those of pages that were open before.
  await expect.poll(() => prepared.filter((time) => time >= 1000)).toHaveLength(2)
})
