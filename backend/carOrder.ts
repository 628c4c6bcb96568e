/*
 * Lists a company's orders by filter, sort and page, and finds cars by a list of VINs. Both
 * handlers begin with carsOf for the caller's company, so other companies' orders don't come into
 * play. In the list, matches decides what stays, and seenBy adds what depends on the user, for the
 * rows of the page alone.
 */
import { batchQueryCarInfo, type CarOrderFilter, loanApplyList } from '@/api/carOrder'
import { formOf } from './cars/applications'
import { carsOf, type ShownOrder } from './cars/shown'
import { orders } from './cars/store'
import { answer } from './core/answer'
import { holds, isChosen, isInDays, newestFirst, pageOf } from './core/lists'
import { nameOfParty } from './tradeParties/store'

/** Filter values that stand for themselves, one or a list of them under the field's name with "List". */
const codes = [
  ...(['ordStage', 'ordSts', 'ownerAccProperty', 'inventorySts', 'carBookSts', 'checkoutStatus', 'sellTyp'] as const),
  ...(['purcPaySts', 'carEndorseSts', 'carTransSts', 'carHandoverFlg', 'copartnerSts', 'recheckSts'] as const),
  ...(['maintainSts', 'purcCarSourceId', 'sellCustomerSourceId', 'maintainPersonId', 'recheckPersonId'] as const),
]

/** Whether a moment lies between these, to the second. */
const isBetween = (moment = '', from = '', to = '') => (!from && !to) || (moment >= from && moment <= to)

/**
 * All conditions must hold together. A flag narrows the list at one value only, "Y" or "N", and is
 * ignored otherwise. With notFinishOrdFlag "Y", an order in stage 30 still counts while money is
 * open: with 500 in notPayAmount it stays, with 0 it goes.
 */
function matches(order: ShownOrder, filter: CarOrderFilter, userId: string) {
  // Seen as a plain record because names such as "ordStsList" are put together at run time.
  const values = filter as Record<string, unknown>
  const { carBrand, vinNo, carNo, carCustomCode, carSellerName, carBuyerName, tagIdList = [] } = order
  return (
    holds(filter.carBrand, carBrand, vinNo, carNo, carCustomCode, carSellerName, carBuyerName) &&
    codes.every((code) => isChosen(values[code], order[code]) && isChosen(values[`${code}List`], order[code])) &&
    (filter.ownSts !== 'Y' || [order.purcPersonId, order.sellPersonId].includes(userId)) &&
    (filter.notFinishOrdFlag !== 'Y' || order.ordStage !== '30' || order.notPayAmount > 0) &&
    (filter.abandonCarIsExistedFlg !== 'N' || order.carStatus !== 'ABANDON') &&
    isChosen(filter.carCtrlOrdNo, order.carCtrlOrdNo) &&
    isChosen(filter.isRecheckerAssigned, order.recheckPersonId ? 'Y' : 'N') &&
    (!filter.tagIdList?.length || filter.tagIdList.some((tag) => tagIdList.includes(tag))) &&
    holds(filter.carSellerName, carSellerName) &&
    holds(filter.carBuyerName, carBuyerName) &&
    isInDays(order.sellCompleteTime, filter.sellCompleteBeginTime, filter.sellCompleteEndTime) &&
    isBetween(order.completedAt, filter.sellCompleteBeginDateTime, filter.sellCompleteEndDateTime)
  )
}

const sortFields: Record<string, 'ordCrtTm' | 'purcCompleteTime' | 'sellCompleteTime'> = {
  ORD_CREATE: 'ordCrtTm',
  PURC_FINSH: 'purcCompleteTime',
  SELL_FINSH: 'sellCompleteTime',
}

answer(loanApplyList, (input, { user, company }) => {
  const field = sortFields[input.sortBy ?? ''] ?? 'ordCrtTm'
  // Anything but "ASC" sorts descending, so without a choice the latest created order comes first.
  const direction = input.sortOrder === 'ASC' ? 1 : -1
  // An order without the chosen date compares as an empty string: it comes first when ascending
  // and last when descending.
  const found = carsOf(company.id)
    .filter((order) => matches(order, input, user.id))
    .toSorted((a, b) => direction * (a[field] ?? '').localeCompare(b[field] ?? ''))
  // Paged before seenBy, so forms are put together just for the orders shown, while totalElements
  // still counts all that were found.
  const { content, totalElements } = pageOf(found, input)
  return { content: content.map((order) => seenBy(user.id, order)), totalElements }
})

/** A car that came back has the newest of its orders. */
answer(batchQueryCarInfo, ({ vinNoList, ...page }, { company }) => {
  // Sorted newest first because find below takes the first match. Abandoned cars are removed
  // beforehand, so an older order of the same VIN can take their place.
  const cars = newestFirst(carsOf(company.id), 'ordCrtTm').filter(({ carStatus }) => carStatus !== 'ABANDON')
  // Results keep the order of the VINs asked for. A VIN without a car adds an empty array, which
  // flatMap drops, so three VINs with one unknown give two cars. A VIN asked for twice appears
  // twice.
  const found = vinNoList.flatMap((vin) => cars.find(({ vinNo }) => vinNo === vin.toUpperCase()) ?? [])
  return pageOf(found, page)
})

/** A user always sees the amounts of his own purchases and sales. */
function seenBy(userId: string, order: ShownOrder) {
  // formOf needs the stored order, not the shown one, hence the lookup by number.
  const { carCatetory, brokerId } = formOf(orders.get(order.carOrderNo)!)
  return {
    ...order,
    carCatetory,
    appeColor: order.carColor,
    brokerName: nameOfParty(brokerId),
    selfFlag: order.purcPersonId === userId,
    sellPersonFlg: order.sellPersonId === userId,
  }
}
