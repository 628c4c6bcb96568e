import { defineComponent } from 'vue'
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { livingPages, navigateTo, onAnswer } from '@/platform/pages'
import { getStorage } from '@/platform/storage'
import { emptyFilter } from './orderFilter'

const route = '/pages/indent/orderQuery/queryPages'
const answers: unknown[] = []

const Opener = defineComponent(() => {
  for (const name of ['queryParams', 'rule']) onAnswer(name, (answer) => answers.push([name, answer]))
  return () => '订单'
})

const open = (query: object, handOver = {}) => navigateTo(route, { ...query }, handOver)
const openFromList = (formData?: object) => open({}, { someEvent: { formData } })

beforeEach(async () => {
  answers.length = 0
  await openView(Opener)
})

const button = (name: string) => page.getByRole('button', { name, exact: true })
const sections = () => [...document.querySelectorAll('.page.shown h2')].map((title) => title.textContent)
const menu = () => [...document.querySelectorAll('.page.shown nav button')].map((entry) => entry.textContent!.trim())

test('a list gets its filter back with what the page knows nothing of, until a reset', async () => {
  await openFromList({ ordStsList: ['09'], updateOrderNo: '7' })
  await expect.element(page.getByRole('checkbox', { name: '车辆待出售' })).toBeChecked()
  expect(menu()).toHaveLength(24)
  await page.getByRole('radio', { name: '不展示' }).click()
  await button('确定').click()
  const chosen = { ...emptyFilter(), ordStsList: ['09'], abandonCarIsExistedFlg: 'N', updateOrderNo: '7' }
  expect(answers).toEqual([['queryParams', chosen]])
  expect(getStorage('abandonCarIsExistedFlg')).toBe('N')

  await expect.poll(() => livingPages.length).toBe(1)
  await openFromList(chosen)
  await button('重置').click()
  await button('确定').click()
  expect(answers[1]).toEqual(['queryParams', emptyFilter()])
  expect(getStorage('abandonCarIsExistedFlg')).toBe('')
})

test('the field of a form is answered by its name, with the sections that it asks for', async () => {
  await open({ toPageKey: 'rule', filterTypes: 'ordStsList,ownSts,nothing' }, { formData: { ownSts: 'Y' } })
  await expect.element(page.getByRole('radio', { name: '是' })).toBeChecked()
  expect(menu()).toEqual(['只看我的', '订单状态'])
  expect(sections()).toEqual(['只看我的', '订单状态', '销售完成时间'])
  await button('确定').click()
  const filter = { ...emptyFilter(), ownSts: 'Y' }
  const result = { toPageKey: 'rule', value: { filterCondition: filter }, showValue: filter }
  expect(answers).toEqual([['rule', result]])
  expect(getStorage('abandonCarIsExistedFlg')).toBeUndefined()
})

test('every picker offers what the company has', async () => {
  await open({})
  for (const [name, option] of [
    ['车辆来源', '4S店置换'],
    ['客户来源', '老客户介绍'],
    ['车辆标签', '准新车'],
    ['复检员', '王一帆'],
  ] as const) {
    await page.getByRole('region', { name, exact: true }).getByText('请选择').click()
    await expect.element(page.getByText(option).last()).toBeVisible()
    await button('取消').click()
  }
})
