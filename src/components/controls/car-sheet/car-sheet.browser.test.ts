/*
 * Checks how a sheet fits in with the pages and with hasty taps. Both tests keep its open state in
 * a ref that the sheet itself can change, as closing has to reach the owner.
 */
import { expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'
import { h, nextTick, ref } from 'vue'
import { openApp, openView, tapsAtOnce } from '@tests/app'
import { navigateTo } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import CarSheet from './car-sheet.vue'

test('the way back closes an open sheet first, then leaves the page', async () => {
  const show = ref(true)
  // Takes the place of the demo page's view, and so has to be set before the app goes there.
  setView('pages/uiDemo/uiDemo2', () =>
    h(CarSheet, { show: show.value, 'onUpdate:show': (value) => (show.value = value) }, () => '选项'),
  )
  await openApp('/pages/index/index')
  await navigateTo('/pages/uiDemo/uiDemo2')
  await expect.element(page.getByText('选项')).toBeVisible()
  // `force` skips the check that nothing covers the button, as the open sheet may do.
  await page.getByRole('button', { name: '返回' }).click({ force: true })
  await expect.element(page.getByText('选项')).not.toBeVisible()
  await page.getByRole('button', { name: '返回' }).click()
  await expect.element(page.getByRole('heading', { name: '安行名车' })).toBeVisible()
})

test('the second tap of a double tap chooses nothing in the sheet that the first has opened', async () => {
  tapsAtOnce.disabled = true
  // The switch is shared with other tests, so it is set back even when an assertion below fails.
  onTestFinished(() => void (tapsAtOnce.disabled = false))
  const show = ref(false)
  const option = () => h('button', '作废')
  await openView(() => h(CarSheet, { show: show.value, 'onUpdate:show': (value) => (show.value = value) }, option))
  show.value = true
  // Waits just for Vue to render the open sheet, so the style is read before taps are let through.
  await nextTick()
  const takesTaps = () => getComputedStyle(page.getByText('作废').element()).pointerEvents
  expect(takesTaps()).toBe('none')
  await expect.poll(takesTaps).toBe('auto')
})
