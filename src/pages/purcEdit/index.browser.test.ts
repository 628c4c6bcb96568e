import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Order } from '@backend/cars/record'
import { orders } from '@backend/cars/store'
import { refuse, replaceAnswer } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { choose, enter, opens, row, tap } from '@tests/form'
import { applyUpdate, isBlackAccQur } from '@/api/orderForm'
import { navigateTo } from '@/platform/pages'

/** Opens the change of a purchase from the page of its order. */
async function openFor(isWanted: (order: Order) => boolean) {
  await openApp('/pages/index/index')
  const order = orders.find((car) => car.compId === 'C1001' && isWanted(car))!
  const { carId, carOrderNo } = order
  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  await navigateTo('/pages/purcEdit/index', { carId, carOrderNo })
  await expect.element(row('采购合同价(元)')).toBeVisible()
  return order
}

test('a price changes with an approval, and stays entered when it is refused', async () => {
  const order = await openFor(({ ordSts, purcSignMethod }) => ordSts === '07' && !purcSignMethod)
  const { purcPrice, contractInfoList } = order
  await enter('采购合同价(元)', '.5')
  await tap('提交')
  await expect.element(page.getByText('请选择是否重新签订电子合同').last()).toBeVisible()
  await choose('是否重新签订电子合同', '否')

  const restore = replaceAnswer(applyUpdate, () => refuse('系统繁忙'))
  await tap('提交')
  await tap('确认')
  await expect.element(page.getByText('系统繁忙')).toBeVisible()
  expect(order).toMatchObject({ ordSts: '07', purcPrice })
  restore()

  await tap('提交')
  await tap('确认')
  await opens('pages/orderDetail/index')
  expect(order).toMatchObject({ ordSts: '041', purcPrice: purcPrice + 0.5 })
  decideAll('70', order.carOrderNo, 'S')
  expect(order).toMatchObject({ ordSts: '07', contractInfoList })
})

test('a contract on paper stays, and the bank warns of a payee once', async () => {
  const order = await openFor(({ ordSts, purcSignMethod }) => ordSts === '09' && purcSignMethod === 'OFFLINE')
  const { contractOfflineFiles } = order
  answerInstead(isBlackAccQur, () => ({ blackFlag: 'Y', recName: '赵文博' }))
  expect(row('是否重新签订电子合同').query()).toBeNull()
  expect(page.getByText('合同预览').query()).toBeNull()

  await tap('提交')
  await expect.element(page.getByText('赵文博该电子账户已被加入苏商银行黑名单')).toBeVisible()
  await tap('提交')
  await opens('pages/orderDetail/index')
  decideAll('70', order.carOrderNo, 'S')
  expect(order).toMatchObject({ ordSts: '09', contractOfflineFiles })
})
