/*
 * Checks which options the wheel offers under each constraint, and what is confirmed when nobody
 * turns it. Numbers and their text count as equal here: '3' allows the option 3, and -1 excludes
 * the option '-1'.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import type { OptionItem } from '@/dict/types'
import { openView } from '@tests/app'
import CarPickerForm from './car-picker-form.vue'

const modes: OptionItem[] = [
  { label: '不限', value: '-1' },
  { label: '经销', value: 1 },
  { label: '经纪', value: 2 },
  { label: '寄售', value: 3 },
]
const wheel = () => [...document.querySelectorAll('.van-picker-column__item')].map((item) => item.textContent)

// The default is 2. The first case doesn't allow it, so the first label left, 经销, is confirmed.
// The second case keeps it. An empty range still confirms, with a blank label and value.
test.each([
  ['allowed values, in the order of the options', { maySelect: ['3', '1'] }, ['经销', '寄售'], modes[1]],
  ['neighbours that are both excluded', { mayNotSelect: [-1, 1] }, ['经纪', '寄售'], modes[2]],
  ['no options', { range: [] }, [], { label: '', value: '' }],
])('The wheel for %s', async (_, constraints, labels, confirmed) => {
  const change = vi.fn()
  const click = vi.fn()
  await openView(() =>
    h(CarPickerForm, { range: modes, defaultVal: '2', onChange: change, onClick: click, ...constraints }),
  )
  await page.getByRole('button').last().click()
  await vi.waitFor(() => expect(wheel()).toEqual(labels))
  await page.getByText('确定').click()
  await vi.waitFor(() => expect(change).toHaveBeenCalledExactlyOnceWith(confirmed))
  expect(click).toHaveBeenCalledOnce()
})
