import { defineComponent, h, reactive } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { navigateTo, offer } from '@/platform/pages'

const list = [
  { text: '停车费', value: 'PAY_30' },
  { text: '拖车运输费', value: 'PAY_52' },
]

test.each([
  ['a row and a field', { index: 1, name: 'fee' }, { fee: '拖车运输费' }, { feeName: '拖车运输费', feeItem: 'PAY_52' }],
  ['a field that takes the code', { name: 'fee', isVal: true }, { fee: 'PAY_52' }, {}],
  ['nothing', {}, {}, {}],
])('a choice out of a given list sets %s', async (_, target, field, row) => {
  const formData = reactive({})
  const formList = reactive([{}, {}])
  await openView(
    defineComponent(() => {
      offer({ formData, formList })
      return () => h('p', '费用申请')
    }),
  )
  await navigateTo('/pages/common/selectPages', {}, { someEvent: { list, title: '选择费用项', ...target } })
  await expect.element(page.getByRole('heading', { name: '选择费用项' })).toBeVisible()
  await page.getByPlaceholder('请输入').fill('拖车')
  await expect.element(page.getByText('停车费')).not.toBeInTheDocument()
  await page.getByText('拖车运输费').click()
  await expect.element(page.getByText('费用申请')).toBeVisible()
  expect({ formData, formList }).toEqual({ formData: field, formList: [{}, row] })
})
