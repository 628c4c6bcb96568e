/*
 * Records who got the title of a quickly sold car, from the order's menu to the form and back. The
 * form names one missing entry at a time, and once it is stored the menu no longer offers it.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { openApp } from '@tests/app'
import { opens, tap, type } from '@tests/form'
import { navigateTo } from '@/platform/pages'

const told = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
const action = page.getByRole('menuitem', { name: '过户人补录' })

test('who got the title of a quickly sold car is recorded once', async () => {
  await openApp('/pages/index/index')
  const { carOrderNo, sale } = orders.find(({ ordSts }) => ordSts === '10')!
  // Set before the order page opens, so that the page reads the sale as a quick one.
  sale!.fastSellFlag = true
  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  await tap('更多')
  await action.click()
  await opens('pages/carSale/additional')

  await tap('提交')
  await told('请输入车主名称')
  await type('车主名称', '顾晓雯')
  await tap('提交')
  await told('请输入车主证件号')
  await type('车主证件号', '310105198503162412')
  await tap('提交')
  await opens('pages/orderDetail/index')
  expect(sale!.transferee).toEqual({ ownerNm: '顾晓雯', ownerIdCard: '310105198503162412' })
  await tap('更多')
  // An item must be visible first, or the next check would pass simply because the menu isn't open
  // yet.
  await expect.element(page.getByRole('menuitem').first()).toBeVisible()
  await expect.element(action).not.toBeInTheDocument()
})
