/*
 * Tests sharing through the same api functions that the app calls, from the link to the customer
 * it brings in, plus the store's description and the price texts. callAs sets who is calling from
 * then on, so its place among the steps matters. Some tests change records directly, which the
 * backend then sees.
 */
import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { inventoryDetailQuery } from '@/api/inventory'
import {
  gainShareId,
  priceTagInfo,
  qryShare,
  updateContacted,
  updateShare,
  userDetail,
  userList,
  userNum,
} from '@/api/share'
import { orders } from './cars/store'
import { freshRecords } from './core/records'
import { backend } from './index'

// The tests alter prices, stores and leads, so each has to start from new records.
beforeEach(freshRecords)

const onSale = (compId: string) => orders.find((order) => order.compId === compId && order.ordSts === '09')!
/**
 * A page large enough that the lead looked for doesn't fall on a later one.
 */
const everybody = { pageNum: 1, pageSize: 1000 }

const share = (carOrderNo: string) =>
  gainShareId({ shareType: 'ALONE_CAR', shareSource: 'MERC_APP', shareUrl: 'pages/applet/carShare?', carOrderNo })

test('who opens a shared car first becomes a customer to follow up, once', async () => {
  callAs('U1')
  const { carId, carOrderNo, carBrand } = onSale('C1001')
  const before = await userNum()
  const { shareId } = await share(carOrderNo)
  // Opened twice on purpose: the count below may rise by one only.
  for (let times = 0; times < 2; times++) {
    const page = await backend.request(`/documents/share/${shareId}`)
    expect(await page.text()).toContain(carBrand)
  }
  const waiting = (await userList({ ...everybody, flowerSts: '01' })).content
  const lead = waiting.find(({ userUrl }) => userUrl?.endsWith(shareId))
  expect(lead).toMatchObject({ userOrigin: 'h5', userUrlRemark: carBrand, belongUsrNm: '陈立' })
  expect(await userNum()).toEqual({ userNum: before.userNum + 1 })
  const { intensionCustomerVos } = await inventoryDetailQuery({ carId })
  expect(intensionCustomerVos![0]).toMatchObject({ userId: lead!.userId })

  await updateContacted(lead!)
  // Contacting moves the lead from '01' to '02', which takes it out of the count again.
  expect(await userNum()).toEqual(before)
  // U3 works for the other company, to which neither the customer nor the car may be visible.
  callAs('U3')
  await expect(userDetail(lead!)).rejects.toThrow('客户不存在')
  await expect(share(carOrderNo)).rejects.toThrow('订单不存在')
})

test('a store can be shared once all that visitors need is filled in', async () => {
  callAs('U3')
  // The flag is worked out by the backend, so it is left out of what goes back.
  const { shareInfoFlag, ...store } = await qryShare()
  expect(shareInfoFlag).toBe(false)
  await updateShare({
    ...store,
    carMercProvince: '江苏省',
    carMercCity: '苏州市',
    carMercAddress: '人民路1号',
    showAccidentReport: 'N',
    showMaintenReport: 'Y',
    showDetectionReport: 'Y',
    kvrsFileDtoList: [],
  })
  // The flag turns true even with an empty file list, so photos aren't among the things needed.
  expect(await qryShare()).toMatchObject({ shareInfoFlag: true, mobileNo: store.mobileNo, carMercCity: '苏州市' })
})

test('the texts for a price follow from it; a car without one has none', async () => {
  callAs('U1')
  const car = onSale('C1001')
  car.networkPrice = '8.60'
  // Comparing the values as a list fixes their order too, from the exact price to the vaguest.
  expect(Object.values((await priceTagInfo(car)).dimPriceMap!)).toEqual(['8.60万', '8.X万', 'X万'])
  car.networkPrice = ''
  expect((await priceTagInfo(car)).dimPriceMap).toBeUndefined()
})
