/*
 * Asks twice through the same dialog and checks that its checkbox stays ticked from one question
 * to the next. showModal returns a promise, which resolves with a flag for each of the three
 * buttons once one is clicked.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { defineComponent, h, ref } from 'vue'
import { openView } from '@tests/app'
import CarModals from './car-modals.vue'

test('the box of a three-button dialog keeps its state between questions', async () => {
  const modals = ref<InstanceType<typeof CarModals>>()
  const isRead = vi.fn()
  await openView(defineComponent(() => () => h(CarModals, { ref: modals, isShowRead: true, onIsRead: isRead })))
  const ask = () => modals.value!.showModal({ title: '离开车辆出售', confirmText: '保存草稿', leaveText: '离开' })
  const first = ask()
  await page.getByRole('checkbox').click()
  await page.getByRole('button', { name: '离开', exact: true }).click()
  expect(await first).toMatchObject({ leave: true, confirm: false, cancel: false })
  // This question is left open, so its promise is not awaited. Reopening must not report the tick
  // again: the two calls of isRead come from the two clicks on the box.
  void ask()
  await expect.element(page.getByRole('checkbox')).toBeChecked()
  await page.getByRole('checkbox').click()
  expect(isRead.mock.calls).toEqual([[true], [false]])
})
