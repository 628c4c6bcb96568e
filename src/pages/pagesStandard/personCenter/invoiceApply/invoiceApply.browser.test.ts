/*
 * Takes an invoice request from choosing orders to its detail page and back, then revokes one from
 * the record list. The first test checks when the choice of orders survives leaving the page, when
 * the form refuses, and what the backend finally holds. The sample store is read directly, so a
 * request that was wrongly sent shows up even if the page says nothing.
 */
import { expect, test } from 'vitest'
import { type Locator, page } from 'vitest/browser'
import { invoices } from '@backend/dealers/invoices'
import { openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { choose, opens, row, tap, type } from '@tests/form'
import { topPage, userBack } from '@/platform/pages'

const folder = 'pages/pagesStandard/personCenter/invoiceApply'
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const orders = page.getByRole('checkbox')
const chosen = page.getByRole('checkbox', { checked: true })
const texts = (cards: Locator) => cards.elements().map(({ textContent }) => textContent.trim())
/**
 * Relies on the store keeping its entries in the order they were added.
 */
const newest = () => [...invoices.values()].at(-1)!

test('an invoice over two orders is asked for', async () => {
  await openApp(`/${folder}/ordList/index`, { as: 'standard' })
  // Remembered before anything is sent, to prove later that the refused submissions stored
  // nothing.
  const before = newest()
  await expect.element(orders.first()).toBeVisible()
  await tap('去开票')
  await says('请选择需要开票的订单')

  await orders.nth(2).click()
  await tap('发票记录')
  await opens(`${folder}/invoiceList/index`)
  await userBack()
  await callsDone()
  // Looking at the records keeps the choice, whereas coming back from the invoice form, further
  // down, clears it.
  expect(chosen.elements()).toHaveLength(1)
  await tap('去开票')
  await opens(`${folder}/invoiceAdd/index`)
  await userBack()
  await expect.poll(() => chosen.elements()).toHaveLength(0)

  const listed = texts(orders)
  // The orders are ticked third first, then first, and the names are listed in that order because
  // the detail page is expected to keep it.
  const names = [listed[2], listed[0]]
  await orders.nth(2).click()
  await orders.nth(0).click()
  await tap('去开票')
  await says('共选择2个订单进行发票开具')
  const ordList = JSON.parse(topPage.value!.query.ordList!)

  await type('银行账户', '')
  await tap('确定')
  await says('请填写银行账户')
  await type('银行账户', '6222')
  await tap('确定')
  // With the account filled in, the e-mail address is the next thing missing.
  await expect.element(row('电子邮箱')).toHaveTextContent('请填写电子邮箱')
  await type('银行账户', '')
  // An ordinary invoice doesn't need the account, so it may be sent empty; changing the kind also
  // has to remove the message about the e-mail address.
  await choose('发票类型', '普通发票')
  await expect.element(row('电子邮箱')).not.toHaveTextContent('请填写电子邮箱')
  expect(newest()).toBe(before)
  await type('电子邮箱', 'finance@example.com')
  await tap('确定')
  await opens(`${folder}/invoiceSuccess/index`)
  expect(newest()).toMatchObject({ ordList, invoiceCategory: '00', headType: 'C', accountNo: '' })

  await tap('查看发票详情')
  await tap(/1张发票，含2个订单/)
  await opens(`${folder}/ordDetail/index`)
  expect(texts(page.getByRole('article'))).toEqual(names)

  for (const below of ['invoiceDetail', 'invoiceSuccess', 'ordList']) {
    await userBack()
    await opens(`${folder}/${below}/index`)
  }
  // An order that has been invoiced may not be offered again, so the list must have been refreshed
  // on the way back.
  await expect.poll(() => texts(orders)).not.toContain(names[0])
})

test('the list learns of a request that is revoked, and only one on its way can be', async () => {
  await openApp(`/${folder}/invoiceList/index`, { as: 'standard' })
  await page.getByText('失败', { exact: true }).click()
  await says('开票失败')
  await expect.element(page.getByRole('button', { name: '撤销' })).not.toBeInTheDocument()
  await userBack()

  // The card is found by the request time of the newest stored invoice, so it stays the same card
  // while its state changes.
  const asked = page.getByRole('article').filter({ hasText: newest().applyTime })
  await expect.element(asked).toHaveTextContent('开票中')
  await asked.click()
  await tap('撤销')
  await opens(`${folder}/invoiceList/index`)
  await expect.element(asked).toHaveTextContent('已撤销')
})
