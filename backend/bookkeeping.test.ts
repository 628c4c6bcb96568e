/*
 * Runs the bookkeeping calls together with those for fees, payments, sales and refunds, and checks
 * that one event shows the same amount wherever it is read. Many of the tests read the sums, do
 * something, and compare with the sums from before, so they don't depend on what the sample
 * records add up to. Some steps go through the api, others set or add records directly to reach a
 * state quickly.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import {
  accountMakeNote,
  accountNoteUpdate,
  bookJrnList,
  bookSumDetail,
  carDetail,
  carList,
  type CarProfitFilter,
  costAttributionList,
  feeDetail,
  iconDetails,
  type JournalFilter,
  noteDetail,
  type SentEntry,
  synchronizedAmt,
} from '@/api/bookkeeping'
import { ordFeeDel } from '@/api/fee'
import { expenseItemsPay } from '@/api/feeApplication'
import { inventoryStsUpt } from '@/api/inventory'
import { paySingle, updSingle } from '@/api/paymentHandling'
import { createPayRefundOrd, purchaseInfo } from '@/api/paymentManagement'
import { offSell } from '@/api/sale'
import { receList, receSuppleInfo } from '@/api/standardCollection'
import { approvals } from '@/dict/approval'
import { sumOf } from '@/utils/format'
import { feesPaidFor } from './books/carAccounts'
import { orders } from './cars/store'
import { claimOf } from './collections/claims'
import { take } from './collections/taking'
import { freshRecords } from './core/records'
import { callerOf } from './core/sessions'
import { now } from './core/time'
import { paymentOrders } from './payments/paymentOrders'
import { feeItems } from './sample/feeItems'
import { collections } from './standard/collections'
import { refunds } from './standard/refunds'

// The tests change shared records and the caller, so each one starts with fresh records as U1. A
// switch to U3 doesn't reach the next test.
beforeEach(() => {
  freshRecords()
  callAs('U1')
})

/**
 * Gives the first match, thus the same car on each call as long as its status stays. If the
 * samples have no such car, the test fails on reading from undefined.
 */
const car = (ordSts = '09', compId = 'C1001') => orders.find((one) => one.compId === compId && one.ordSts === ordSts)!
/**
 * Large enough to get a whole list as one page, up to 1000 lines.
 */
const page = { pageNum: 1, pageSize: 1000 }
/**
 * The cast lets a test send just the filters it is about.
 */
const journal = async (filter: Partial<JournalFilter>) =>
  (await bookJrnList({ ...page, ...filter } as Parameters<typeof bookJrnList>[0])).content
const sums = (filter: Partial<JournalFilter> = {}) => bookSumDetail(filter as Parameters<typeof bookSumDetail>[0])

/**
 * A function, not a constant, because car() and now() have to be read after the records were made
 * fresh.
 */
const expense = (): SentEntry => ({
  feeTyp: 'PAY',
  catalogId: 'CAR_FEE',
  feeId: '130',
  carOrderNo: car().carOrderNo,
  carBrand: '',
  feeAmt: '88.8',
  applyId: 'U2',
  dealTime: now(),
  payModId: '602',
  feeAttribute: 'T101',
  remarks: '地库停车',
  kvrsFileDtoList: [{ fileType: 'fee01', filePathVoList: [] }],
})

test('what is entered counts everywhere at once, until it is changed or deleted', async () => {
  const { carOrderNo } = car()
  // Reads five places that one expense must reach: today's sum, the last day in the month's chart,
  // the car's line in the profit list, its account, and its estimated profit. The profit falls by
  // what is spent, so its sign is turned to make all five rise alike.
  const read = async () => {
    // The flow list begins with the day, followed by month and year.
    const today = (await feeDetail({})).data.flowList[0]!
    const chart = await iconDetails({ iconType: '05', year: now().slice(0, 4), month: now().slice(5, 7) })
    const day = chart.feeList!.at(-1)!
    const [profit] = (
      await carList({ ...page, carInfo: car().vinNo } as CarProfitFilter & Parameters<typeof carList>[0])
    ).content
    const { expendAmt, estGroProfitInfo } = await carDetail({ carOrderNo })
    return [today.expendAmt, day.totalPay, profit!.expendAmt, expendAmt, -Number(estGroProfitInfo!.estGroProfit)]
  }
  const before = await read()
  // What the five sums should be once the amount is added to those from the start.
  const more = (amount: number) => before.map((sum) => sumOf([sum, amount]))

  await accountMakeNote(expense())
  expect(await read()).toEqual(more(88.8))
  const [line] = await journal({ carInfo: '地库' })
  const entry = await noteDetail({ id: line!.id })
  expect(entry).toMatchObject({ feeNm: '停车费', payMod: '现金', systemFlag: 'N', carOrderNo })
  // Compared with the sums from before the entry, so the old amount has to be gone: 100 more, not
  // 188.8.
  await accountNoteUpdate({ ...entry, feeAmt: '100', kvrsFileDtoList: [] })
  expect(await read()).toEqual(more(100))
  // An entry must outlive its payment item. It can still be changed, and goes on showing the name
  // 现金.
  feeItems.delete(entry.payModId)
  await accountNoteUpdate({ ...entry, feeAmt: '90', kvrsFileDtoList: [] })
  expect(await noteDetail({ id: entry.id })).toMatchObject({ feeAmt: 90, payMod: '现金' })
  // For U3 the entry doesn't exist, and the refused call must leave it there for U1 to delete.
  callAs('U3')
  await expect(ordFeeDel(entry.id)).rejects.toThrow('流水不存在')
  callAs('U1')
  await ordFeeDel(entry.id)
  expect(await read()).toEqual(before)
})

test('the months of a year add up to it, whichever way they are asked for', async () => {
  // Last year, so that all of its months are over.
  const yearInfo = String(Number(now().slice(0, 4)) - 1)
  const { totalAmt, totalPayAmt, feeList } = await iconDetails({ iconType: '04', year: yearInfo, body: 'ALL' })
  const months = await Promise.all(feeList!.map(({ month }) => sums({ yearInfo, dateInfo: month })))
  // Twelve separate queries must give the chart's yearly balance, and month by month its expenses.
  expect(sumOf(months.map(({ balAmt }) => balAmt))).toBe(totalAmt)
  expect(feeList!.map((month) => month.totalPay)).toEqual(months.map(({ expendAmt }) => expendAmt))
  // Makes sure the samples include a month with a loss; otherwise negative balances would go
  // untested.
  expect(months.some(({ balAmt }) => Number(balAmt) < 0)).toBe(true)
  // The third way to ask is by first and last day, both of which must count.
  expect((await sums({ startDealTime: `${yearInfo}-01-01`, endDealTime: `${yearInfo}-12-31` })).expendAmt).toBe(
    totalPayAmt,
  )
})

test('an approved fee is unpaid, then an entry that can be deleted but not changed', async () => {
  const { carOrderNo } = car()
  const fee = { feeItem: '130', feeName: '停车费', feeAmount: 77.7, carOrderNo }
  const feeApplyInfoList = [{ carOrderNo, expFeeItemVos: [fee] }]
  await expenseItemsPay({ feeTyp: 'CAR_EXPENSES', traderName: '安行', recInfoId: 'CY1001', feeApplyInfoList })
  // Recognises the fee by name and amount, so no other parking fee of the car may be 77.7.
  const isIt = expect.objectContaining({ feeNm: '停车费', feeAmt: 77.7 })
  const has = expect.arrayContaining([isIt])
  // Not owed before the approval, so the fee must not be listed as unpaid yet.
  expect((await carDetail({ carOrderNo })).unpaidFeeDetail).not.toEqual(has)
  decideAll(approvals.fees, carOrderNo, 'S')
  expect((await carDetail({ carOrderNo })).unpaidFeeDetail).toEqual(has)

  // The approval has just made this payment order, which is taken to be the last one.
  const order = [...paymentOrders.values()].at(-1)
  const payment = await purchaseInfo(order!.children[0]!.ordNo)
  // The payment gets its account first and is paid in the next call. After that the fee must have
  // moved from the unpaid list to the paid one.
  await updSingle({ ...payment, accId: 'A3' })
  await paySingle({ ordNo: payment.ordNo, remarks: '同意', passFlag: '01' })
  const { payCarDetail, unpaidFeeDetail } = await carDetail({ carOrderNo })
  expect(payCarDetail).toEqual(has)
  expect(unpaidFeeDetail).not.toEqual(has)
  const { id } = payCarDetail.find(({ feeAmt }) => feeAmt === 77.7)!
  const entry = await noteDetail({ id })
  // 'Y' marks what the system entered, against 'N' for the entry made by hand in the first test.
  // It can't be changed, but deleting it works.
  expect(entry.systemFlag).toBe('Y')
  await expect(accountNoteUpdate({ ...entry, kvrsFileDtoList: [] })).rejects.toThrow('系统流水不能修改')
  await ordFeeDel(id)
  expect((await carDetail({ carOrderNo })).payCarDetail).not.toEqual(has)
})

test('a settlement stands in the books of trader and broker, and goes as a whole', async () => {
  // Settlement entries are told apart by ids that begin with JS.
  const settlements = () => journal({ carInfo: '' }).then((lines) => lines.filter(({ id }) => id.startsWith('JS')))
  const [line] = await settlements()
  const side = await noteDetail({ id: line!.id })
  // Each side names the other in relatedNo, with the same amount, as income for one and expense
  // for the other.
  const other = await noteDetail({ id: side.relatedNo! })
  expect(other).toMatchObject({ relatedNo: side.id, feeAmt: side.feeAmt })
  expect([side.feeCode, other.feeCode].toSorted()).toEqual(['BROKER_SE_IN', 'TRANSFER_SE_PAY'])
  const count = (await settlements()).length
  await ordFeeDel(side.id)
  // Deleting one side takes the other along, hence two lines fewer.
  expect(await settlements()).toHaveLength(count - 2)
})

test('what has come in stays in the books, but not with the car once its sale is cancelled', async () => {
  const order = orders.find(({ compId, ordSts, purcTyp }) => compId === 'C1001' && ordSts === '10' && purcTyp === '03')!
  const { carOrderNo } = order
  const read = async () => [(await sums()).incomeAmt, (await carDetail({ carOrderNo })).incomeAmt]
  const before = await read()
  // Read now, because the sale is gone from the order after offSell, while its claim is still
  // looked up and compared.
  const { ordCnlMainNo, sellRecTotalAmt } = order.sale!
  // A function, so that the claim is looked up anew after the cancellation.
  const claim = () => claimOf(ordCnlMainNo, callerOf('U1'))
  take(claim(), { receMode: '01', receAmount: 0.5, paySts: 'S' })
  const after = before.map((sum) => sumOf([sum, 0.5]))
  expect(await read()).toEqual(after)

  // The status is set directly to get the car ready for offSell. By itself it must not change any
  // sum.
  order.ordSts = '091'
  expect(await read()).toEqual(after)
  await offSell({ carOrderNo, cancelReason: '客户改期' })
  expect(order.sale).toBeUndefined()
  // The books keep the 0.5 that came in, while the car has no income any more.
  expect(await read()).toEqual([after[0], 0])
  expect(claim()).toMatchObject({ end: 'N', totalAmount: sellRecTotalAmt })
})

test('fees that were paid back burden no partner, and each car gets its own', async () => {
  const cars = orders.filter(({ compId, ordSts }) => compId === 'C1001' && ordSts === '09').slice(0, 2)
  const costs = () => cars.map((order) => sumOf(feesPaidFor(order).map(({ feeAmt }) => feeAmt)))
  const before = costs()
  // The cars get different fees, 10 + 0 × 20 = 10 and 10 + 1 × 20 = 30, so a mix-up between them
  // or an even split would show.
  const feeApplyInfoList = cars.map(({ carOrderNo }, place) => ({
    carOrderNo,
    expFeeItemVos: [{ feeItem: '130', feeName: '停车费', feeAmount: 10 + place * 20, carOrderNo }],
  }))
  await expenseItemsPay({ feeTyp: 'CAR_EXPENSES', traderName: '安行', recInfoId: 'CY1001', feeApplyInfoList })
  // Both fees were sent in one application, so deciding it by the first car covers the second too.
  decideAll(approvals.fees, cars[0]!.carOrderNo, 'S')
  const { ordNo, children } = [...paymentOrders.values()].at(-1)!
  // Marks the payment as made without going through the payment calls.
  Object.assign(children[0]!, { paySts: 'OS', paymentTime: now() })
  expect(costs()).toEqual([sumOf([before[0]!, 10]), sumOf([before[1]!, 30])])
  const payBack = { feeNm: '停车费', feeId: '130', feeTyp: 'CAR_FEE', payeeId: 'T101', payMode: '07' } as const
  // 40 is the whole order, 10 + 30. Once it has come back, neither car may bear any of it.
  const { prBizNo } = await createPayRefundOrd({ ...payBack, ordNo, payAmount: 40 })
  take(claimOf(prBizNo, callerOf('U1')), { receMode: '01', receAmount: 40, paySts: 'S' })
  expect(costs()).toEqual(before)
})

test('a price is earned once, without what went back of it', async () => {
  callAs('U3')
  const isInSale = (carOrderNo = '') => orders.get(carOrderNo)?.ordSts === '10'
  // Looks for a received collection whose car is still in sale, as the test sells that car itself
  // later on.
  const {
    id: collectionId,
    carOrderNo = '',
    amount,
  } = collections.find((one) => one.sts === 'OS' && isInSale(one.carOrderNo))!
  const balance = async () => Number((await carDetail({ carOrderNo })).balAmt)
  const before = await balance()
  const refund = { compId: 'C1002', collectionId, amount: 1000, createTime: now(), files: [] }
  refunds.add({ ...refund, id: '1', refundNo: 'TK1', refundStatus: 'RS', refundSuccTime: now() })
  refunds.add({ ...refund, id: '2', refundNo: 'TK2', refundStatus: 'RP' })
  // Both refunds of 1000 lower the balance, the finished one in RS and the one in RP.
  expect(await balance()).toBe(before - 2000)
  const sold = { inventorySts: 'OUTBOUND', sellPrice: '150000', sellCompleteTime: now().slice(0, 10) }
  await inventoryStsUpt({ ...sold, carOrderNo, carId: orders.get(carOrderNo)!.carId } as Parameters<
    typeof inventoryStsUpt
  >[0])
  // The sale price takes the place of the collected amount instead of adding to it. With 5000
  // collected, the balance rises by 150000 - 5000 - 2000 = 143000.
  expect(await balance()).toBe(before - amount + 150_000 - 2000)
})

test('cars can have several bodies to bear a fee, one, or none', async () => {
  const cars = orders.filter(({ compId, ordSts }) => compId === 'C1001' && ordSts !== '00')
  const bodies = await Promise.all(cars.map(({ carOrderNo }) => costAttributionList(carOrderNo)))
  // The samples must contain all three cases, or the test would prove less than its name says.
  expect([...new Set(bodies.map(({ length }) => length))].toSorted()).toEqual([0, 1, 2])
})

test('money that came in counts once it is known what for', async () => {
  callAs('U3')
  const { sumAmt, supplyStatus } = await synchronizedAmt({})
  // Filters the list by the status that came with the sum, so both should cover the same
  // collections.
  const filter = { supplyStatusList: [supplyStatus], stsList: ['OS'], relatedContractFlgList: [] as string[] }
  const rows = await receList({ ...page, carInfo: '', vinNo: '', ...filter } as unknown as Parameters<
    typeof receList
  >[0])
  expect(sumOf(rows.content.map(({ totalAmount }) => totalAmount))).toBe(sumAmt)
  const { id, totalAmount } = rows.content[0]!
  const before = Number((await sums()).incomeAmt)
  const told = { id, payeeId: 'T201', payRemarks: '', salesFlg: 'N', feeTyp: 'DAILY_FEE', feeId: '221' }
  await receSuppleInfo(told as Parameters<typeof receSuppleInfo>[0])
  // Once its purpose is told, the amount moves: income rises by it and the waiting sum falls by
  // the same.
  expect((await sums()).incomeAmt).toBe(sumOf([before, totalAmount]))
  expect((await synchronizedAmt({})).sumAmt).toBe(sumOf([sumAmt, -Number(totalAmount)]))
})
