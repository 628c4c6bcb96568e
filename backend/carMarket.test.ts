/*
 * Drives the car market's API functions as different users and checks their answers, partly
 * against the stores themselves. The first test follows one car from its offer through taking
 * down, a second offer and a change of order status. The second follows a conversation between two
 * users. callAs sets who makes the calls after it, so each block depends on the latest one.
 */
import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import {
  chatMessageList,
  chatRoomCallRelate,
  chatRoomList,
  exchangeOrdInfo,
  getOrdInfo,
  handPushCarSource,
  preHandPushCarSource,
  sourceInfoChat,
  sourceInfoDown,
  sourceInfoList,
  sourceInfoOtherList,
} from '@/api/carMarket'
import { orders } from './cars/store'
import { freshRecords } from './core/records'
import { sources } from './market/sources'

// The tests write to shared stores, down to an order's status, so neither may build on what the
// other leaves.
beforeEach(freshRecords)

const page = { pageNum: 1, pageSize: 50 }
/**
 * Picks an order that no source names, not even one that is down, since the first test later
 * expects exactly one source for it.
 */
const free = () =>
  orders.find((order) => {
    const isOffered = sources.find(({ carOrderNo }) => carOrderNo === order.carOrderNo)
    return order.compId === 'C1001' && order.ordSts === '09' && !isOffered
  })!
const numbers = async (list: typeof sourceInfoList) => (await list(page)).content.map(({ carSourceNo }) => carSourceNo)

test('a car has one source, which others find while it is up', async () => {
  callAs('U1')
  const { carOrderNo } = free()
  await preHandPushCarSource(carOrderNo)
  await handPushCarSource({ ...(await getOrdInfo(carOrderNo)), carOrderNo, price: '12.5', status: 'UP' })
  const [carSourceNo = ''] = await numbers(sourceInfoList)
  expect(sources.get(carSourceNo)).toMatchObject({ carOrderNo, price: '12.5' })
  await expect(preHandPushCarSource(carOrderNo)).rejects.toThrow('该车辆已在车源广场上架')
  expect(await numbers(sourceInfoOtherList)).not.toContain(carSourceNo)

  callAs('U3')
  expect(await numbers(sourceInfoOtherList)).toContain(carSourceNo)
  await expect(sourceInfoDown(carSourceNo)).rejects.toThrow('车源不存在')
  await expect(exchangeOrdInfo(carSourceNo)).rejects.toThrow('车源不存在')

  callAs('U1')
  await sourceInfoDown(carSourceNo)
  // Neither price nor status is named here, yet 12.5 and UP are expected below: a second offer has
  // to start from the earlier price.
  await handPushCarSource({ ...(await getOrdInfo(carOrderNo)), carOrderNo })
  expect(await numbers(sourceInfoList)).toContain(carSourceNo)
  // toMatchObject also compares the length of arrays, so this fails if the second offer adds a
  // source instead of reviving the first.
  expect(sources.filter((source) => source.carOrderNo === carOrderNo)).toMatchObject([{ price: '12.5', status: 'UP' }])

  // Changes the order behind the handlers' back. The source isn't touched, so the list has to look
  // at the order whenever it is read.
  orders.get(carOrderNo)!.ordSts = '14'
  expect(await numbers(sourceInfoList)).not.toContain(carSourceNo)
})

test('who asks and who offers read the same room, and nobody else', async () => {
  callAs('U1')
  const [carSourceNo = ''] = await numbers(sourceInfoList)
  callAs('U3')
  const { roomNo } = await sourceInfoChat(carSourceNo)
  expect(await sourceInfoChat(carSourceNo)).toEqual({ roomNo })
  await chatRoomCallRelate({ roomNo, messageType: '1', content: '发起电话联系' })
  callAs('U1')
  expect((await chatRoomList(page)).content[0]).toMatchObject({ roomNo, latestSendUsrName: '沈佳' })
  // The owner asks about his own source and gets another room, because a room depends on who asks.
  // U3 has no part in that one and is refused.
  const own = await sourceInfoChat(carSourceNo)
  expect(own.roomNo).not.toBe(roomNo)
  callAs('U3')
  await expect(chatMessageList({ ...page, ...own })).rejects.toThrow('对话不存在')
})
