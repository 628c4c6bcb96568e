import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { qryPrePurcList } from '@/api/orderForm'
import { addEnteredCar, carPrePurcOrdeCancelr, carPrePurcOrderDetail, queryForPage } from '@/api/prePurchase'
import { move } from './cars/moves'
import { orders } from './cars/store'
import { freshRecords } from './core/records'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

const list = async (filter = {}) => (await queryForPage({ pageNum: 1, pageSize: 20, ...filter })).content
const newest = async () => (await list())[0]!

test('a pre-purchase follows the order of its car, and its paid deposit can be deducted all the while', async () => {
  const { prePurcNo, carOrderNo, vinNo } = await newest()
  const order = orders.get(carOrderNo!)!
  const status = async () => (await carPrePurcOrderDetail({ prePurcNo })).status
  expect(await status()).toBe('ALRE_PRE_PURC')
  const paid = await qryPrePurcList({ vinNo })
  expect(paid).toEqual([{ ordNo: 'DJ1001', feeNm: '预采定金', payAmount: 5000 }])

  move(order, 'applyPurchase')
  expect(await status()).toBe('PURCING')
  expect(await qryPrePurcList({ vinNo })).toEqual(paid)
  await expect(carPrePurcOrdeCancelr({ prePurcNo })).rejects.toThrow('不能取消')
  order.ordSts = '09'
  expect(await status()).toBe('COMPLETE')
})

test('a car has one pre-purchase at a time, and none once it is being bought', async () => {
  const { prePurcNo, carOrderNo } = await newest()
  await expect(addEnteredCar({ carOrderNo })).rejects.toThrow('该车辆已有预采单')
  await carPrePurcOrdeCancelr({ prePurcNo })
  await addEnteredCar({ carOrderNo })
  expect(await newest()).toMatchObject({ carOrderNo, status: 'ALRE_PRE_PURC' })

  const bought = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === '09')!
  await expect(addEnteredCar({ carOrderNo: bought.carOrderNo })).rejects.toThrow('该车辆已有采购订单')
  await expect(addEnteredCar({})).rejects.toThrow('请选择车辆')
})

test('another company sees none of it', async () => {
  const { prePurcNo } = await newest()
  callAs('U3')
  expect(await list()).toEqual([])
  await expect(carPrePurcOrderDetail({ prePurcNo })).rejects.toThrow('预采单不存在')
})
