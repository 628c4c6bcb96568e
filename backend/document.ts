/*
 * Answers the requests about keys and papers of cars: who holds them, who asks for them and how
 * they have changed hands. Single and batch requests share their path: the handlers here find the
 * cars or the application for the caller, the rules of `documentCustody/applications` apply or
 * decide, and the functions of `documentCustody/shown` shape the answer. Only `saveDocument`
 * changes an item without an application.
 */
import {
  applyRecordCancel,
  applyRecordConfirmOper,
  applyRecordDelete,
  applyRecordDetailQry,
  batchApplyRecordDetailQry,
  batchCancelApply,
  batchConfirmApply,
  batchDetailOrdListQry,
  batchMaterialRecordsQryPage,
  batchSubmitApply,
  circulaRecordDetailQry,
  circulaRecordQuery,
  type DocumentQuery,
  materialConfig,
  materialListQryPage,
  materialRecordsQryPage,
  ordMaterialDetailQry,
  ordMaterialSubmitApply,
  queryMaterialConfig,
  saveDocument,
} from '@/api/document'
import type { Order } from './cars/record'
import { carByVin } from './cars/shown'
import { orderOf, orders } from './cars/store'
import { batchSaleOf, ordersOf } from './batchSales/store'
import { answer, refuse } from './core/answer'
import { holds, newestFirst, pageOf } from './core/lists'
import { allOwn } from './core/records'
import type { Caller } from './core/sessions'
import {
  type Application,
  applicationOf,
  applications,
  apply,
  decide,
  isBatch,
  remove,
  revoke,
} from './documentCustody/applications'
import { itemOf, items, itemsOf } from './documentCustody/items'
import {
  carOf,
  carsIn,
  circulationDetail,
  circulationOf,
  rowOf,
  shownApplication,
  shownItem,
} from './documentCustody/shown'
import { managedTypes, places } from './sample/documents'

const isFound = ({ vinNo, carNo, carCustomCode, carBrand }: Partial<Order>, words: string) =>
  holds(words, vinNo, carNo, carCustomCode, carBrand)

answer(materialListQryPage, ({ queryValue, queryType, ...page }, caller) => {
  // Gathered once, before the cars are filtered, so that the items aren't all searched again for
  // each car.
  const held = items.filter(({ responUserId }) => responUserId === caller.user.id)
  const isMine = ({ carOrderNo }: Order) => held.some((item) => item.carOrderNo === carOrderNo)
  // Only RESPON_ME narrows the list to cars of which the caller holds something; with another
  // queryType all matching cars of the company are listed.
  const cars = allOwn(orders, caller).filter(
    (car) => isFound(car, queryValue) && (queryType !== 'RESPON_ME' || isMine(car)),
  )
  return pageOf(newestFirst(cars, 'ordCrtTm').map(carOf), page)
})

/** What an application has to do with a user. */
const roles: Record<string, (application: Application, userId: string) => boolean> = {
  // An application leaves this list as soon as it is decided, since its status is no longer
  // PENDING.
  TO_CONFIRM_ME: ({ status, confirmUserId }, userId) => status === 'PENDING' && confirmUserId === userId,
  APPLY_ME: ({ applyUserId }, userId) => applyUserId === userId,
  // Asks for the time of the decision instead of a certain status.
  CONFIRMED_ME: ({ confirmTime, confirmUserId }, userId) => Boolean(confirmTime) && confirmUserId === userId,
}

/**
 * A queryType that `roles` doesn't have finds nothing. A batch is found as soon as one of its cars
 * matches the words, and one without cars would never be.
 */
function listed({ queryValue, queryType, ...page }: DocumentQuery, caller: Caller, forBatch: boolean) {
  const found = allOwn(applications, caller).filter(
    (application) =>
      isBatch(application) === forBatch &&
      roles[queryType]?.(application, caller.user.id) &&
      carsIn(application).some((car) => isFound(car, queryValue)),
  )
  return pageOf(newestFirst(found, 'applyTime').map(rowOf), page)
}

answer(materialRecordsQryPage, (query, caller) => listed(query, caller, false))
answer(batchMaterialRecordsQryPage, (query, caller) => listed(query, caller, true))

// `itemsOf` isn't told who asks, so it is `orderOf` that refuses a car of another company, before
// any items are read.
answer(ordMaterialDetailQry, ({ carOrderNo }, caller) => ({
  ordCarInfoVo: carOf(orderOf(carOrderNo, caller)),
  materialItems: itemsOf(carOrderNo).map(shownItem),
}))
answer(queryMaterialConfig, () => ({ configVal: managedTypes.join() }))
// Other kinds of configuration get an empty list, not a refusal.
answer(materialConfig, ({ materialConfigType }) => (materialConfigType === 'MATERIAL_LOC_CONFIG' ? places : []))

// The number is taken from the order that `orderOf` found, so a car that isn't the caller's is
// refused before anything is applied for.
answer(ordMaterialSubmitApply, ({ carOrderNo, ...request }, caller) => {
  apply(request, [orderOf(carOrderNo, caller).carOrderNo], caller)
})
answer(batchSubmitApply, ({ carBatchSellNo, ...request }, caller) => {
  const cars = ordersOf(batchSaleOf(carBatchSellNo, caller)).map(({ carOrderNo }) => carOrderNo)
  // An application without cars could be found in no list, because `listed` wants at least one car
  // that matches.
  if (!cars.length) refuse('批量出售已取消')
  // One application covers all the cars, so a single decision settles them together.
  apply(request, cars, caller, true)
})

/**
 * Applications of both kinds are looked up by one function; the prefix tells it that the number is
 * a batch's. Number 12 is looked up as batch_12.
 */
const batchOf = ({ batchMaterialApplyId }: { batchMaterialApplyId: string }, caller: Caller) =>
  applicationOf(`batch_${batchMaterialApplyId}`, caller)

answer(applyRecordDetailQry, ({ applyRecordId }, caller) => shownApplication(applicationOf(applyRecordId, caller)))
answer(batchApplyRecordDetailQry, (key, caller) => shownApplication(batchOf(key, caller)))
// The page's numbers are split off, and what remains is the key that `batchOf` needs.
answer(batchDetailOrdListQry, ({ pageNum, pageSize, ...key }, caller) => {
  const cars = carsIn(batchOf(key, caller)).map((ordCarInfoVo) => ({ ordCarInfoVo }))
  return pageOf(cars, { pageNum, pageSize })
})
answer(applyRecordConfirmOper, ({ applyRecordId, ...decision }, caller) =>
  decide(applicationOf(applyRecordId, caller), decision, caller),
)
answer(batchConfirmApply, (decision, caller) => decide(batchOf(decision, caller), decision, caller))
answer(applyRecordCancel, ({ applyRecordId }, caller) => revoke(applicationOf(applyRecordId, caller), caller))
answer(batchCancelApply, (key, caller) => revoke(batchOf(key, caller), caller))
answer(applyRecordDelete, ({ applyRecordId }, caller) => remove(applicationOf(applyRecordId, caller), caller))

answer(circulaRecordQuery, ({ materialDetailId }, caller) => {
  const item = items.get(materialDetailId) ?? refuse('资料不存在')
  // Called only for its refusal. The item was found by its id alone, so its car has to show that
  // it belongs to the caller's company.
  orderOf(item.carOrderNo, caller)
  return circulationOf(item)
})
answer(circulaRecordDetailQry, ({ applyRecordId }, caller) => circulationDetail(applicationOf(applyRecordId, caller)))

// The car is looked for among those the caller may see, so a number from another company is
// refused like an unknown one.
answer(saveDocument, ({ vinCode, docType, location }, caller) => {
  const car = carByVin(vinCode, caller) ?? refuse('未找到该车架号对应的车辆')
  // Setting the place on the item itself is what saves it. Its holder and its status stay as they
  // are.
  itemOf(car.carOrderNo, docType).materialLocation = location
})
