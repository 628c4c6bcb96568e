/*
 * Checks in which order the sheets at the foot of the screen tell their owner of a choice and of
 * closing. Both kinds of sheet are mounted by the same helper, which records their events in one
 * array, so that the order between select and update can be compared.
 */
import { h, ref, type Component } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import CarBottomPopup from '../car-bottom-popup/car-bottom-popup.vue'
import CarBottomButton from './car-bottom-button.vue'

const bottomOptions = [
  { name: '拍照', value: 'camera', icon: 'camera', discount: '现在拍摄' },
  { name: '相册', value: 'album' },
]

/** A sheet whose owner opens and clears it. */
async function open(sheet: Component) {
  // The sheet doesn't own this state: it closes only because the update handler below writes it
  // back.
  const show = ref(true)
  const events: unknown[] = []
  await openView(() =>
    h(sheet, {
      show: show.value,
      bottomOptions,
      onSelect: ({ value }: { value: string }) => events.push(value),
      // The assignment yields the new value, so one expression both closes the sheet and records
      // false.
      onUpdate: (shown: boolean) => events.push((show.value = shown)),
    }),
  )
  return events
}

test.each([
  ['button', CarBottomButton],
  ['popup', CarBottomPopup],
])('%s: a choice is told before the sheet closes', async (_, sheet) => {
  const events = await open(sheet)
  await page.getByRole('button', { name: '拍照' }).click()
  await expect.element(page.getByText('相册')).not.toBeVisible()
  // The choice has to come first, so that an owner who clears its state on closing still receives
  // it.
  expect(events).toEqual(['camera', false])
})

test('cancelling tells only that the sheet closes', async () => {
  const events = await open(CarBottomButton)
  await page.getByRole('button', { name: '取消' }).click()
  await expect.element(page.getByText('相册')).not.toBeVisible()
  // A cancelled sheet must not report a value, not even an undefined one.
  expect(events).toEqual([false])
})
