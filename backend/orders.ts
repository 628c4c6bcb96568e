/*
 * Answers the search for car orders with one page of those that belong to the caller's company.
 * Each order has to pass all conditions of matches; what is found is then sorted, marked with the
 * caller's part in it by seenBy, and cut to the page asked for.
 */
import { loanApplyList, type CarOrderFilter } from '@/api/carOrder'
import { answer } from './core/answer'
import { pageOf } from './core/records'
import { orders, type Order } from './sample/orders'

/** Words that a search finds an order by. */
const searched = ({ carBrand, vinNo, carNo, carCustomCode, carSellerName, carBuyerName }: Order) =>
  [carBrand, vinNo, carNo, carCustomCode, carSellerName, carBuyerName].join(' ').toLowerCase()

/** Filter values that stand for themselves, one or a list of them under the field's name with "List". */
const codes = [
  ...(['ordStage', 'ordSts', 'ownerAccProperty', 'inventorySts', 'carBookSts', 'checkoutStatus', 'sellTyp'] as const),
  ...(['purcPaySts', 'carEndorseSts', 'carTransSts', 'carHandoverFlg', 'copartnerSts', 'recheckSts'] as const),
  ...(['maintainSts', 'purcCarSourceId', 'sellCustomerSourceId', 'maintainPersonId', 'recheckPersonId'] as const),
]

/** A condition without a value is none. */
const fits = (wanted: unknown, value: unknown) =>
  !wanted || (Array.isArray(wanted) ? !wanted.length || wanted.includes(value) : wanted === value)

function matches(order: Order, filter: CarOrderFilter, userId: string) {
  const values = filter as Record<string, unknown>
  // Each word must occur somewhere in the searched fields, in any order and case. An empty search
  // splits into one empty word, which every text includes, so it excludes nothing.
  const words = (filter.carBrand ?? '').toLowerCase().split(/\s+/)
  const { sellCompleteBeginTime: from, sellCompleteEndTime: to, tagIdList: tags = [] } = filter
  // An unsold car has an empty time. It fails any lower bound by itself, but would pass an upper
  // one, as '' sorts before all else; hence the extra check below.
  const sold = order.sellCompleteTime ?? ''
  return (
    words.every((word) => searched(order).includes(word)) &&
    codes.every((code) => fits(values[code], order[code]) && fits(values[`${code}List`], order[code])) &&
    (filter.ownSts !== 'Y' || [order.purcPersonId, order.sellPersonId].includes(userId)) &&
    (filter.notFinishOrdFlag !== 'Y' || order.ordStage !== '30') &&
    (filter.abandonCarIsExistedFlg !== 'N' || order.carStatus !== 'ABANDON') &&
    fits(filter.isRecheckerAssigned, order.recheckPersonId ? 'Y' : 'N') &&
    (!tags.length || tags.some((tag) => order.tagIdList?.includes(tag))) &&
    order.carSellerName.includes(filter.carSellerName ?? '') &&
    (order.carBuyerName ?? '').includes(filter.carBuyerName ?? '') &&
    (!from || sold >= from) &&
    (!to || (sold !== '' && sold <= to))
  )
}

const sortFields: Record<string, keyof Order> = {
  ORD_CREATE: 'ordCrtTm',
  PURC_FINSH: 'purcCompleteTime',
  SELL_FINSH: 'sellCompleteTime',
}

answer(loanApplyList, (input, { user, company }) => {
  // An unknown or missing sortBy means the time of creation, and any sortOrder but 'ASC' means
  // descending.
  const field = sortFields[input.sortBy ?? ''] ?? 'ordCrtTm'
  const direction = input.sortOrder === 'ASC' ? 1 : -1
  // Values are compared as text, with a missing one as ''. Unsold cars thus come last when sorted
  // by sale in descending order, and first in ascending order.
  const found = orders
    .filter((order) => order.compId === company.id && matches(order, input, user.id))
    .toSorted((a, b) => direction * String(a[field] ?? '').localeCompare(String(b[field] ?? '')))
  return pageOf(
    found.map((order) => seenBy(user.id, order)),
    input,
  )
})

/** A user always sees the amounts of his own purchases and sales. */
const seenBy = (userId: string, order: Order): Order => ({
  ...order,
  selfFlag: order.purcPersonId === userId,
  sellPersonFlg: order.sellPersonId === userId,
})
