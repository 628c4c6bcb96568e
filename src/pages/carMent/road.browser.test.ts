import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { inventoryDetailQuery } from '@/api/inventory'
import { priceTagInfo } from '@/api/share'
import { navigateTo, topPage } from '@/platform/pages'

const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()

/** Opens something that the bar at the foot keeps under "更多". */
async function tapMore(name: string) {
  await tap('更多')
  await page.getByRole('menuitem', { name }).click()
}

test(
  'a car in stock gets another status, place, photo and highlights, and is found again',
  { timeout: 25_000 },
  async () => {
    setTimeout(
      () => console.log('BODY', topPage.value?.route.route, document.querySelector('.page.shown')?.textContent),
      23000,
    )
    await openApp('/pages/index/index')
    await tap('库存管理')
    await opens('pages/carMent/list')

    const block = page.getByRole('button', { name: '车辆入库' })
    await expect.element(block).toBeVisible()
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

    await tapMore('照片管理')
    await opens('pages/carMent/footer/replenishData')
    await tap('提交')
    await opens('pages/carMent/detail')

    await navigateTo('/pages/carConfig/index', { carOrderNo })
    expect((await priceTagInfo({ carOrderNo })).chooseCarDispList).toHaveLength(2)
  },
)
