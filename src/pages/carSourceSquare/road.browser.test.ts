/*
 * Follows one car through the whole market, with two users in turn. The manager offers it, a
 * dealer of another company finds it and phones, the manager sees the call among the messages and
 * takes the car down, and the dealer no longer finds it. Each step relies on what the one before
 * left in the backend, so their order can't be changed.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { type Locator, page } from 'vitest/browser'
import { stockOf } from '@backend/cars/stock'
import { orders } from '@backend/cars/store'
import { sources } from '@backend/market/sources'
import { salesContacts } from '@backend/sample/sources'
import { staff } from '@backend/sample/staff'
import { changeUser, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { choose, enter, nextTap, opens, row, tap, tapMore } from '@tests/form'
import { at } from '@/dict/orderStatus'
import { navigateTo } from '@/platform/pages'

const list = 'pages/carSourceSquare/list'
const says = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()
const cards = page.getByRole('article')

async function tapSmall(button: Locator) {
  await nextTap()
  await button.click()
}

async function openSquare(tab: string) {
  await navigateTo(`/${list}`)
  await opens(list)
  await page.getByRole('tab', { name: tab }).click()
}

test('a car whose seller isn’t paid yet is offered to another dealer, who phones about it, and then taken down', async () => {
  const dialled = vi.spyOn(window, 'open').mockReturnValue(null)
  onTestFinished(() => dialled.mockRestore())
  const isOffered = (number: string) => sources.find(({ carOrderNo }) => carOrderNo === number)
  // The car must not be on the square yet, because the test itself puts it there.
  const car = orders.find(
    ({ compId, ordSts, carOrderNo }) => compId === 'C1001' && ordSts === at.paying && !isOffered(carOrderNo),
  )!
  // Gives the car a marked price beforehand; the test later clears the price row and enters its
  // own.
  stockOf(car).prices.carSourceMarkedPrice = '12.8'
  const contact = staff.get(salesContacts.C1001![0]!)!

  await openApp(`/pages/carMent/detail?carId=${car.carId}`)
  await tapMore('上架车源广场')
  await opens('pages/carSourceSquare/upCarSource')
  await choose('销售对接人', contact.name)
  const price = row('车源广场标价(万元)')
  await price.getByRole('button', { name: '清除' }).click()
  await enter(price, '1234.5')
  await tap('确认')
  await opens('pages/carMent/detail')

  // A locator is looked up anew at each use, so this one serves both users and the final check.
  // The entered 1234.5 is shown as 1,234.50, which tells this card from the others.
  const offered = cards.filter({ hasText: '1,234.50万元' })
  await changeUser('standard')
  await openSquare('推荐车源')
  await offered.getByRole('button', { name: '聊一聊' }).click()
  await opens('pages/carSourceSquare/messageDetail')
  await tapSmall(page.getByRole('button', { name: '电话联系' }))
  await says('发起电话联系')
  // The number must be that of the contact chosen in the form.
  expect(dialled).toHaveBeenCalledExactlyOnceWith(`tel:${contact.phone}`, '_self')

  await changeUser('manager')
  await openSquare('消息')
  await cards.filter({ hasText: car.carBrand }).first().click()
  await opens('pages/carSourceSquare/messageDetail')
  await says('发起电话联系')
  await expect.element(offered).toBeVisible()
  await openSquare('我的车源')
  await tapSmall(offered.getByRole('button', { name: '下架车源' }))
  await tap('确定')
  await says('下架成功')

  await changeUser('standard')
  await openSquare('推荐车源')
  // Absence would also hold for a list that hasn't loaded. Waiting for some card and for the
  // running calls makes the last check mean something.
  await expect.poll(() => cards.all().length).toBeGreaterThan(0)
  await callsDone()
  expect(offered.query()).toBeNull()
})
