/*
 * Checks the select field in its forms: a wheel for a few options, a search for many, and ticks
 * for several values. `open` plays the parent: it keeps the props in a reactive object and writes
 * each chosen value back, so the field shows the result as it would with `v-model`. Tests then
 * change that object to bring late options, narrow the offer or lock the field.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h, reactive } from 'vue'
import type { OptionItem } from '@/dict/types'
import { openView } from '@tests/app'
import CarSelect from './car-select.vue'

const colours: OptionItem[] = ['白', '黑', '红'].map((label, value) => ({ label, value }))
/**
 * Ten options in all, with the texts '4' to '13' as values; this many bring up the search, while
 * the three colours don't.
 */
const banks = ['工商银行', 'ABC银行', 'abc村镇银行', ...'一二三四五六七'].map((label, index) => ({
  label,
  value: String(index + 4),
}))

async function open(props: object) {
  const field = reactive<Record<string, unknown>>({ options: colours, ...props })
  // The mock both records the value and stores it; without storing, the label would keep the old
  // choice.
  const chosen = vi.fn((value: unknown) => (field.modelValue = value))
  const tapped = vi.fn()
  // The cast turns off the check of the props, which are only known here as a loose record.
  await openView(() => h(CarSelect as never, { ...field, 'onUpdate:modelValue': chosen, onOpen: tapped }))
  return { field, chosen, tapped }
}

const shown = (text: string) => page.getByRole('button', { name: text, exact: true })
const search = page.getByPlaceholder('请输入搜索的关键词')
const wheel = () => [...document.querySelectorAll('.van-picker-column__item')].map((item) => item.textContent)

test('A few options stand on a wheel, which follows them when they come late', async () => {
  const { field, chosen } = await open({ options: [], modelValue: '2', clear: true })
  await shown('请选择').click()
  // The options arrive while the wheel is already open, so it has to take them up without being
  // opened again.
  field.options = colours
  await vi.waitFor(() => expect(wheel()).toEqual(['白', '黑', '红']))
  await expect.element(search).not.toBeInTheDocument()
  await page.getByText('黑').click()
  await page.getByText('确定').click()
  await expect.element(shown('黑')).toBeVisible()
  await shown('清除').click()
  await expect.element(shown('请选择')).toBeVisible()
  // The option's own number 1 is sent, and clearing a single choice sends an empty text.
  expect(chosen.mock.calls).toEqual([[1], ['']])
})

// Case is ignored: abC matches two banks and the chosen one stays, while 村镇 leaves only '6'.
// Without a match the value becomes empty.
test.each([
  ['', '5'],
  ['abC', '5'],
  ['村镇', '6'],
  ['没有', ''],
])('Many options are searched: "%s" and "确定" give "%s"', async (words, value) => {
  const { chosen } = await open({ options: banks, modelValue: 5 })
  await shown('ABC银行').click()
  await search.fill(words)
  await page.getByText('确定').click()
  await vi.waitFor(() => expect(chosen.mock.calls).toEqual([[value]]))
})

test('A chosen option that is offered no more still shows; a locked field only tells of the tap', async () => {
  // Options may also be a record of labels by value, here A and B. The value 0 is in neither.
  const { field, tapped, chosen } = await open({ modelValue: 0, options: { A: '不限', B: '经销' }, clear: true })
  field.modelValue = 'A'
  // `offered` limits the wheel but not the label, so 不限 stays on the field while only 经销 can be
  // picked.
  field.offered = [{ value: 'B', label: '经销' }]
  await shown('不限').click()
  await vi.waitFor(() => expect(wheel()).toEqual(['经销']))
  await page.getByText('取消').click()
  await expect.element(page.getByText('取消')).not.toBeVisible()
  field.disabled = true
  await expect.element(shown('清除')).not.toBeInTheDocument()
  await shown('不限').click({ force: true })
  // The tap that opened the wheel and the one on the locked field are both told.
  expect(tapped).toHaveBeenCalledTimes(2)
  await expect.element(page.getByText('取消')).not.toBeVisible()
  expect(chosen).not.toHaveBeenCalled()
})

test('Several are ticked up to a limit and count once confirmed', async () => {
  // The text '2' and the number 0 both match options with numeric values, and the label shows them
  // in the order of the options.
  const { chosen } = await open({ modelValue: ['2', 0], multiple: true, max: 2, clear: true })
  const tick = (name: string) => page.getByRole('checkbox', { name }).click()

  await shown('白、红').click()
  await tick('黑')
  await expect.element(page.getByText('已达到最大选择数量')).toBeVisible()
  await tick('白')
  await tick('黑')
  await page.getByText('取消').click()
  await expect.element(shown('白、红')).toBeVisible()

  await shown('白、红').click()
  await expect.element(page.getByText('最多可选择2项，已选择2项')).toBeVisible()
  await tick('白')
  await tick('黑')
  await page.getByText('确定').click()
  await expect.element(shown('黑、红')).toBeVisible()
  await shown('清除').click()
  await expect.element(shown('请选择')).toBeVisible()
  // The cancelled round sends nothing. The text '2' comes back as the option's number 2, in the
  // order of ticking, and clearing gives an empty list rather than an empty text.
  expect(chosen.mock.calls).toEqual([[[2, 1]], [[]]])
})
