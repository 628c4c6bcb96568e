/*
 * Checks that the facts of a car order agree in the different answers that show them, and that
 * figures which the caller may not see are hidden. The tests run against the sample records, which
 * are made fresh before each one, so a change in one test cannot reach the next. Every test picks
 * its caller first, since the answers depend on who asks.
 */
import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { orderNumber } from '@tests/orders'
import { loanApplyList } from '@/api/carOrder'
import { detailQueryNew } from '@/api/fullRecord'
import { inventoryListQuery } from '@/api/inventory'
import { editCarCustomerSource, installmentInfoUpdate, ordSellBelongsDeptUpdate } from '@/api/orderChange'
import { detailQuery } from '@/api/orderRecord'
import { carDetailQuery } from '@/api/purchase'
import { sellerInfo } from '@/api/sale'
import { orders } from './cars/store'
import { freshRecords } from './core/records'

beforeEach(freshRecords)

const all = { pageNum: 1, pageSize: 99 }

test('what is changed in the record of a car shows in every list and form', async () => {
  callAs('U1')
  const carOrderNo = orderNumber('1044')
  const { carId } = orders.get(carOrderNo)!
  // Purchase and sale sources go through the same call one after the other. The checks below
  // expect the purchase source to have outlived the second call, which names only the sale.
  await editCarCustomerSource({ carOrderNo, purcCarSourceId: '103', purcCarSourceRemark: '苏州同行' })
  await editCarCustomerSource({ carOrderNo, sellCustomerSourceId: '', sellCustomerSourceRemark: '' })
  await installmentInfoUpdate({ carOrderNo, installmentFlg: 'N', downPayment: '100' })
  await ordSellBelongsDeptUpdate({ carOrderNo, sellBelongsDeptId: 'D12' })

  const row = expect.objectContaining({ carOrderNo })
  const { content } = await loanApplyList({ ...all, purcCarSourceId: '103' } as never)
  // Other orders may have the same source, so this one need only be among them, while the
  // department below must yield this order alone.
  expect(content).toContainEqual(row)
  expect((await inventoryListQuery({ ...all, sellBelongDeptId: 'D12' })).content).toEqual([row])
  expect(await carDetailQuery({ carId })).toMatchObject({ purcCarSourceId: '103', purcCarSourceRemark: '苏州同行' })
  const { buyerInfoVo } = await sellerInfo({ carOrderNo })
  expect(buyerInfoVo).toMatchObject({ installmentFlg: 'N', downPayment: '100', sellCustomerSourceId: '' })
  expect(await detailQueryNew({ carOrderNo })).toMatchObject({
    ordBaseInfoVo: { sellBelongDeptName: '销售部' },
    ordPurcInfoVo: { purcCarSourceName: '同行调车' },
    ordSellInfoVo: { installmentFlg: 'N', buyerTyp: 'P' },
  })
})

test('a car in exchange is told by both orders alike', async () => {
  callAs('U1')
  const bought = orders.get(orderNumber('1007'))
  // The bought order names the sold one, so a single number is enough to find the pair.
  const sold = orders.get(bought!.exchange!.soldOrderNo)
  const { ordPurcInfoVo } = await detailQueryNew(bought!)
  const { ordSellInfoVo } = await detailQueryNew(sold!)
  const { buyerPrice } = sold!.sale!
  expect(ordPurcInfoVo).toMatchObject({ carReplaceFlg: 'Y', replaceVinNo: sold!.vinNo, replaceCarSellAmt: buyerPrice })
  expect(ordSellInfoVo).toMatchObject({ purcReplaceCarFlg: 'Y', purcReplaceCarInfo: { vinNo: bought!.vinNo } })
  expect(ordSellInfoVo!.replaceCarSellDdtAmt).toBe(ordPurcInfoVo!.replaceCarPurcDdtAmt)
})

test('a loan costs nothing more once its car is sold', async () => {
  callAs('U1')
  const order = orders.find(({ ordSts, purcTyp }) => ordSts === '13' && purcTyp === '01')!
  const { ordPurcInfoVo } = await detailQueryNew(order)
  // The days come from two separate answers, and both must give 18 for this order.
  expect([(await detailQuery(order)).buyDays, ordPurcInfoVo!.loanDays]).toEqual([18, 18])
})

test('who has bought a car but doesn’t sell it sees the price of the purchase alone', async () => {
  callAs('U2')
  const { ordPurcInfoVo, ordSellInfoVo } = await detailQueryNew({ carOrderNo: orderNumber('1024') })
  expect(ordPurcInfoVo!.purcPrice).toBeGreaterThan(0)
  // Hidden fields come back as the text '-1', flags and dates included, and are not left out.
  expect(ordSellInfoVo).toMatchObject({ buyerPrice: '-1', installmentFlg: '-1', sellDt: '-1' })
  // For this order U2 is refused even the purchase price, which the order above did show.
  const other = await detailQueryNew({ carOrderNo: orderNumber('1021') })
  expect(other.ordPurcInfoVo).toMatchObject({ purcPrice: '-1', selfPayAmt: '-1' })
})

// The first source is refused because it is not known, the second because the order has no sale
// that could take it.
test.each([
  ['1044', { purcCarSourceId: '201', purcCarSourceRemark: '' }, '来源不存在'],
  ['1015', { sellCustomerSourceId: '112', sellCustomerSourceRemark: '' }, '车辆尚未出售'],
])('order %s doesn’t take the source %o', async (end, change, reason) => {
  callAs('U1')
  await expect(editCarCustomerSource({ carOrderNo: orderNumber(end), ...change })).rejects.toThrow(reason)
})
