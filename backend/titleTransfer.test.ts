import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { backTracking } from '@/api/orderChange'
import { detailQuery } from '@/api/orderRecord'
import { commitTransferOwner, endorseApply } from '@/api/titleTransfer'
import { approvals } from '@/dict/approval'
import { orders } from './cars/store'
import { freshRecords } from './core/records'
import { runningFlow } from './core/workflow'
import { photos } from './sample/photos'

beforeEach(freshRecords)

const transfer = {
  endorseCdtDesc: '已过户',
  transferOwnerDesc: '已过户',
  carNo: '沪A6K518',
  carVehicleType: '小型轿车',
  vehicleLicenseOwner: '顾晓雯',
  kvrsFileDtoList: ['114', '122', '116', '117'].map((fileType) => photos(fileType, '04')),
}

test.each([
  ['endorseApply', endorseApply, '061', '07'],
  ['commitTransferOwner', commitTransferOwner, '09', '10'],
])('%s refuses what is out of turn, incomplete or none of its business', async (_, apply, early, inTime) => {
  const at = (status: string) => orders.find(({ ordSts }) => ordSts === status)!
  const { carOrderNo } = at(inTime)
  callAs('U3')
  await expect(apply({ ...transfer, carOrderNo })).rejects.toThrow('订单不存在')
  callAs('U1')
  await expect(apply({ ...transfer, carOrderNo: at(early).carOrderNo })).rejects.toThrow('订单当前状态不支持该操作')
  await expect(apply({ ...transfer, carOrderNo, carNo: '' })).rejects.toThrow('请完善过户信息')
  await expect(apply({ ...transfer, carOrderNo, kvrsFileDtoList: [] })).rejects.toThrow('请完善图片信息')
  await apply({ ...transfer, carOrderNo })
  await expect(apply({ ...transfer, carOrderNo })).rejects.toThrow('请勿重复提交')
})

test.each([
  [approvals.buyTitle, '072', '073', '09', endorseApply],
  [approvals.saleTitle, '12', '15', '14', commitTransferOwner],
])('an order that waits for its transfer follows approval %s', async (type, waits, returned, done, apply) => {
  callAs('U1')
  const order = orders.find(({ ordSts, carOrderNo }) => ordSts === waits && !!runningFlow(type, { carOrderNo }))!
  const { carOrderNo } = order
  decideAll(type, carOrderNo, 'F')
  expect(order.ordSts).toBe(returned)
  await apply({ ...transfer, carOrderNo })
  expect(order.ordSts).toBe(waits)
  decideAll(type, carOrderNo, 'S')
  expect(order).toMatchObject({ ordSts: done, carNo: transfer.carNo })
})

test.each([
  ['alone', false, '交易已完成。'],
  ['with others', true, undefined],
])('a car that was sold %s asks for its transfer until that is handed in', async (_, isBatch, done) => {
  callAs('U1')
  const order = orders.find(({ ordSts, sale }) => ordSts === '14' && !!sale!.carBatchSellNo === isBatch)!
  const { carOrderNo } = order
  const hint = async () => (await detailQuery({ carOrderNo })).flowHintMsg
  order.sale!.carTransSts = undefined
  expect(await hint()).toBe('交易已完成，请提交卖出过户信息。')
  await commitTransferOwner({ ...transfer, carOrderNo })
  expect(await hint()).toBe(done)
})

test('a financed car that was sold asks for nothing that its page has no place for', async () => {
  callAs('U1')
  const order = orders.find(({ ordSts, sale }) => ordSts === '14' && !sale!.carBatchSellNo)!
  order.sale!.carTransSts = undefined
  order.purcTyp = '01'
  expect((await detailQuery(order)).flowHintMsg).toBe('交易已完成。')
})

test('only a quick sale lacks its transferee', async () => {
  callAs('U1')
  const { carOrderNo } = orders.find(({ ordSts }) => ordSts === '10')!
  await expect(backTracking({ carOrderNo, ownerNm: '顾晓雯', ownerIdCard: '31' })).rejects.toThrow('无需补录过户人')
})
