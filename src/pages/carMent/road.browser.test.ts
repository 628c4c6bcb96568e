/*
 * Takes one stock car through its detail page in a single long run: status and place, a photo, the
 * highlights and at last a stock-taking. After each of these changes the test asks the API, not
 * the page, for what is stored. The carId and carOrderNo found on the way tie the steps together,
 * and the last expectation builds on the status set in the first step, so the order matters.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { chooseFiles, sampleFile } from '@tests/files'
import { opens, row, tap, tapMore } from '@tests/form'
import { inventoryDetailQuery } from '@/api/inventory'
import { priceTagInfo } from '@/api/share'
import { navigateTo, topPage } from '@/platform/pages'

const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()

test('a car in stock gets another status, place, photos and highlights, and is found in a stock-taking', async () => {
  await openApp('/pages/index/index')
  await tap('库存管理')
  await opens('pages/carMent/list')

  const block = page.getByRole('button', { name: '车辆入库' })
  await expect.element(block).toBeVisible()
  // parseInt reads the leading digits and drops the label behind them. A text without leading
  // digits gives NaN, which fails the next check as well.
  const count = Number.parseInt(block.element().textContent!)
  expect(count).toBeGreaterThan(0)
  await block.click()
  await opens('pages/carMent/carMentList/index')
  await says(`共找到${count}个`)

  await page
    .getByText(/20\d\d款/)
    .last()
    .click()
  await opens('pages/carMent/detail')
  const { carId } = topPage.value!.query as { carId: string }
  // Asks anew on each call, so the expectations see what is stored now and not an answer from
  // before the change.
  const car = async () => (await inventoryDetailQuery({ carId })).carInfoVo
  const { carOrderNo } = await car()

  await tap('库存状态')
  await opens('pages/carMent/footer/inventSts')
  await tap('车辆入库')
  await page.getByText('车辆借出').last().click()
  await page.getByRole('button', { name: '确定' }).first().click()
  await tap(/区\d/)
  await opens('pages/carMent/storeLocationStatus')
  await page.getByRole('radio', { name: '整备车间2号位' }).click()
  await opens('pages/carMent/footer/inventSts')
  await tap('确定')
  await opens('pages/carMent/detail')
  expect(await car()).toMatchObject({ inventorySts: 'LENDOUT', inventoryLocation: '整备车间2号位' })

  const photos = async () => (await inventoryDetailQuery({ carId })).firstPageCarPicVos![0]!.filePathVoList.length
  const before = await photos()
  await tapMore('照片管理')
  await opens('pages/carMent/footer/replenishData')
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('添加图片')
  await tap('相册选择')
  await callsDone()
  await tap('提交')
  await opens('pages/carMent/detail')
  expect(await photos()).toBe(before + 1)

  const highlights = async () => (await priceTagInfo({ carOrderNo })).chooseCarDispList!
  const chosen = await highlights()
  await navigateTo('/pages/carConfig/index', { carOrderNo })
  await page.getByRole('checkbox', { name: chosen[0] }).click()
  await tap('确定')
  await opens('pages/carMent/detail')
  // The click takes the first highlight away, and the others must keep their order: of [a, b, c]
  // remain [b, c].
  expect(await highlights()).toEqual(chosen.slice(1))

  await tap(/最近盘库记录/)
  await opens('pages/carMent/carCheckList/list')
  await tap('新增盘库')
  await opens('pages/carMent/carCheckList/add')
  chooseFiles([await sampleFile('photo.jpg')])
  await row('盘库照片').getByText('添加图片').click()
  await tap('相册选择')
  await tap('关闭')
  await tap('提交')
  await opens('pages/carMent/carCheckList/list')
  // The car was lent out above (LENDOUT), so STORAGE can only come from the stock-taking.
  expect(await car()).toMatchObject({ inventorySts: 'STORAGE', inventoryUsrNm: '陈立' })
})
