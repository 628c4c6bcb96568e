/*
 * Orders an inspection through the form, first with an outlet and then at the customer's address.
 * The test changes its mind on purpose: the outlet chosen first must not be sent with the order
 * for a visit. The backend's answer carries a payment address, which has to open in a new tab
 * while the app moves on to the list of reports.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp } from '@tests/app'
import { choose, open, opens, row, tap, type } from '@tests/form'
import { type DetectionOrder, reprApply } from '@/api/historyReport'

const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()

test('an inspection is ordered at an outlet or at an address, and paid outside', async () => {
  const orders: DetectionOrder[] = []
  const browser = vi.spyOn(window, 'open').mockReturnValue(null)
  // The order is kept as it was sent, so that the fields that must be empty can be checked too.
  answerInstead(reprApply, (order) => {
    orders.push(order as DetectionOrder)
    return { carQryOrdNo: 'CX1', payUrlFlag: true, url: 'https://pay.example/1' }
  })
  await openApp('/pages/detection/subForm?type=1')
  await type('VIN码', 'LSVAB4188E2201013')
  await page.getByRole('checkbox').click()
  await tap('确定')
  await says('检测网点不能为空')

  // This is the helper for form rows, which hides the global open in this module. The spy above
  // watches window.open.
  open('检测网点')
  await opens('pages/detection/networdPage')
  await tap('请选择城市')
  await tap('上海市')
  await page.getByRole('button', { name: '上海市' }).last().click()
  await page.getByText('营业时间').first().click()
  await opens('pages/detection/subForm')
  await expect.element(row('检测网点')).not.toHaveTextContent('请选择')

  await choose('检测方式', '上门检测')
  // Switching to a visit removes the outlet row, and null is expected for its name and code below.
  expect(row('检测网点').elements()).toHaveLength(0)
  await type('上门地址', '浦东新区世纪大道1号')
  await tap('确定')
  await says('活动价')
  await tap('立即支付')
  await opens('pages/assmainList/index')
  expect(orders).toMatchObject([
    { detectWay: '10', visitAddress: '浦东新区世纪大道1号', providerShop: null, providerShopCode: null },
  ])
  expect(browser).toHaveBeenCalledWith('https://pay.example/1', '_blank', 'noopener')
})
