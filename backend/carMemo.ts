import { addCarMemo, delCarMemo, editCarMemo, getCarMemo } from '@/api/carMemo'
import type { Order } from './cars/record'
import { carInStock, orders } from './cars/store'
import { stockOf } from './cars/stock'
import { answer, refuse } from './core/answer'
import { newNumber } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { properties } from './sample/properties'

/** A memo with the car on which it stands. Only who wrote it may change it. */
function ownMemo(id: string, { user, company }: Caller) {
  for (const order of orders.filter(({ compId }) => compId === company.id)) {
    const record = stockOf(order)
    const memo = record.memos.find((one) => one.id === id && one.writtenBy === user.id)
    if (memo) return { memo, record, carId: order.carId }
  }
  return refuse('备注不存在')
}

/** The memos of a car as its page shows them. */
export const memosOf = (order: Order, { user }: Caller) =>
  stockOf(order).memos.map(({ propertyId, writtenBy, ...memo }) => ({
    ...memo,
    memoName: properties.get(propertyId)?.name ?? '',
    selfFlag: writtenBy === user.id,
  }))

answer(addCarMemo, ({ carId, propertyId, carMemoContent }, context) => {
  const { user } = context
  const order = carInStock({ carId }, context)
  if (!propertyId || !carMemoContent) refuse('请完善备注信息')
  stockOf(order).memos.unshift({
    id: newNumber('BZ'),
    propertyId: String(propertyId),
    carMemoContent,
    updaterNickNm: user.name,
    writtenBy: user.id,
    createTime: now(),
  })
})

answer(getCarMemo, (id, context) => {
  const { memo, carId } = ownMemo(id, context)
  return { id, carId, propertyId: memo.propertyId, carMemoContent: memo.carMemoContent }
})

answer(editCarMemo, ({ id, propertyId, carMemoContent }, context) => {
  Object.assign(ownMemo(id, context).memo, { propertyId: String(propertyId), carMemoContent })
})

answer(delCarMemo, (id, context) => {
  const { memo, record } = ownMemo(id, context)
  record.memos = record.memos.filter((other) => other !== memo)
})
