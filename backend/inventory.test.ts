import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { homepageQuery } from '@/api/carInfo'
import { inventoryDetailQuery, inventoryListQuery, inventoryStsUpt, type InventoryFilter } from '@/api/inventory'
import { orders } from './cars/store'
import { freshRecords } from './core/records'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

const totalOf = async (filter: InventoryFilter) =>
  (await inventoryListQuery({ pageNum: 1, pageSize: 10, abandonCarIsExistedFlg: 'N', ...filter })).totalElements

test.each([undefined, 'D16'])('each count is that of the list behind it, in store %s', async (sellBelongDeptId) => {
  const counts = await homepageQuery({ sellBelongDeptId })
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
    expect(entries.some(({ countValue }) => countValue > 0)).toBe(true)
  }
})

test('a car leaves the stock only when that is approved', async () => {
  const { carId, carOrderNo } = orders.find(({ ordSts, compId }) => ordSts === '09' && compId === 'C1001')!
  const statusOf = async () => (await inventoryDetailQuery({ carId })).carInfoVo.inventorySts
  await inventoryStsUpt({ carId, carOrderNo, inventorySts: 'LENDOUT' })
  expect(await statusOf()).toBe('LENDOUT')
  await inventoryStsUpt({ carId, carOrderNo, inventorySts: 'OUTBOUND' })
  expect(await statusOf()).toBe('LENDOUT')
  decideAll('130', carOrderNo, 'S')
  expect(await statusOf()).toBe('OUTBOUND')
  callAs('U3')
  await expect(inventoryDetailQuery({ carId })).rejects.toThrow('车辆不存在')
})
