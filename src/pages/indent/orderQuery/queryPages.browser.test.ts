/*
 * Opens the filter page as a list would, with a filter handed over, and looks at the answer the
 * page gives when 确定 is tapped. The tests cover what a filter keeps on its way through the page,
 * which sections are shown on request and what the pickers offer.
 */
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { opens } from '@tests/form'
import type { OrderFilter } from '@/api/carOrder'
import { ask } from '@/platform/pages'
import { emptyFilter } from './orderFilter'

const route = 'pages/indent/orderQuery/queryPages'
/**
 * The promise settles when the page answers. A test therefore keeps it, works on the page and
 * awaits it last; awaiting it at once would hang.
 */
const open = (filter: object, query = {}) => ask(`/${route}`, query, { filter: filter as OrderFilter })

beforeEach(() => openView(() => '订单'))

const button = (name: string) => page.getByRole('button', { name, exact: true })
const sections = () => [...document.querySelectorAll('.page.shown h2')].map((title) => title.textContent)
const menu = () => [...document.querySelectorAll('.page.shown nav button')].map((entry) => entry.textContent!.trim())

test('a list gets its filter back with what the page knows nothing of, until a reset', async () => {
  const answer = open({ ordStsList: ['09'], updateOrderNo: '7' })
  await opens(route)
  await expect.element(page.getByRole('checkbox', { name: '车辆待出售' })).toBeChecked()
  expect(menu()).toEqual(sections())
  await page.getByRole('radio', { name: '不展示' }).click()
  await button('确定').click()
  // No section shows updateOrderNo, yet it comes back. After the reset below it is gone like the
  // rest.
  const chosen = { ...emptyFilter(), ordStsList: ['09'], abandonCarIsExistedFlg: 'N', updateOrderNo: '7' }
  expect(await answer).toEqual(chosen)

  const next = open(chosen)
  await button('重置').click()
  await button('确定').click()
  expect(await next).toEqual(emptyFilter())
})

test('whoever asks for some sections gets these', async () => {
  const answer = open({ ownSts: 'Y' }, { filterTypes: 'ordStsList,ownSts,nothing' })
  await opens(route)
  await expect.element(page.getByRole('radio', { name: '是' })).toBeChecked()
  expect(menu()).toEqual(['只看我的', '订单状态'])
  // The sections follow the page's own order, not that of the query. The date range is there
  // without being asked for, but has no menu entry.
  expect(sections()).toEqual(['只看我的', '订单状态', '销售完成时间'])
  await button('确定').click()
  // Fields whose sections weren't shown are in the answer too, with their empty values.
  expect(await answer).toEqual({ ...emptyFilter(), ownSts: 'Y' })
})

test('every picker offers what the company has', async () => {
  void open({})
  await opens(route)
  for (const [name, option] of [
    ['车辆来源', '4S店置换'],
    ['客户来源', '老客户介绍'],
    ['车辆标签', '准新车'],
    ['复检员', '王一帆'],
  ] as const) {
    // 复检员 is also part of 是否分配复检员, hence the exact name. The text 请选择 is matched in part, so it
    // also finds longer placeholders such as 请选择车辆标签.
    await page.getByRole('region', { name, exact: true }).getByText('请选择').click()
    await expect.element(page.getByText(option).last()).toBeVisible()
    await button('取消').click()
  }
})
