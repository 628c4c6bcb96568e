/*
 * Checks the list of all orders against the data of the test backend. The expected totals are
 * counted from the cars of company C1001 by the same condition the list should apply, so they
 * follow the sample data. The tests go from the list to the filter, search, detail and
 * configuration pages and back, and look at what survives: rows, scroll position, tab, sort order
 * and filter. Own tabs are saved through the real call before the list opens, as it reads them
 * when it loads.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { carsOf, type ShownOrder } from '@backend/cars/shown'
import { orders } from '@backend/cars/store'
import { users } from '@backend/sample/people'
import { openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { carUserConfigSubmit } from '@/api/userConfig'
import { navigateBack, navigateTo } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { getStorage } from '@/platform/storage'

const route = '/pages/indent/orderQuery/allOrderQuery'
/**
 * Rows and scroll position are read from the page marked as shown, so another page in the document
 * can't add its own.
 */
const scroller = () => document.querySelector('.page.shown .scroll')!
const cards = () => [...document.querySelectorAll('.page.shown article')].map((card) => card.textContent)
const tab = (name: string) => page.getByRole('tab', { name, exact: true })
const isShown = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
const total = (count: number) => isShown(`共找到${count}个订单`)
const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * The number the list should report, taken from the store at the moment of the call. Changes a
 * test makes to the orders before it count as well.
 */
const countOf = (matches: (order: ShownOrder) => boolean) => carsOf('C1001').filter(matches).length

/**
 * Saves replace the whole configuration, so a tab left out here is gone. The type has to be the
 * one orderTabs.ts reads.
 */
const configure = (tabs: object[]) =>
  carUserConfigSubmit({ configType: 'ORD_CUSTOM_TAB', configText: JSON.stringify(tabs) })

beforeEach(() => setView('pages/orderDetail/index', () => '订单'))

test('rows, tab and place stay when the filter page is left unanswered; its answer looks at all stages', async () => {
  await openApp(route)
  await total(countOf(({ ordStage }) => ordStage === '10'))
  await tab('销售').click()
  await total(countOf(({ ordStage }) => ordStage === '20'))
  scroller().scrollTop = 3000
  await expect.poll(() => cards().length).toBeGreaterThan(10)
  // The scroll has asked for more rows. Without this wait the snapshot could be taken while some
  // are still to come, and the comparison below would fail.
  await callsDone()
  const before = { rows: cards(), top: scroller().scrollTop }

  await button('筛选').click()
  await page.getByRole('checkbox', { name: '订单完成' }).click()
  // Leaves without 确定, so the ticked box must not reach the list.
  await navigateBack()
  await callsDone()
  expect({ rows: cards(), top: scroller().scrollTop }).toEqual(before)
  await expect.element(tab('销售')).toHaveAttribute('aria-selected', 'true')

  await button('筛选').click()
  await page.getByRole('checkbox', { name: '订单完成' }).click()
  // The name has to match exactly, since 不展示 contains 展示 too.
  await page.getByRole('radio', { name: '展示', exact: true }).click()
  await button('确定').click()
  // The tab was 销售, with stage 20 alone. The answer moves the list to 全部, so orders with status 14
  // count whatever their stage.
  await total(countOf(({ ordSts }) => ordSts === '14'))
  // The list of the stock shows discarded cars from now on, too.
  expect(getStorage('abandonCarIsExistedFlg')).toBe('Y')
  await expect.element(tab('全部')).toHaveAttribute('aria-selected', 'true')
  expect(scroller().scrollTop).toBe(0)
})

test('new rows start below the header', async () => {
  await openApp(route)
  await total(countOf(({ ordStage }) => ordStage === '10'))
  scroller().scrollTop = 60
  await tab('历史').click()
  await total(countOf(({ ordStage }) => ordStage === '30'))
  await expect.poll(() => scroller().scrollTop).toBe(0)
})

test('whoever comes back finds what has changed, and what is new', async () => {
  await openApp(route)
  await tab('销售').click()
  const order = orders.find(({ ordSts }) => ordSts === '091')!
  await page.getByText(order.vinNo).click()
  await isShown('订单')
  order.ordSts = '092'
  // The list sorts by creation, newest first, unless told otherwise. The date at the end of 2099
  // therefore puts this order on top.
  orders.add({ ...order, carOrderNo: 'CO-NEW', carBrand: '回购的车', ordCrtTm: '20991231000000' })
  await navigateBack()
  await callsDone()
  await vi.waitFor(() => expect(cards().find((text) => text!.includes(order.vinNo))).toContain('销售审核回退'))
  expect(cards()[0]).toContain('回购的车')
})

async function search(text: string) {
  await page.getByPlaceholder('品牌车型/VIN/姓名/编码/车牌').click()
  await expect.element(button('搜索')).toBeVisible()
  // The list and the search page share this placeholder. The first tap opens the search page, and
  // the last match is the field there.
  await page.getByPlaceholder('品牌车型/VIN/姓名/编码/车牌').last().fill(text)
  await button('搜索').click()
}

test('a search goes through all pages until it is cleared', async () => {
  await openApp(route)
  await total(countOf(({ ordStage }) => ordStage === '10'))
  await search('2021款')
  const found = countOf(({ carBrand }) => carBrand.includes('2021款'))
  await total(found)
  scroller().scrollTop = 1e5
  // The position is far beyond the end, so the browser stops at the bottom and the next rows are
  // loaded. Ten rows a page make 20 after two pages, or fewer if less was found.
  await expect.poll(() => cards().length).toBe(Math.min(found, 20))
  expect(cards().every((card) => card!.includes('2021款'))).toBe(true)
  await button('清空搜索').click()
  // The list stays with 全部 after the search instead of going back to 采购, where it started.
  await total(countOf(() => true))
})

test('a sort order holds until the next visit', async () => {
  await openApp(route)
  await tab('全部').click()
  await button('排序').click()
  await page.getByRole('menuitemradio', { name: '递增' }).click()
  const oldest = carsOf('C1001').reduce((a, b) => (a.ordCrtTm <= b.ordCrtTm ? a : b))
  await expect.poll(() => cards()[0]).toContain(oldest.vinNo)
  await navigateBack()
  await navigateTo(route)
  await tab('全部').click()
  // The page was closed and opened again, so the order can't come from its own state. It is kept
  // in storage, see keepSort.
  await expect.poll(() => cards()[0]).toContain(oldest.vinNo)
})

test('the tabs follow their configuration; an own tab brings its filter and nothing of the last one', async () => {
  await openApp('/pages/index/index')
  await configure([
    { name: '采购', value: '10', isShow: false, isDefault: 'Y' },
    { name: '待售', isShow: true, isDefault: 'N', filterCondition: '{"ordStsList":["09"]}' },
    { name: '已售', isShow: true, isDefault: 'N', filterCondition: '{"sellTyp":"SINGLE","ordStsList":["14"]}' },
  ])
  await navigateTo(route)
  // The hidden 采购 is left out, so 待售 is the first tab and the one that opens.
  await total(countOf(({ ordSts }) => ordSts === '09'))
  await expect.element(tab('采购')).not.toBeInTheDocument()
  await tab('已售').click()
  await total(countOf(({ ordSts, sellTyp }) => ordSts === '14' && sellTyp === 'SINGLE'))
  await tab('待售').click()
  // The condition sellTyp of 已售 must be gone here, because each own tab starts from the empty
  // filter.
  await total(countOf(({ ordSts }) => ordSts === '09'))

  setView('pages/indent/tabConfig/list', () => '配置')
  await button('配置列表').click()
  await isShown('配置')
  // One tab is stored and it is hidden. That leaves an empty list of tabs, which doesn't count as
  // an unset one: the built-in tabs stay away and the list shows every order.
  await configure([{ name: '采购', value: '10', isShow: false, isDefault: 'Y' }])
  await navigateBack()
  await total(countOf(() => true))
  await expect.element(page.getByRole('tab')).not.toBeInTheDocument()
})

test('a filter that leaves discarded cars as the own tab has them changes nothing for the stock', async () => {
  await openApp('/pages/index/index')
  await configure([{ name: '取消', isShow: true, isDefault: 'N', filterCondition: '{"abandonCarIsExistedFlg":"Y"}' }])
  await navigateTo(route)
  await total(countOf(() => true))
  await button('筛选').click()
  await page.getByRole('checkbox', { name: '订单完成' }).click()
  await button('确定').click()
  await total(countOf(({ ordSts }) => ordSts === '14'))
  // The value Y came with the tab and the user didn't touch it. In the first test he chose it
  // himself, and there it was stored.
  expect(getStorage('abandonCarIsExistedFlg')).toBeUndefined()
})

test('a search leaves an own tab together with its filter', async () => {
  await openApp('/pages/index/index')
  await configure([
    { name: '取消', isShow: true, isDefault: 'N', filterCondition: '{"ordStsList":["16"]}' },
    { name: '全部', value: '', isShow: true, isDefault: 'Y' },
  ])
  await navigateTo(route)
  await total(countOf(({ ordSts }) => ordSts === '16'))
  await search('2021款')
  await total(countOf(({ carBrand }) => carBrand.includes('2021款')))
  // Had the filter of 取消 stayed, the total above would cover just the matches with status 16. 全部
  // is the second tab here, so the list can't rely on a fixed place for it.
  await expect.element(tab('全部')).toHaveAttribute('aria-selected', 'true')
})

test.each([
  [['SELLER'], '销售'],
  [['PURC', 'SELLER'], '采购'],
])('with the role %s the list starts with %s', async (roles, name) => {
  await openApp('/pages/index/index')
  // The list asks for the profile when it opens, so the roles must be set before that. They decide
  // because no tabs are stored.
  users.get('U1')!.roles = roles
  await navigateTo(route)
  await expect.element(tab(name)).toHaveAttribute('aria-selected', 'true')
})
