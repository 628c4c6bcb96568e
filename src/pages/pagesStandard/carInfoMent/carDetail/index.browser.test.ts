/*
 * Tests the page of a standard car for a user who may do everything and for one who may do little.
 * The answers about money are replaced, once by amounts and once by a refusal, while the car
 * itself comes from the sample store. The bottom buttons are compared as a whole list, which shows
 * both what is there and what is missing.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { pageOf } from '@backend/core/lists'
import { answerInstead, openApp } from '@tests/app'
import { tap, tapMore } from '@tests/form'
import { feeList, receAndPayment } from '@/api/carInfo'
import { useUserStore } from '@/store/user'

/**
 * A car in stock, so that no action is hidden for being scrapped from the start.
 */
const { carId } = orders.find(({ compId, inventorySts }) => compId === 'C1002' && inventorySts === 'STORAGE')!
const openCar = () => openApp(`/pages/pagesStandard/carInfoMent/carDetail/index?carId=${carId}`, { as: 'standard' })

/**
 * Compares names and order exactly, and polls because the buttons change only after a reload.
 */
const actionsAre = (...names: string[]) => {
  const buttons = () => [...document.querySelectorAll('.car-bottom-view button')]
  return expect.poll(() => buttons().map(({ textContent }) => textContent!.trim())).toEqual(names)
}

test('a car tells its money and its colour, leaves the store and is scrapped for good', async () => {
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  const bought = { contractSum: 2, actReceAmount: '3.5', contractCountAmt: '118.6' }
  answerInstead(receAndPayment, () => ({ purcPayAmtRspVo: bought }))
  // Forty fees of 35.5 make the 1420 of the total. They come in pages, so finding 停车费39 below
  // shows that the list went on to its end.
  const spent = Array.from({ length: 40 }, (_, id) => ({ id: `F${id}`, feeNm: `停车费${id}`, feeAmt: '35.5' }))
  answerInstead(feeList, (asked) => ({
    incomeFeeAmt: null,
    payFeeAmt: '1420',
    payFeeListRspVoPage: pageOf(spent, asked),
    incomeFeeListRspVoPage: { content: [], totalElements: 0 },
  }))
  await openCar()
  const purchase = page.getByRole('button', { name: /采购信息/ })
  await expect.element(purchase).toHaveTextContent('签约2份合同付款3.50/118.60万元')
  const colour = page.getByText('车辆颜色').element().closest('.car-info-item')!
  colour.querySelector('button')!.click()
  // What is copied is the name of the colour, not its code.
  expect(copied).toHaveBeenCalledWith('深灰色')

  await page.getByRole('tab', { name: '费用管理' }).click()
  await expect.element(page.getByText('-1,420.00')).toBeVisible()
  await expect.element(page.getByText('停车费39')).toBeInTheDocument()
  await expect.element(page.getByRole('tab', { name: '收入' })).toHaveTextContent('收入0')

  await tap('微店下架')
  // Four actions have room; the others, scrapping among them, are behind 更多.
  await actionsAre('库存状态', '价格标记', '费用登记', '微店上架', '更多')
  await tapMore('标注废弃')
  await tap('确定')
  await actionsAre('录入备注', '资料修改')
})

test('who may do little sees little, and the page does without the money', async () => {
  answerInstead(receAndPayment, () => refuse('系统繁忙'))
  await openCar()
  // Set once the page is open, so buttons and tabs have to follow the change.
  useUserStore().permissions = ['car:purc:detail']
  // The one action that asks for no permission.
  await actionsAre('修改入库日期')
  // The refused call leaves dashes in place of the amounts, and the rest of the page still works.
  await expect.element(page.getByRole('button', { name: /采购信息/ })).toHaveTextContent('签约-付款-')
  expect(page.getByText('销售信息').query()).toBeNull()
  const tabs = page.getByRole('tab').elements()
  expect(tabs.map(({ textContent }) => textContent)).toEqual(['车辆信息', '意向客户', '备注轨迹'])
})
