import { loanApplyList, type CarOrderFilter } from '@/api/carOrder'
import { answer } from './core/answer'
import { pageOf } from './core/records'
import { orders, type Order } from './sample/orders'

/** Words that a search finds an order by. */
const searched = ({ carBrand, vinNo, carNo, carCustomCode, carSellerName, carBuyerName }: Order) =>
  [carBrand, vinNo, carNo, carCustomCode, carSellerName, carBuyerName].join(' ').toLowerCase()

/** Filter values that stand for themselves: the order's field must be one of the chosen. */
const chosenValues: Record<string, keyof Order> = {
  ordStsList: 'ordSts',
  inventoryStsList: 'inventorySts',
  maintainStsList: 'maintainSts',
  carBookSts: 'carBookSts',
  ordStage: 'ordStage',
  ordSts: 'ordSts',
}

const isIn = (chosen: unknown, value: unknown) => !chosen || !String(chosen) || [chosen].flat().includes(value as never)

function matches(order: Order, filter: CarOrderFilter & Record<string, unknown>, userId: string) {
  const words = (filter.carBrand ?? '').toLowerCase().split(/\s+/)
  const period = (order.sellCompleteTime ?? '').slice(0, 10)
  const [from, to] = [filter.sellCompleteBeginTime, filter.sellCompleteEndTime] as (string | undefined)[]
  return (
    words.every((word) => searched(order).includes(word)) &&
    Object.entries(chosenValues).every(([key, field]) => isIn(filter[key], order[field])) &&
    (filter.ownSts !== 'Y' || [order.purcPersonId, order.sellPersonId].includes(userId)) &&
    (filter.notFinishOrdFlag !== 'Y' || order.ordStage !== '30') &&
    (filter.abandonCarIsExistedFlg !== 'N' || order.carStatus !== 'ABANDON') &&
    order.carSellerName.includes(String(filter.carSellerName ?? '')) &&
    (order.carBuyerName ?? '').includes(String(filter.carBuyerName ?? '')) &&
    (!from || period >= from) &&
    (!to || (period !== '' && period <= to))
  )
}

const sortFields: Record<string, keyof Order> = {
  ORD_CREATE: 'ordCrtTm',
  PURC_FINSH: 'purcCompleteTime',
  SELL_FINSH: 'sellCompleteTime',
}

answer(loanApplyList, (input, { user, company }) => {
  const field = sortFields[input.sortBy ?? ''] ?? 'ordCrtTm'
  const direction = input.sortOrder === 'ASC' ? 1 : -1
  const found = orders
    .filter((order) => order.compId === company.id && matches(order, { ...input }, user.id))
    .sort((a, b) => direction * String(a[field] ?? '').localeCompare(String(b[field] ?? '')))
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
