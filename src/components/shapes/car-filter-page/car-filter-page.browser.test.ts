/*
 * Drives the filter page in a browser and checks what it answers to the page that asked for a
 * filter, and how its menu follows the scrolling. Every test starts with `open`, which registers
 * the view, shows a plain list page and then asks the filter page on top of it. Two pages are
 * alive from then on, until an accepted answer leads back to the list. `ownFilter` and `answer`
 * belong to the whole file and are set anew by each `open`.
 */
import { type Component, defineComponent, h } from 'vue'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { openView } from '@tests/app'
import { searchedStatuses } from '@/dict/orderStatus'
import { ask, livingPages, useAnswer } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import CarFilterPage from './car-filter-page.vue'
import type { FilterSection } from './filterSections'

/**
 * `ask` takes a path with its leading slash and setView one without, hence the slice(1) further
 * down.
 */
const filterPage = '/pages/indent/orderQuery/queryPages'
const staffPage = '/pages/preSellAdd/operList'

/**
 * No section writes updateOrderNo. It shows what becomes of a field that is merely carried along:
 * confirming keeps it, a reset drops it.
 */
interface Filter {
  ordStsList: string[]
  ownSts: string
  carBuyerName: string
  personId: string
  personIdList: string[]
  sellerName: string
  priceBegin: string
  priceEnd: string
  timeBegin: string
  timeEnd: string
  updateOrderNo?: string
}

/**
 * A function, so that each filter gets lists of its own and no test can change those of another.
 */
const empty = (): Filter => ({
  ordStsList: [],
  ownSts: '',
  carBuyerName: '',
  personId: '',
  personIdList: [],
  sellerName: '',
  priceBegin: '',
  priceEnd: '',
  timeBegin: '',
  timeEnd: '',
})

/**
 * Writes into the filter it is given. Without a person the seller stays as it was.
 */
async function pickSeller(filter: Filter) {
  const person = await ask(staffPage)
  if (person) filter.sellerName = person.name
}

/**
 * Where `menu` is given, the menu entry bears that name and the region keeps the title, so `entry`
 * looks for 价格 and `section` for 价格（万元）. The menu test needs 价格 right before 创建时间.
 */
const sections: FilterSection<Filter>[] = [
  {
    title: '订单状态',
    kind: 'checkbox',
    field: 'ordStsList',
    options: searchedStatuses.filter(({ value }) => ['041', '09', '091', '10'].includes(value)),
  },
  { title: '只看我的', kind: 'radio', field: 'ownSts', options: { Y: '是', N: '否' } },
  { title: '买车人', kind: 'text', field: 'carBuyerName', placeholder: '请输入买车人姓名' },
  {
    title: '交易方-交易人',
    menu: '交易人',
    kind: 'select',
    field: 'personId',
    // A loader instead of a plain table, so this section also covers options that arrive later.
    options: async () => ({ u1: '陈立', u2: '王一帆' }),
    also: (id) => ({ personIdList: [String(id)] }),
  },
  { title: '销售员', kind: 'page', field: 'sellerName', open: pickSeller },
  {
    title: '价格（万元）',
    menu: '价格',
    kind: 'range',
    field: ['priceBegin', 'priceEnd'],
    presets: [['100万以上', '100', '']],
  },
  { title: '创建时间', kind: 'dateRange', field: ['timeBegin', 'timeEnd'] },
]

let ownFilter: Filter
let answer: Promise<unknown>

/**
 * Lays `given` over an empty filter and returns once the filter page can be seen. The outer
 * `answer` must not be awaited in here, as it settles only when a test confirms.
 */
async function open(given: Partial<Filter> = {}, mayAnswer: (filter: Filter) => boolean = () => true) {
  const FilterPage = defineComponent(() => {
    // Not the outer `answer`: this function sends the filter back, the outer promise receives it.
    const answer = useAnswer<never>() as (filter: unknown) => unknown
    // When mayAnswer says no, nothing is answered and the page stays open.
    const onConfirm = (filter: Filter) => mayAnswer(filter) && answer(filter)
    return () => h(CarFilterPage as Component, { sections, empty, onConfirm })
  })
  setView(filterPage.slice(1), FilterPage)
  await openView(() => h('p', '列表'))
  // Kept outside, so that a test can see whether the page wrote into the very object it was
  // handed.
  ownFilter = { ...empty(), ...given }
  answer = ask(filterPage, {}, { filter: ownFilter as never })
  await expect.element(section('订单状态')).toBeVisible()
}

const tap = (name: string) => page.getByText(name, { exact: true }).last().click()
const section = (name: string) => page.getByRole('region', { name })
/**
 * With a sheet open, two buttons are called 确定: that of the sheet comes first in the document,
 * that of the page last.
 */
const confirm = () => page.getByRole('button', { name: '确定' }).last().click()
const confirmSheet = () => page.getByRole('button', { name: '确定' }).first().click()
const entry = (name: string) => page.getByRole('button', { name, exact: true })

test('every kind of section writes into the filter that was handed over', async () => {
  await open({ ordStsList: ['09'], updateOrderNo: '7' })
  await expect.element(page.getByRole('checkbox', { name: '车辆待出售' })).toBeChecked()
  await tap('车辆待出售')
  await tap('销售审核中')
  await tap('采购审核中')
  // The second tap on the same chip must not clear it, as a single code can only be replaced.
  await tap('是')
  await tap('是')
  // The blank at the end is typed on purpose; the answer has the name without it.
  await page.getByPlaceholder('请输入买车人姓名').fill('李建国 ')
  await tap('100万以上')

  // Confirming the sheet untouched takes its first option, 陈立, and thereby sets personId to 'u1'
  // and, through `also`, personIdList to ['u1'].
  await section('交易方-交易人').getByText('请选择').click()
  await confirmSheet()
  await expect.element(section('交易方-交易人').getByText('陈立').first()).toBeVisible()

  // Has to be registered before the tap below opens that page.
  setView(
    staffPage.slice(1),
    defineComponent(() => {
      const answer = useAnswer<'pages/preSellAdd/operList'>()
      return () => h('button', { onClick: () => answer({ carUsrId: 'U2', name: '王一帆', deptId: 'D1' }) }, '员工')
    }),
  )
  await section('销售员').getByText('请选择').click()
  await page.getByText('员工', { exact: true }).click()
  await expect.element(section('销售员').getByText('王一帆')).toBeVisible()

  await page.getByRole('group', { name: '创建时间起' }).click()
  await confirmSheet()
  await confirm()
  // The codes stand in the order of the taps: 09 was taken away, then 091 and 041 were each added
  // at the end. The day depends on when the test runs, so only its form is compared.
  expect(await answer).toEqual({
    ...empty(),
    ordStsList: ['091', '041'],
    ownSts: 'Y',
    carBuyerName: '李建国',
    personId: 'u1',
    personIdList: ['u1'],
    sellerName: '王一帆',
    priceBegin: '100',
    timeBegin: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    updateOrderNo: '7',
  })
  expect(livingPages).toHaveLength(1)
})

test('a reset gives the empty filter of the page, and the list keeps its own', async () => {
  await open({ ordStsList: ['09'], updateOrderNo: '7' })
  await tap('销售审核中')
  await tap('重置')
  await expect.element(page.getByRole('checkbox', { name: '车辆待出售' })).not.toBeChecked()
  await tap('是')
  // Compared before confirming: neither the tap nor the reset may reach the filter of the list.
  expect(ownFilter).toEqual({ ...empty(), ordStsList: ['09'], updateOrderNo: '7' })
  await confirm()
  expect(await answer).toEqual({ ...empty(), ownSts: 'Y' })
})

test('an answer that is refused keeps the page', async () => {
  await open({}, ({ ownSts }) => Boolean(ownSts))
  await confirm()
  // The list and the filter page are both still alive after the refusal.
  expect(livingPages).toHaveLength(2)
  await tap('是')
  await confirm()
  await expect.element(page.getByText('列表')).toBeVisible()
})

test('menu and sections follow each other', async () => {
  await open()
  const top = (title: string) => section(title).element().getBoundingClientRect().top
  // Taken before any scrolling, when the first section lies at the upper edge of the pane.
  const edge = top('订单状态')
  await entry('创建时间').click()
  await expect.poll(() => Math.round(top('创建时间') - edge)).toBe(0)
  await expect.element(entry('创建时间')).toHaveAttribute('aria-current', 'true')

  const pane = section('买车人').element().parentElement!
  // A section counts from 20 px before it reaches the edge. Going back by 60 px leaves 创建时间 too
  // far below it, so the mark returns to 价格.
  pane.scrollTop -= 60
  await expect.element(entry('价格')).toHaveAttribute('aria-current', 'true')
  await userEvent.wheel(pane, { direction: 'up', times: 20 })
  await expect.element(entry('订单状态')).toHaveAttribute('aria-current', 'true')
})
