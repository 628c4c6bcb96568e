/*
 * Runs the stock through the app's own API functions against the sample back end. Each test picks
 * an order by its state, acts on it and reads it back through the API or straight from the store.
 * Approvals are decided by a helper, and a few tests change an order directly to reach a state
 * quickly. Since they all write to the same stores, the records are renewed before each one.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { homepageQuery } from '@/api/carInfo'
import {
  enterTimeUpt,
  inventoryDetailQuery,
  inventoryListQuery,
  inventoryStsUpt,
  type InventoryFilter,
} from '@/api/inventory'
import { quickEnterDelete } from '@/api/orderChange'
import { quickEnterDetail, quickEnterSubmit, type QuickEntry } from '@/api/quickEnter'
import { carPicVerify, picCompletion } from '@/api/share'
import { positionUpdate } from '@/api/storePosition'
import { approvals } from '@/dict/approval'
import { goOn } from './cars/moves'
import { orders } from './cars/store'
import { freshRecords, without } from './core/records'
import { now } from './core/time'
import { flows } from './core/workflow'

// Tests change orders in place, and one of them switches to another user, so both the records and
// the caller are set again.
beforeEach(() => {
  freshRecords()
  callAs('U1')
})

/**
 * Just the total is read, so the page size doesn't matter. The filter is spread last and may
 * override the defaults.
 */
const totalOf = async (filter: InventoryFilter) =>
  (await inventoryListQuery({ pageNum: 1, pageSize: 10, abandonCarIsExistedFlg: 'N', ...filter })).totalElements

// Runs once without a store and once for D16, as counts and lists must narrow down in the same
// way.
test.each([undefined, 'D16'])('each count is that of the list behind it, in store %s', async (sellBelongDeptId) => {
  const counts = await homepageQuery({ sellBelongDeptId })
  // Pairs each block of the home page with the filter that its entries open. Most codes go into a
  // list, but inventoryCheckSts takes a single one.
  const lists: [keyof typeof counts, (code: string) => InventoryFilter][] = [
    ['carInventoryList', (code) => ({ inventoryStsList: [code] })],
    ['carInventoryCarStatusList', (code) => ({ carBizStatusList: [code] })],
    ['carPriceStatusList', (code) => ({ carBizStatusList: [code] })],
    ['carStoreStatusList', (code) => ({ carBizStatusList: [code] })],
    ['inventoryCheckList', (code) => ({ inventoryCheckSts: code })],
  ]
  for (const [block, filterOf] of lists) {
    const entries = counts[block] as { countNameKey: string; countValue: number }[]
    const behind = entries.map(({ countNameKey }) => totalOf({ ...filterOf(countNameKey), sellBelongDeptId }))
    expect(entries.map(({ countValue }) => countValue)).toEqual(await Promise.all(behind))
    // Without this a block of zeros over empty lists would pass and prove nothing.
    expect(entries.some(({ countValue }) => countValue > 0)).toBe(true)
  }
})

test('a car leaves the stock only when that is approved', async () => {
  const { carId, carOrderNo } = orders.find(({ ordSts, compId }) => ordSts === '09' && compId === 'C1001')!
  const statusOf = async () => (await inventoryDetailQuery({ carId })).carInfoVo.inventorySts
  // Lending out takes effect at once, in contrast to OUTBOUND below, which leaves the status alone
  // until it is approved.
  await inventoryStsUpt({ carId, carOrderNo, inventorySts: 'LENDOUT' })
  expect(await statusOf()).toBe('LENDOUT')
  await positionUpdate({ carId, positionId: '601' })
  await inventoryStsUpt({ carId, carOrderNo, inventorySts: 'OUTBOUND', carPositionId: '601' })
  expect(await statusOf()).toBe('LENDOUT')
  // It was to stay where it stood, which may be elsewhere by now.
  await positionUpdate({ carId, positionId: '602' })
  // The request named position 601, but the car has moved to 602 since. Approval must change the
  // status and not bring the old position back.
  decideAll(approvals.stockStatus, carOrderNo, 'S')
  expect(await statusOf()).toBe('OUTBOUND')
  expect((await inventoryDetailQuery({ carId })).carInfoVo.carPositionId).toBe('602')
  // For this user the car is refused as one that doesn't exist.
  callAs('U3')
  await expect(inventoryDetailQuery({ carId })).rejects.toThrow('车辆不存在')
})

test('the stock shows an approved price', async () => {
  // Takes a price request of the sample that still waits for its decision; its record holds the
  // price applied for.
  const { carOrderNo, networkPrice } = flows.find(({ type, state }) => type === '140' && state === 'TO_AUDIT')!.record
  const { carId } = orders.get(carOrderNo!)!
  const priceOf = async () => (await inventoryDetailQuery({ carId })).carInfoVo.networkPrice
  // The prices must differ beforehand, or the last check would hold without any approval.
  expect(await priceOf()).not.toBe(networkPrice)
  decideAll(approvals.priceMarks, carOrderNo!, 'S')
  expect(await priceOf()).toBe(networkPrice)
})

test('a car is in stock from its purchase on, or from the day that the company sets', async () => {
  const order = orders.find(({ ordSts, compId }) => ordSts === '07' && compId === 'C1001')!
  const { carId, carOrderNo, purcPrice } = order
  const read = async () => (await inventoryDetailQuery({ carId })).carInfoVo
  expect((await read()).enterTime).toBeUndefined()
  // Paying the full price directly and letting the order go on stands in for the payment steps.
  // The car then enters the stock with 0 days.
  order.paidAmt = purcPrice
  goOn(order)
  expect(await read()).toMatchObject({ enterTime: expect.any(String), inventoryDays: 0 })
  await enterTimeUpt({ carId, carOrderNo, enterTime: '2026-01-01 08:00' })
  expect((await read()).inventoryDays).toBeGreaterThan(300)
})

test('the stock is sorted by when cars came and went, also those that were just entered or sold', async () => {
  // One row in descending order is the latest car, so each check below asks whether the car just
  // touched comes first.
  const list = async (sortBy: string) =>
    (await inventoryListQuery({ pageNum: 1, pageSize: 1, sortBy, sortOrder: 'DESC' })).content[0]
  const trader = { traderId: 'T111', traderName: '陈立' }
  // Entered without a price, and still expected at the top with its creation time and trader.
  await quickEnterSubmit({ ...trader, vinNo: 'LSVAB41H5KN128834', carCatetory: 'SECOND_HAND_CAR', purcPrice: '' })
  expect(await list('ENTER_TIME')).toMatchObject({
    vinNo: 'LSVAB41H5KN128834',
    createTime: expect.stringMatching(/^\d{4}-/),
    tradePersonName: '陈立',
  })

  const { vinNo, sale } = orders.find(({ ordSts, compId }) => ordSts === '14' && compId === 'C1001')!
  // Written straight into the sale, so that this car is the last one that went out.
  sale!.completedAt = now()
  expect((await list('OUT_TIME'))!.vinNo).toBe(vinNo)
})

test('an edited entry leaves alone what has become of the car meanwhile', async () => {
  const { carId, carOrderNo, vinNo } = orders.find(({ ordSts, compId }) => ordSts === '00' && compId === 'C1001')!
  // The entry is read before the car is moved and therefore holds the older state. Saving it must
  // change the mileage and keep the new location.
  const entry = without(await quickEnterDetail({ vinNo }), 'kvrsFileDtoList') as QuickEntry
  await positionUpdate({ positionId: '604', carId })
  const { inventoryLocation } = orders.get(carOrderNo)!
  await quickEnterSubmit({ ...entry, mileage: '3.3' })
  expect(orders.get(carOrderNo)).toMatchObject({ mileage: '3.3', inventoryLocation })

  await quickEnterDelete({ carOrderNo })
  // Once the car is deleted, the same entry must be refused rather than create the car again.
  await expect(quickEnterSubmit(entry)).rejects.toThrow('该车辆已不在录入状态，无法编辑')
})

test('a car that is entered once more loses nothing, unless its entry is edited', async () => {
  const at = (status: string) => orders.find(({ ordSts, compId }) => ordSts === status && compId === 'C1001')!
  const { carOrderNo, vinNo, purcPrice, carColor, ordCarFiles } = at('00')
  // Typed in afresh, not read from the stored entry. Its empty price and empty file list must not
  // wipe what is known, while the mileage that it does give is taken over.
  const again = { vinNo, carCatetory: 'SECOND_HAND_CAR', purcPrice: '', mileage: '5.1', kvrsFileDtoList: [] }
  await quickEnterSubmit(again)
  expect(orders.get(carOrderNo)).toMatchObject({ purcPrice, carColor, ordCarFiles, mileage: '5.1' })

  // Starts from the stored entry, so it counts as an edit, and here empty values do clear the
  // fields.
  await quickEnterSubmit({ ...((await quickEnterDetail({ vinNo })) as QuickEntry), purcPrice: '', mileage: '' })
  expect(await quickEnterDetail({ vinNo })).toMatchObject({ purcPrice: '', mileage: '' })
  // A car in state 09 already has a purchase order and can't be entered again.
  await expect(quickEnterSubmit({ vinNo: at('09').vinNo })).rejects.toThrow('该车辆已有采购订单')
})

test('the last photo of a kind can be taken out', async () => {
  const { carOrderNo } = orders.find(({ ordSts, compId }) => ordSts === '09' && compId === 'C1001')!
  // A kind sent with no files means that its photos are gone, which differs from not sending the
  // kind at all. The photo check then asks for them.
  await picCompletion({ carOrderNo, kvrsFileDtoList: [{ fileType: 'OUT', filePathVoList: [] }] })
  expect((await carPicVerify({ carOrderNo })).status).toBe('NEED')
})
