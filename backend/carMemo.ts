/*
 * Lets users add, read, change and delete memos on cars. Memos have no store of their own but lie
 * in the stock record of an order. Adding therefore starts from the car, while the other three go
 * through ownMemo, which searches the caller's orders for the id.
 */
import { addCarMemo, delCarMemo, editCarMemo, getCarMemo } from '@/api/carMemo'
import { carInStock, orders } from './cars/store'
import { stockOf } from './cars/stock'
import { answer, refuse } from './core/answer'
import { allOwn, newNumber } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'

/** A memo with the car on which it stands. Only who wrote it may change it. */
function ownMemo(id: string, caller: Caller) {
  for (const order of allOwn(orders, caller)) {
    const record = stockOf(order)
    // Someone else's memo is passed over and ends in the same refusal as an unknown id.
    const memo = record.memos.find((one) => one.id === id && one.writtenBy === caller.user.id)
    // These are the stored objects, not copies: editing writes into memo, and deleting replaces
    // the list in record.
    if (memo) return { memo, record, carId: order.carId }
  }
  return refuse('备注不存在')
}

answer(addCarMemo, ({ carId, propertyId, carMemoContent }, caller) => {
  const { user } = caller
  const order = carInStock({ carId }, caller)
  if (!propertyId || !carMemoContent) refuse('请完善备注信息')
  // Added at the front, so the newest memo comes first.
  stockOf(order).memos.unshift({
    id: newNumber('BZ'),
    propertyId: String(propertyId),
    carMemoContent,
    updaterNickNm: user.name,
    writtenBy: user.id,
    createTime: now(),
  })
})

answer(getCarMemo, (id, caller) => {
  const { memo, carId } = ownMemo(id, caller)
  return { id, carId, propertyId: memo.propertyId, carMemoContent: memo.carMemoContent }
})

answer(editCarMemo, ({ id, propertyId, carMemoContent }, caller) => {
  Object.assign(ownMemo(id, caller).memo, { propertyId: String(propertyId), carMemoContent })
})

answer(delCarMemo, (id, caller) => {
  const { memo, record } = ownMemo(id, caller)
  record.memos = record.memos.filter((other) => other !== memo)
})
