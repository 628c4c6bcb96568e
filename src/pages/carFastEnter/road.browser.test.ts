/*
 * Follows one car through the whole app: login, entry by a photo of the licence, the list of
 * entered cars and the list of all orders. The steps build on each other, since the later ones
 * look for the car submitted earlier as the first card. The last part filters and scrolls the
 * orders, opens the filter page and comes back, and expects the same cards at the same scroll
 * position.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { carsOf } from '@backend/cars/shown'
import { vinOfSeveral } from '@backend/sample/carModels'
import { openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { opens, photograph, row, tap } from '@tests/form'
import { navigateBack, topPage } from '@/platform/pages'

const scroller = () => document.querySelector('.page.shown .scroll')!
const cards = () => [...document.querySelectorAll('.page.shown article')].map((card) => card.textContent)
const firstCard = (text: string) => expect.poll(() => cards()[0]).toContain(text)

test('a car is entered by photo, found again, and its order listed', async () => {
  await openApp('/pages/login/index', { as: null })
  await page.getByPlaceholder('请输入手机号').fill('13800000001')
  await page.getByPlaceholder('请输入验证码').fill('123456')
  await page.getByText('我已阅读并同意').click()
  await tap(/登\s*录$/)
  await tap('快速录车')
  await opens('pages/carFastEnter/index')
  expect(topPage.value!.query).toEqual({ type: 'sell' })

  await photograph('行驶证')
  // The VIN in the photo fits several models, so the user picks one here before the form is
  // filled.
  await opens('pages/carProcurement/vinOnCar')
  await tap(/3系 2021款 325Li/)
  await expect.element(row('VIN码').getByRole('textbox')).toHaveValue(vinOfSeveral)
  await expect.element(row('车牌号码').getByRole('textbox')).toHaveValue('沪A6K518')
  await expect.element(row('首次上牌日期').getByText('2021-06-18')).toBeVisible()
  await expect.element(row('品牌车型').getByText('宝马 3系 2021款 325Li M运动套装')).toBeVisible()
  await expect.element(row('车身类型').getByText('三厢车')).toBeVisible()

  await row('交易模式').getByRole('button').click()
  await tap('确定')
  await row('交易方').getByRole('button').click()
  await opens('pages/carProcurement/selectDeal')
  await tap(/^安行名车（上海）有限公司/)
  await expect.element(row('交易方').getByText('安行名车（上海）有限公司')).toBeVisible()
  await photograph('对外照片')
  await tap('关闭')
  await tap('提交')
  await opens('pages/index/index')

  await tap('快速录车')
  await tap('选择车辆')
  await opens('pages/carFastEnter/list')
  await firstCard(vinOfSeveral)
  // Two steps back: over the list and over the entry it was opened from.
  await navigateBack(2)

  await tap('查看全部订单')
  await opens('pages/indent/orderQuery/allOrderQuery')
  await firstCard(vinOfSeveral)
  expect(cards()[0]).toContain('已录入')

  await tap('筛选')
  await page.getByRole('checkbox', { name: '经销模式' }).click()
  await tap('确定')
  // Counted at this moment and not written as a fixed number, because the car just entered may be
  // among them.
  const found = carsOf('C1001').filter(({ ownerAccProperty }) => ownerAccProperty === 'PUBLIC').length
  await expect.element(page.getByText(`共找到${found}个订单`)).toBeVisible()
  await firstCard(vinOfSeveral)
  scroller().scrollTop = 3000
  // More than ten cards prove that a further page has come, so the comparison below covers more
  // than a freshly loaded list would show.
  await expect.poll(() => cards().length).toBeGreaterThan(10)
  // Calls still under way could add cards after the snapshot and make it differ for no reason.
  await callsDone()
  const before = { rows: cards(), top: scroller().scrollTop }
  await tap('筛选')
  await opens('pages/indent/orderQuery/queryPages')
  await tap('返回')
  await opens('pages/indent/orderQuery/allOrderQuery')
  await callsDone()
  expect({ rows: cards(), top: scroller().scrollTop }).toEqual(before)
})
