import { defineComponent, h, reactive } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { navigateTo, offer, onAnswer } from '@/platform/pages'

const route = '/pages/carProcurement/selectDeal'

/** Opens the picker on a page that offers these records. */
async function openFrom(records: Record<string, unknown>, query: Record<string, string>) {
  await openView(
    defineComponent(() => {
      offer(records)
      return () => h('p', '采购表单')
    }),
  )
  await navigateTo(route, query)
}

const back = () => expect.element(page.getByText('采购表单')).toBeVisible()

test('a form gets the party and keeps its other values', async () => {
  const formData = reactive({ purcPrice: 98_000 })
  await openFrom({ formData }, { type: 'PRIVATE' })
  await page.getByRole('button', { name: '周敏' }).click()
  await back()
  expect(formData).toEqual({ purcPrice: 98_000, traderId: 'T112', traderName: '周敏', traderTyp: 'P' })
})

test('a form that takes its values through a function gets them there', async () => {
  const formData = vi.fn()
  await openFrom({ formData }, { type: 'PUBLIC' })
  await page.getByRole('button', { name: '上海安行二手车经纪有限公司' }).click()
  await back()
  expect(formData).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ traderId: 'T102' }))
})

test('a partner is picked with the phone of who stands for him', async () => {
  const answered = vi.fn()
  const stop = onAnswer('copartnerTraderId', answered)
  const traderName = '安行名车（上海）有限公司'
  await openFrom({}, { type: 'PRIVATE', traderName, toPageKey: 'copartnerTraderId' })
  await expect.element(page.getByRole('button', { name: traderName })).not.toBeInTheDocument()
  await page.getByRole('button', { name: '上海安行二手车经纪有限公司' }).click()
  await back()
  stop()
  const name = '上海安行二手车经纪有限公司'
  const value = { name, copartnerTraderTyp: 'C', copartnerTraderId: 'T102', phone: '13800000011' }
  expect(answered.mock.calls).toEqual([[{ toPageKey: 'copartnerTraderId', value, showValue: name }]])
})

test('two quick taps answer a field of a form once, by its name', async () => {
  const answered = vi.fn()
  const stop = onAnswer('serviceTraderId', answered)
  await openFrom({}, { toPageKey: 'serviceTraderId' })
  await page.getByRole('button', { name: '陈立' }).dblClick()
  await back()
  stop()
  expect(answered).toHaveBeenCalledExactlyOnceWith({
    toPageKey: 'serviceTraderId',
    value: { serviceTraderId: 'T111', serviceTraderTyp: 'P', serviceTraderName: '陈立' },
    showValue: '陈立',
  })
})

test('tabs and search narrow the list, and a new tab starts without a search', async () => {
  await openFrom({}, { type: 'PRIVATE' })
  const search = page.getByPlaceholder('请输入交易方名称')
  await search.fill('经纪')
  await expect.element(page.getByRole('button', { name: '陈立' })).not.toBeInTheDocument()
  await page.getByRole('tab', { name: '交易人' }).click()
  await expect.element(search).toHaveValue('')
  await expect.element(page.getByRole('button', { name: '陈立' })).toBeVisible()
  await search.fill('经纪')
  await expect.element(page.getByText('暂无可选择的交易方')).toBeVisible()
})
