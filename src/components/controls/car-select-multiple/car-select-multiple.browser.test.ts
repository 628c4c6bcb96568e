/*
 * Follows the ticks of a multiple choice through a cancelled and a confirmed round. The form keeps
 * the confirmed values and passes them back to the field, so its label tells whether a round has
 * counted.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h, reactive } from 'vue'
import { openView } from '@tests/app'
import CarSelectMultiple from './car-select-multiple.vue'

/**
 * The ids are the indexes, so 白 has the value 0, which must still count as chosen.
 */
const tags = ['白', '黑', '红'].map((tagName, tagId) => ({ tagName, tagId }))

test('Ticks count up to the limit and become the choice when confirmed only', async () => {
  const form = reactive({ tags: [2, 0] as unknown[] })
  const change = vi.fn()
  await openView(() =>
    h(CarSelectMultiple, {
      options: tags,
      labelKey: 'tagName',
      valueKey: 'tagId',
      maxCount: 2,
      value: form.tags,
      'onUpdate:value': (values) => (form.tags = values as unknown[]),
      onChange: change,
    }),
  )
  // The value is 2, then 0, but the label follows the order of the options.
  const field = page.getByRole('button', { name: '白、红' })
  const tick = (name: string) => page.getByRole('checkbox', { name }).click()

  await field.click()
  await tick('黑')
  await expect.element(page.getByText('已达到最大选择数量')).toBeVisible()
  await tick('白')
  await tick('黑')
  await page.getByText('取消').click()
  await expect.element(field).toBeVisible()

  // Opened again, the list starts from the confirmed two, not from the ticks that were cancelled.
  await field.click()
  await expect.element(page.getByText('最多可选择2项，已选择2项')).toBeVisible()
  await tick('白')
  await tick('黑')
  await page.getByText('确定').click()
  await expect.element(page.getByRole('button', { name: '黑、红' })).toBeVisible()
  // The values keep the order of ticking, 2 before 1, whereas the options come in list order.
  expect(change.mock.calls).toEqual([
    [
      [2, 1],
      [tags[1], tags[2]],
    ],
  ])
})
