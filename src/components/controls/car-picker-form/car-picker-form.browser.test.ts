/*
 * Checks which options the picker offers, how its label follows the value and the options, and
 * what a locked one does. `open` mounts it with reactive props and mock listeners, so a test can
 * change a prop on the mounted field and read the events that come out. The wheel is read straight
 * from the page through a class name of Vant.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h, reactive } from 'vue'
import type { OptionItem } from '@/dict/types'
import { openView } from '@tests/app'
import CarPickerForm from './car-picker-form.vue'

/**
 * The values mix a string with numbers, while the tests also pass '3' and -1: matching must not
 * depend on the type.
 */
const modes: OptionItem[] = [
  { label: '不限', value: '-1' },
  { label: '经销', value: 1 },
  { label: '经纪', value: 2 },
  { label: '寄售', value: 3 },
]

async function open(more: object = {}) {
  // Anything in `more` replaces the default range or value, as it is spread last.
  const props = reactive({ range: modes, defaultVal: '2' as OptionItem['value'] | null, ...more })
  const change = vi.fn()
  const click = vi.fn()
  await openView(() => h(CarPickerForm, { ...props, onChange: change, onClick: click }))
  return { props, change, click }
}

const wheel = () => [...document.querySelectorAll('.van-picker-column__item')].map((item) => item.textContent)

// The value '2' is not among the allowed ones in the first row, so confirming gives the first
// option left, 经销. In the second row it is still offered and stays. An empty range leaves one
// blank entry.
test.each([
  ['allowed values, in the order of the options', { maySelect: ['3', '1'] }, ['经销', '寄售'], modes[1]],
  ['neighbours that are both excluded', { mayNotSelect: [-1, 1] }, ['经纪', '寄售'], modes[2]],
  ['no options', { range: [] }, [''], { label: '', value: '' }],
])('The wheel for %s', async (_, constraints, labels, confirmed) => {
  const { change } = await open(constraints)
  await page.getByRole('button').last().click()
  await vi.waitFor(() => expect(wheel()).toEqual(labels))
  await page.getByText('确定').click()
  expect(change).toHaveBeenCalledExactlyOnceWith(confirmed)
})

test('The label follows the value and the options', async () => {
  // The value -1 is excluded from the wheel, yet the field must go on showing its label.
  const { props, change } = await open({ clear: true, mayNotSelect: ['-1'], defaultVal: '-1' })
  await expect.element(page.getByText('不限')).toBeVisible()
  // No option has the value 9 until the range is replaced below; the text '9' then matches the
  // number 9.
  props.defaultVal = '9'
  await expect.element(page.getByText('请选择')).toBeVisible()
  props.range = [{ label: '代售', value: 9 }]
  await expect.element(page.getByText('代售')).toBeVisible()
  await page.getByRole('button', { name: '清除' }).click()
  await expect.element(page.getByText('请选择')).toBeVisible()
  // New props must not count as a change, so clearing accounts for the only call.
  expect(change).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ value: '' }))
})

test('A locked picker tells of the tap and stays closed', async () => {
  const { click } = await open({ disabled: true, clear: true })
  await page.getByText('经纪').click({ force: true })
  expect(click).toHaveBeenCalledOnce()
  expect(wheel()).toEqual([])
  await expect.element(page.getByRole('button', { name: '清除' })).not.toBeInTheDocument()
})
