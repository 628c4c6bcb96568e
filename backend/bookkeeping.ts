/*
 * Answers the calls of the bookkeeping pages. The figures are worked out at each call from the
 * ledger entries the caller may see, and no total is stored here. Journal, sums and download share
 * one filter, so they agree when asked for the same thing. Writing entries and fee items is left
 * to the functions imported for it, whose effects show in the next read.
 */
import {
  accountMakeNote,
  accountNoteUpdate,
  accountSetInsert,
  accountSetUpdate,
  applyList,
  bookJrnDownLoad,
  bookJrnList,
  bookSumDetail,
  carDetail,
  carList,
  costAttributionList,
  deleteExpenseItem,
  feeDetail,
  feeDownList,
  feeSetList,
  flowFilterFee,
  iconDetails,
  noteDetail,
  synchronizedAmt,
  tradDownList,
} from '@/api/bookkeeping'
import { stdCollectionAt } from '@/dict/standardMoney'
import { accountOf, profitOf } from './books/carAccounts'
import { fits, rowOf } from './books/carProfits'
import { bodiesOf, ownBodies } from './books/cars'
import { chartOf } from './books/charts'
import { exportJournal } from './books/exports'
import { itemsIn } from './books/feeItems'
import { isInPeriod, lineOf, matches } from './books/journal'
import { entriesOf, entriesOfCar, entryOf, sumsOf } from './books/ledger'
import { addEntry, changeEntry, shownEntry } from './books/writing'
import { orderOf, orders } from './cars/store'
import { sumOf } from './core/amounts'
import { answer } from './core/answer'
import { wholeLink } from './core/links'
import { newestFirst, pageOf } from './core/lists'
import { allOwn, only } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { addItem, changeItem, deleteItem } from './fees/items'
import { bookCatalogues, catalogued } from './sample/feeItems'
import { staff } from './sample/staff'
import { collections } from './standard/collections'
import type { Party } from './tradeParties/store'

/**
 * The pages know a trade party that bears a fee by bodyId and bodyName.
 */
const asBody = ({ id: bodyId, name: bodyName }: Party) => ({ bodyId, bodyName })

answer(feeSetList, () => ({ data: { content: bookCatalogues } }))
answer(feeDownList, catalogued)
answer(accountSetInsert, addItem)
answer(accountSetUpdate, changeItem)
answer(deleteExpenseItem, ({ id }, caller) => deleteItem(id, caller))

// The entry is looked up for the caller, so an id that belongs to others is not shown.
answer(noteDetail, ({ id }, caller) => shownEntry(entryOf(id, caller)))
answer(accountMakeNote, addEntry)
answer(accountNoteUpdate, changeEntry)
answer(costAttributionList, (carOrderNo, caller) => bodiesOf(orderOf(carOrderNo, caller)).map(asBody))

answer(tradDownList, (_, caller) => ownBodies(caller).map(asBody))
answer(applyList, (_, caller) => allOwn(staff, caller).map(({ carUsrId: id, name }) => ({ id, name })))

answer(feeDetail, (_, caller) => {
  const entries = entriesOf(caller)
  const [year, month, day] = now().slice(0, 10).split('-')
  // The keys are the period types for isInPeriod, and their order is that of the answer. On
  // 2030-04-09 the labels read 04月09日, 2030年04月 and 2030年.
  const periods = { D: `${month}月${day}日`, M: `${year}年${month}月`, Y: `${year}年` }
  const flowList = Object.entries(periods).map(([typ, monthDate]) => ({
    ...sumsOf(entries.filter(({ dealTime }) => isInPeriod(dealTime, typ))),
    typ,
    monthDate,
  }))
  return { data: { flowList } }
})

/** Money that has come in, and of which nobody has told yet what it is for. */
answer(synchronizedAmt, (_, caller) => {
  const waiting = allOwn(collections, caller).filter(
    ({ sts, supplyStatus }) => sts === stdCollectionAt.received && supplyStatus === '01',
  )
  // The status goes back with the sum, so that the page can ask for the list of these same
  // collections.
  return { sumAmt: sumOf(waiting.map(({ amount }) => amount)), supplyStatus: '01' }
})

const journal = (filter: Parameters<typeof matches>[1], caller: Caller) =>
  entriesOf(caller).filter((entry) => matches(entry, filter))

answer(bookJrnList, (query, caller) => {
  // Cut into a page first, so that only the lines to be shown are built.
  const { content, totalElements } = pageOf(journal(query, caller), query)
  return { content: content.map(lineOf), totalElements }
})
// Sums up all that the filter finds, not just the page on display.
answer(bookSumDetail, (filter, caller) => sumsOf(journal(filter, caller)))
answer(bookJrnDownLoad, (filter, caller) => ({ downLoadUrl: wholeLink(exportJournal(journal(filter, caller))) }))

answer(flowFilterFee, (_, caller) => {
  // Read once and shared by the four lists below.
  const entries = entriesOf(caller)
  const of = (catalogTyp: string, feeTyp: 'INCOME' | 'PAY') => itemsIn(entries, { catalogTyp, feeTyp }, caller)
  return {
    costAttribute: ownBodies(caller).map(asBody),
    carFeeIncome: of('CAR_FEE', 'INCOME'),
    carFeePay: of('CAR_FEE', 'PAY'),
    dailyFeeIncome: of('DAILY_FEE', 'INCOME'),
    dailyFeePay: of('DAILY_FEE', 'PAY'),
  }
})

answer(iconDetails, chartOf)

answer(carList, (query, caller) => {
  // Sorted before filtering, which keeps the order, so pages run from the newest car to the
  // oldest.
  const found = newestFirst(allOwn(orders, caller), 'ordCrtTm').filter((order) => fits(order, query))
  const { content, totalElements } = pageOf(found, query)
  // The whole ledger is read once for the page, and each row is worked out from it, instead of
  // reading it again for every car.
  const entries = entriesOf(caller)
  return { content: content.map((order) => rowOf(order, entries)), totalElements }
})

answer(carDetail, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  // Account and estimated profit are both worked out from this one list, so they can't differ in
  // what they count.
  const entries = entriesOfCar(order)
  return {
    ...only(order, 'carBrand', 'vinNo', 'ordSts', 'networkPrice', 'ownerAccProperty', 'ordCarFiles'),
    ...accountOf(order, entries),
    estGroProfitInfo: profitOf(order, entries),
    kvrsFileDtoList: order.ordCarFiles,
    carInfoVo: { ordCarFiles: order.ordCarFiles },
  }
})
