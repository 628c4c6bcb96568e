/*
 * Checks that a search narrows the bank list and that confirming gives the option left on the
 * wheel.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h, reactive } from 'vue'
import { openView } from '@tests/app'
import CarPickerSearch from './car-picker-search.vue'

/**
 * The values are the texts '4' to '7', so the number 5 in the form stands for ABC银行.
 */
const banks = ['工商银行', 'ABC银行', '招商银行', 'abc村镇银行'].map((label, index) => ({
  label,
  value: String(index + 4),
}))

// Case is ignored, so abC keeps the chosen bank; 村镇 leaves only '7', and a search without a match
// gives an empty value.
test.each([
  ['', '5'],
  ['abC', '5'],
  ['村镇', '7'],
  ['没有', ''],
])('Searching "%s" and confirming gives "%s"', async (words, value) => {
  const form = reactive<{ bank: string | number }>({ bank: 5 })
  const change = vi.fn()
  await openView(() =>
    h(CarPickerSearch, {
      optionsArray: banks,
      value: form.bank,
      'onUpdate:value': (bank) => (form.bank = bank),
      onChange: change,
    }),
  )
  await page.getByRole('button', { name: 'ABC银行' }).click()
  await page.getByPlaceholder('请输入搜索的关键词').fill(words)
  await page.getByText('确定').click()
  await expect.poll(() => form.bank).toBe(value)
  expect(change.mock.calls).toEqual([[value]])
})
