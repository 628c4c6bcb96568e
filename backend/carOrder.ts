import { loanApplyList, type CarOrderFilter } from '@/api/carOrder'
import { carsOf, type ShownOrder } from './cars/shown'
import { answer } from './core/answer'
import { pageOf } from './core/records'

/** Words that a search finds an order by. */
const searched = ({ carBrand, vinNo, carNo, carCustomCode, carSellerName, carBuyerName }: ShownOrder) =>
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

function matches(order: ShownOrder, filter: CarOrderFilter, userId: string) {
  const values = filter as Record<string, unknown>
  const words = (filter.carBrand ?? '').toLowerCase().split(/\s+/)
  const { sellCompleteBeginTime: from, sellCompleteEndTime: to, tagIdList: tags = [] } = filter
  const sold = order.sellCompleteTime ?? ''
  return (
    words.every((word) => searched(order).includes(word)) &&
    codes.every((code) => fits(values[code], order[code]) && fits(values[`${code}List`], order[code])) &&
    (filter.ownSts !== 'Y' || [order.purcPersonId, order.sellPersonId].includes(userId)) &&
    (filter.notFinishOrdFlag !== 'Y' || order.ordStage !== '30') &&
    (filter.abandonCarIsExistedFlg !== 'N' || order.carStatus !== 'ABANDON') &&
    fits(filter.isRecheckerAssigned, order.recheckPersonId ? 'Y' : 'N') &&
    (!tags.length || tags.some((tag) => order.tagIdList?.includes(tag))) &&
    (order.carSellerName ?? '').includes(filter.carSellerName ?? '') &&
    (order.carBuyerName ?? '').includes(filter.carBuyerName ?? '') &&
    (!from || sold >= from) &&
    (!to || (sold !== '' && sold <= to))
  )
}

const sortFields: Record<string, 'ordCrtTm' | 'purcCompleteTime' | 'sellCompleteTime'> = {
  ORD_CREATE: 'ordCrtTm',
  PURC_FINSH: 'purcCompleteTime',
  SELL_FINSH: 'sellCompleteTime',
}

answer(loanApplyList, (input, { user, company }) => {
  const field = sortFields[input.sortBy ?? ''] ?? 'ordCrtTm'
  const direction = input.sortOrder === 'ASC' ? 1 : -1
  const found = carsOf(company.id)
    .filter((order) => matches(order, input, user.id))
    .toSorted((a, b) => direction * (a[field] ?? '').localeCompare(b[field] ?? ''))
  const { content, totalElements } = pageOf(found, input)
  return { content: content.map((order) => seenBy(user.id, order)), totalElements }
})

/** A user always sees the amounts of his own purchases and sales. */
const seenBy = (userId: string, order: ShownOrder) => ({
  ...order,
  selfFlag: order.purcPersonId === userId,
  sellPersonFlg: order.sellPersonId === userId,
})
