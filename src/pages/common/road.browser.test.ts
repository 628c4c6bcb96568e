/*
 * Walks the whole way from a car in stock to a called customer, with the app and its mocked
 * backend in one browser. The store has to be described before a car can be shared, so the first
 * tap on the share button leads to the store settings and the second to the share page. The link
 * that the page copies is then opened as a visitor would, which leaves a new lead in the backend.
 * The test finds that lead on the acquisition page, calls it and sees its status change.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { leads } from '@backend/shares/leads'
import { openApp } from '@tests/app'
import { choose, opens, row, tap, type } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { navigateTo, userBack } from '@/platform/pages'

const says = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()

async function describeStore() {
  await type('门店详细地址', '人民路1号')
  for (const report of ['车辆出险报告', '车辆维保报告', '线下检测报告']) await choose(`分享页面是否展示${report}`, '是')
  await tap('保存')
  await says('保存成功')
}

/** Opens a link as a visitor does; its page finds the share by what stands behind the "#". */
async function visit(link: string) {
  // For a hash such as "#/pages/applet/carShare?shareId=S1" the part after "?" is parsed, since
  // the search of the URL itself does not reach behind the "#". The ID is then appended to the
  // pathname.
  const { pathname, hash } = new URL(link)
  const shareId = new URLSearchParams(hash.split('?')[1]).get('shareId')
  return (await fetch(`${pathname}${shareId}`)).text()
}

test('a shared car brings a customer, who is called', async () => {
  // Both spies keep the test inside the page: the copied text is read back from the first, and the
  // second catches the tel: link.
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  const call = vi.spyOn(window, 'open').mockReturnValue(null)
  const { vinNo, carBrand } = orders.get(orderNumber('2015'))!
  await openApp('/pages/carMent/carMentList/index', { as: 'standard' })
  await page.getByRole('searchbox').fill(vinNo.slice(-6))
  await userEvent.keyboard('{Enter}')
  await says('共找到1个')
  const share = page.getByRole('button', { name: '分享', exact: true })
  await share.click()
  await says('为提升客户效率，请补全店铺信息')
  await tap('确定')
  await opens('pages/shareSet/index')
  await describeStore()
  await userBack()
  await opens('pages/carMent/carMentList/index')

  await share.click()
  await opens('pages/common/shareCarInfo')
  await page.getByPlaceholder('车辆文案...').last().fill('今日推荐')
  await page.getByRole('article').getByRole('checkbox').first().click()
  await tap('朋友圈')
  await says('当前环境不支持微信分享，文案和链接已复制')
  const [text, link] = copied.mock.lastCall![0].split('\n')
  expect(text).toBe('今日推荐')

  // The visit itself creates the lead, so the known ones have to be noted before it. Taken
  // afterwards, the set would hold the new customer too and the search below would find nobody.
  const known = new Set(leads.keys())
  const shown = await visit(link!)
  expect(shown).toContain(carBrand)
  expect(shown).toContain('附1份车况报告')
  const customer = [...leads.values()].find(({ userId }) => !known.has(userId))!

  await navigateTo('/pages/acquisition/index')
  await page.getByRole('tab', { name: '待跟进' }).click()
  await page.getByRole('button', { name: customer.userName }).click()
  await opens('pages/acquisition/userDetail')
  await says(carBrand)
  await tap('拨打电话')
  expect(call).toHaveBeenCalledWith(`tel:${customer.phone}`, '_self')
  await expect.element(row('跟进状态')).toHaveTextContent('已联系')
})
