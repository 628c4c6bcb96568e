/*
 * Checks the profit and the sums that the books tell of a car while its sale or purchase moves on.
 * The tests act as a given user through the API, and reach into the stores of orders, signings and
 * batch sales to pick a fitting sample or to shift a date. Amounts are mostly compared with what
 * was read before a step, so the sample may change as long as a record in the wanted state exists.
 */
import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { batchSellCarCancel } from '@/api/batchSale'
import { bookSumDetail, carDetail, iconDetails } from '@/api/bookkeeping'
import { inventoryStsUpt } from '@/api/inventory'
import { ordFeeList } from '@/api/order'
import { giveUpSigning, submitOfflineSigning } from '@/api/signing'
import { batchSales } from '../batchSales/store'
import type { Order } from '../cars/record'
import { shown } from '../cars/shown'
import { orders } from '../cars/store'
import { freshRecords } from '../core/records'
import { now } from '../core/time'
import { signings, signingsOf } from '../signings/store'
import { movedFor } from '../standard/agreements'
import { profitOf } from './carAccounts'

// Tests change stored records in place, so each needs its own set.
beforeEach(freshRecords)

/**
 * The marked price is required because an unsold car without one has no expected profit. A company
 * without such a car yields undefined, and the test fails where it is used.
 */
const inStock = (compId: string) =>
  orders.find((order) => order.compId === compId && order.ordSts === '09' && Boolean(order.networkPrice))!

test.each<[string, string, Partial<Order>]>([
  ['whose purchase was cancelled', 'C1001', { ordSts: '16' }],
  ['that was discarded', 'C1002', { inventorySts: 'ABOLISH' }],
])('no profit is expected of a car %s', (_, compId, change) => {
  const order = inStock(compId)
  // Shows that a profit was there, so that its absence below is due to the change alone.
  expect(profitOf(order).estGroProfit).toBeGreaterThan(0)
  // Object.assign alters the stored order itself and hands it back.
  expect(profitOf(Object.assign(order, change))).toEqual({ estGroProfitTyp: '05' })
})

test('a signed sale tells the profit before the car has left, also of one that had come back, until it comes back again', async () => {
  callAs('U3')
  const { carId, carOrderNo, carBrand, networkPrice } = inStock('C1002')
  const mark = (inventorySts: string, sellPrice = '', sellCompleteTime = '') =>
    inventoryStsUpt({ carId, inventorySts, sellPrice, sellCompleteTime })
  // Sold and taken back in, the car has a past sale that must no longer set the price.
  await mark('OUTBOUND', '95000', now())
  await mark('STORAGE')
  const profit = async () => Number((await carDetail({ carOrderNo })).estGroProfitInfo!.estGroProfit)
  const before = await profit()
  await submitOfflineSigning({
    carOrderNo,
    carBrand,
    typ: '04',
    modTyp: 'C02',
    signInitiatorId: 'T201',
    contractAmt: '88000.75',
    kvrsFileDtoList: [{ fileType: '115', filePathList: ['paper.jpg'] }],
  } as Parameters<typeof submitOfflineSigning>[0])
  // The marked price counts in units of 10,000, the contract in single ones. Marked at 9.5, the
  // car would lose 95,000 and gain 88,000.75, so its profit falls by 6,999.25; costs and fees stay
  // the same.
  expect(await profit()).toBeCloseTo(before - Number(networkPrice) * 10_000 + 88_000.75, 2)

  const state = () => shown(orders.get(carOrderNo)!).carStatus
  expect(state()).toBe('IN_SALE')
  // Puts the end of the signing before the return to storage above, which then counts as the car
  // coming back from this sale.
  signingsOf(carOrderNo)[0]!.finTime = '2020-01-01 00:00:00'
  expect([state(), await profit()]).toEqual(['TO_SALE', before])
})

test.each(['P', 'S', 'C'])(
  'of a purchase that is signed in the app (%s) the books know what was paid',
  async (state) => {
    callAs('U3')
    const agreement = signings.find(({ typ, modTyp, sts }) => typ === '03' && modTyp === 'C01' && sts === state)!
    const { payCarDetail, unpaidAmt } = await carDetail(agreement)
    const paid = payCarDetail.filter(({ feeNm }) => feeNm === '购车付款').map(({ feeAmt }) => feeAmt)
    const moved = movedFor(agreement)
    // An agreement for which nothing has moved must leave no entry at all, not one of zero.
    expect(paid).toEqual(moved ? [moved] : [])
    // Only a signed purchase leaves a debt: of 80,000 agreed and 30,000 moved, 50,000 is open. In
    // the other two states nothing is owed, whatever the contract says.
    expect(unpaidAmt).toBe(state === 'S' ? Number(agreement.contractAmt) - moved : 0)
  },
)

test.each([
  ['all money of a car', 'U3', 'C1002', true],
  ['its fees alone, by which partners settle', 'U1', 'C1001', false],
])('the list of fees has %s', async (_, user, compId, hasPrice) => {
  callAs(user)
  const { carOrderNo } = orders.find((order) => order.compId === compId && order.ordSts === '14')!
  const { incomeFeeAmt, payFeeAmt } = await ordFeeList({ carOrderNo, pageNum: 1, pageSize: 10 })
  const { incomeAmt, expendAmt } = await carDetail({ carOrderNo })
  // Both sums must agree to count as the same, so for partners a difference in one of them is
  // enough.
  const isSame = incomeFeeAmt === incomeAmt && payFeeAmt === expendAmt
  expect(isSame).toBe(hasPrice)
})

test('what was paid for a sale stays with the company when that is given up, not with the car', async () => {
  // The company's sum comes first, the car's second; the empty filter narrows nothing.
  const income = async (carOrderNo: string) => [
    (await bookSumDetail({} as Parameters<typeof bookSumDetail>[0])).incomeAmt,
    (await carDetail({ carOrderNo })).incomeAmt,
  ]
  async function giveUp(carOrderNo: string, cancel: () => Promise<unknown>) {
    const [whole, ofCar] = await income(carOrderNo)
    // Without money on the car, the comparison after cancelling would prove nothing.
    expect(ofCar).toBeGreaterThan(0)
    await cancel()
    // The entry loses its car but stays in the books, so the whole is unchanged while the car
    // drops to zero.
    expect(await income(carOrderNo)).toEqual([whole, 0])
  }
  callAs('U1')
  const { carBatchSellNo, cars } = batchSales.find(({ batchSts, received }) => batchSts === 'SELLING' && received > 0)!
  await giveUp(cars[0]!.carOrderNo, () => batchSellCarCancel({ carBatchSellNo }))
  // The user changes before giveUp runs, since the sums it reads are those of the caller's
  // company.
  callAs('U3')
  const signing = signings.find(({ typ, modTyp, sts }) => typ === '04' && modTyp === 'C02' && sts === 'S')!
  const { id, carOrderNo } = signing
  await giveUp(carOrderNo, () => giveUpSigning({ id, carOrderNo, typ: '04' }))
})

test('a sale whose contract has ended counts nothing, one that is entered afterwards does', async () => {
  callAs('U3')
  const signing = signings.find(({ typ, modTyp, sts }) => typ === '04' && modTyp === 'C02' && sts === 'S')!
  const { id, carOrderNo } = signing
  const { carId } = orders.get(carOrderNo)!
  const sell = (price: number) =>
    inventoryStsUpt({ carId, inventorySts: 'OUTBOUND', sellPrice: String(price), sellCompleteTime: now() })
  const counted = async () => {
    const { incomeAmt } = await bookSumDetail({} as Parameters<typeof bookSumDetail>[0])
    // The chart covers one year, and sell dates its sales with the present moment, so they fall
    // into it.
    const { saleNum } = await iconDetails({ iconType: '03', year: new Date().getFullYear() })
    return [Number(incomeAmt), Number(saleNum)] as const
  }
  const [income, sales] = await counted()
  // Sold for just what the buyer has already paid, the car adds a sale but no income.
  await sell(movedFor(signing))
  expect(await counted()).toEqual([income, sales + 1])
  await giveUpSigning({ id, carOrderNo, typ: '04' })
  // The car is still marked as gone, yet its sale no longer counts; the buyer's money stays in the
  // income.
  expect(await counted()).toEqual([income, sales])
  // With its end long past, the contract given up no longer stands against a sale entered now.
  signing.finTime = '2020-01-01 00:00:00'
  await sell(95_000)
  expect(await counted()).toEqual([income + 95_000, sales + 1])
})
