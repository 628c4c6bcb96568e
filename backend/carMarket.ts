/*
 * Connects the market's API functions to their handlers, for offering cars, viewing them and
 * talking about them. Most handlers find a record first and hand it to the market modules. Lookups
 * that take the caller, such as orderOf, ownSource and roomOf, tie the record to him, while
 * sourceOf takes none and so serves viewers from elsewhere too. Nothing is exported: importing the
 * module is what registers the handlers.
 */
import {
  chatMessageList,
  chatRoomCallRelate,
  chatRoomDetail,
  chatRoomList,
  exchangeOrdInfo,
  getCarSourceSaleContactConfig,
  getOrdInfo,
  getReport,
  handPushCarSource,
  preHandPushCarSource,
  sourceDetailQuery,
  sourceInfoChat,
  sourceInfoDetail,
  sourceInfoDown,
  sourceInfoList,
  sourceInfoMarketList,
  sourceInfoOtherList,
} from '@/api/carMarket'
import { orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { holds, newestFirst, pageOf } from './core/lists'
import { only } from './core/records'
import { detailOf, reportFor } from './market/detail'
import { checkOffer, offer, startOf } from './market/offers'
import { roomAbout, roomOf, roomsOf, say } from './market/rooms'
import {
  carOf,
  isOfOthers,
  isOwn,
  isRecommended,
  listSources,
  marketData,
  ownSource,
  shownSource,
  sourceOf,
} from './market/sources'
import { salesContacts } from './sample/sources'
import { staff } from './sample/staff'

// The three lists share one handler factory and differ just in the test that a source has to pass.
answer(sourceInfoMarketList, listSources(isRecommended))
answer(sourceInfoOtherList, listSources(isOfOthers))
answer(sourceInfoList, listSources(isOwn))

answer(preHandPushCarSource, (carOrderNo, caller) => checkOffer(orderOf(carOrderNo, caller)))

answer(getOrdInfo, (carOrderNo, caller) => {
  const order = orderOf(carOrderNo, caller)
  // Where both parts have a field of the same name, startOf wins, being spread last.
  return { ...marketData(order), ...startOf(order) }
})

answer(sourceInfoDetail, (carSourceNo) => shownSource(sourceOf(carSourceNo)))

// Only the owner gets these identifiers; anyone else is told that the source doesn't exist.
answer(exchangeOrdInfo, (carSourceNo, caller) =>
  only(carOf(ownSource(carSourceNo, caller)), 'carOrderNo', 'vinNo', 'carId'),
)

// A company without contacts gets an empty list. Each id in salesContacts must be known to staff,
// or reading its name throws.
answer(getCarSourceSaleContactConfig, (_, { company }) =>
  (salesContacts[company.id] ?? []).map((carUsrId) => ({ carUsrId, name: staff.get(carUsrId)!.name })),
)

answer(handPushCarSource, offer)

answer(sourceInfoDown, (carSourceNo, caller) => {
  const source = ownSource(carSourceNo, caller)
  // refuse throws, so a source that is already down never reaches the assignment. The record stays
  // in the store, which lets a later offer reuse its number.
  if (source.status === 'DOWN') refuse('该车源已下架')
  source.status = 'DOWN'
})

answer(sourceDetailQuery, ({ carSourceNo }) => detailOf(sourceOf(carSourceNo)))

answer(getReport, ({ carId, reportType }) =>
  reportFor(orders.find((order) => order.carId === carId) ?? refuse('车辆不存在'), reportType),
)

answer(sourceInfoChat, (carSourceNo, caller) => ({ roomNo: roomAbout(sourceOf(carSourceNo), caller).roomNo }))

// carInfo is split off so that only paging values reach pageOf. Filtering and sorting come before
// paging; otherwise a page would be cut from the wrong rooms.
answer(chatRoomList, ({ carInfo, ...page }, caller) => {
  const found = roomsOf(caller).filter(({ modelName }) => holds(carInfo, modelName))
  return pageOf(newestFirst(found, 'latestSendTime'), page)
})

answer(chatRoomDetail, ({ roomNo }, caller) => only(roomOf(roomNo, caller), 'carSourceNo'))

answer(chatMessageList, ({ roomNo, ...page }, caller) => pageOf(roomOf(roomNo, caller).messages, page))

// The sender is taken from the session, not from the input.
answer(chatRoomCallRelate, ({ roomNo, messageType, content }, caller) =>
  say(roomOf(roomNo, caller), { messageType, content }, caller),
)
