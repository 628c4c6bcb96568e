/*
 * Follows cars of the stock through the same calls that the app makes: adding, editing, pricing,
 * selling and discarding, and then reads lists, overview and history to see what came of it. The
 * tests start as user U3 on fresh records; the one about the full edition switches to U1. Counts
 * are compared with the state before or with the matching list, so they don't depend on how many
 * sample cars there are.
 */
import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import {
  addCarInfo,
  carAbolish,
  carInfoUpdate,
  homepageQuery,
  paramTrack,
  queryDetail,
  type StdCarRecord,
} from '@/api/carInfo'
import { inventoryDetailQuery, inventoryListQuery, inventoryStsUpt } from '@/api/inventory'
import { inventoryDetailQry } from '@/api/inventoryCheck'
import { priceMarkDetail, priceMarkUpt } from '@/api/priceMark'
import { orders } from './cars/store'
import { freshRecords } from './core/records'

beforeEach(() => {
  freshRecords()
  callAs('U3')
})

const newCar: StdCarRecord = {
  vinNo: 'LSVAB41H5KN128834',
  carBrand: '大众 帕萨特',
  carModelId: '',
  engineNo: 'CEA128834',
  vehicleLicenseOwner: '沈佳',
  purcPrice: '86000',
  inventorySts: 'NOT_MARK',
  microStoreSts: 'PUTAWAY',
  kvrsFileDtoList: [],
}

const listed = async () => (await inventoryListQuery({ pageNum: 1, pageSize: 50, productCode: 'STD' })).content
const find = async () => (await listed()).find(({ vinNo }) => vinNo === newCar.vinNo)!

test('a car is added, described, marked and sold, and the overview counts it', async () => {
  const countOf = async (status: string) =>
    (await homepageQuery({})).carInventoryList.find(({ countNameKey }) => countNameKey === status)!.countValue
  // Taken before the car is added, as the sample data has cars of its own in both states.
  const [unmarked, gone] = [await countOf('NOT_MARK'), await countOf('OUTBOUND')]
  await addCarInfo(newCar)
  await expect(addCarInfo(newCar)).rejects.toThrow('该车辆已在库中')
  // One more, not two: the refused second attempt must leave no car behind.
  expect(await countOf('NOT_MARK')).toBe(Number(unmarked) + 1)

  const { carId, carOrderNo } = await find()
  // The photos are split off, and the edit below sends an empty list instead, so that `stored`
  // holds plain data. The price was sent as text and comes back as a number.
  const { kvrsFileDtoList: _, ...stored } = await queryDetail({ carOrderNo })
  expect(stored).toMatchObject({ engineNo: 'CEA128834', vehicleLicenseOwner: '沈佳', purcPrice: 86000 })
  const edited = { ...stored, mileage: '4.2', kvrsFileDtoList: [] }
  await carInfoUpdate({ ...edited, carBizScene: 'CAR_UPT' })
  // The current marks are read and sent back with one change, so the history names the base price
  // alone.
  await priceMarkUpt({ ...(await priceMarkDetail({ carId })), carId, salesBasePrice: '9.1' })
  const sold = { sellPrice: '95000', sellCompleteTime: '2026-12-24 10:00:00' }
  await inventoryStsUpt({ carId, inventorySts: 'OUTBOUND', ...sold })

  const { carInfoVo, innerPriceVo, sellCompleteTime } = await inventoryDetailQuery({ carId })
  expect(carInfoVo).toMatchObject({ inventorySts: 'OUTBOUND', mileage: '4.2' })
  expect([innerPriceVo?.sellPrice, sellCompleteTime]).toEqual([sold.sellPrice, sold.sellCompleteTime])
  expect(await countOf('OUTBOUND')).toBe(Number(gone) + 1)
  const { content } = await paramTrack({ bizNo: carOrderNo, pageNum: 1, pageSize: 10 })
  // The newest step comes first. Adding a car logs the purchase price before the car itself, which
  // is why that price stands last. The edit sends the stored price and status again, and neither
  // leaves a line of its own.
  expect(content.map(({ funcNm }) => funcNm)).toEqual([
    '销售价',
    '车辆库存状态',
    '价格标记',
    '车辆信息',
    '车辆信息',
    '采购价',
  ])
  // A selling price is in yuan, a marked price in units of 10,000 yuan, so 9.1 means 91,000 yuan.
  expect([content[0]!.content, content[2]!.content]).toEqual(['未填 → 95,000.00元', '销售底价 未标价 → 9.1万元'])
})

test('a discarded car doesn’t stand in the way of its VIN, which leads to the newer one', async () => {
  await addCarInfo(newCar)
  const { carId } = await find()
  await carAbolish({ carId, inventorySts: 'ABOLISH' })
  await addCarInfo(newCar)
  // Two orders now have this VIN. The search must give the newer one, and the attempt below shows
  // that this one blocks the VIN again.
  expect((await inventoryDetailQry({ vinNo: newCar.vinNo })).carId).not.toBe(carId)
  await expect(addCarInfo(newCar)).rejects.toThrow('该车辆已在库中')
})

test('all photos of a car can still be seen after it was saved', async () => {
  const { carOrderNo } = (await listed())[0]!
  const { kvrsFileDtoList, ...stored } = await queryDetail({ carOrderNo })
  // If the list were empty, the comparison at the end would hold even when saving lost every
  // photo.
  expect(kvrsFileDtoList!.length).toBeGreaterThan(10)
  await carInfoUpdate({ ...stored, kvrsFileDtoList, carBizScene: 'CAR_UPT' })
  expect((await queryDetail({ carOrderNo })).kvrsFileDtoList).toEqual(kvrsFileDtoList)
})

test('in the full edition only a car that was merely entered gets another purchase price', async () => {
  callAs('U1')
  // Takes the first order of the company in the given state, so both calls for "09" work on the
  // same car. The order is read from the store afterwards, not from an answer.
  const change = async (status: string, more: Partial<StdCarRecord>) => {
    const { carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === status)!
    const { kvrsFileDtoList: _, ...stored } = await queryDetail({ carOrderNo })
    await carInfoUpdate({ ...stored, ...more, kvrsFileDtoList: [], carBizScene: 'CAR_UPT' })
    return orders.get(carOrderNo)
  }
  // The stored purchase price is sent along unchanged, which must pass even where another price is
  // refused.
  expect(await change('09', { mileage: '4.2' })).toMatchObject({ mileage: '4.2' })
  await expect(change('09', { purcPrice: 1 })).rejects.toThrow('采购价已经约定')
  expect(await change('00', { purcPrice: 1 })).toMatchObject({ purcPrice: 1 })
})

test('each age counts the cars that its list shows; those that have left count nowhere', async () => {
  const { inventoryDetailVoList } = await homepageQuery({})
  for (const { inventoryDayTypeValue, carNum } of inventoryDetailVoList) {
    // "15-30" gives a start and an end; "90" has no hyphen, so its end is undefined and the range
    // stays open.
    const [inventoryDaysStart, inventoryDaysEnd] = inventoryDayTypeValue.split('-')
    const { content } = await inventoryListQuery({ pageNum: 1, pageSize: 50, inventoryDaysStart, inventoryDaysEnd })
    // The list is read as one page of 50, so this comparison holds while no age has more cars than
    // that.
    expect(content).toHaveLength(Number(carNum))
    expect(content.filter(({ inventorySts }) => ['OUTBOUND', 'ABOLISH'].includes(inventorySts))).toEqual([])
  }
  // Proves that there is a discarded car to leave out; without one, the check in the loop would
  // say little.
  expect((await listed()).some(({ inventorySts }) => inventorySts === 'ABOLISH')).toBe(true)
})
