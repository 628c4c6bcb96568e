/*
 * Answers the calls about sharing cars and stores and about the customers this brings in. Handlers
 * resolve the record through orderOf, storeOf or leadOf with the caller, which ties the access to
 * his company, and then read it or change it in place. Leads are not created here; they are only
 * listed, remarked upon and marked as contacted.
 */
import {
  carBaseInfo,
  carPicVerify,
  gainShareId,
  moreCarPicVerify,
  picCompletion,
  priceTagInfo,
  qryShare,
  saveCarDispList,
  saveShareCarPrice,
  saveShareReport,
  updateContacted,
  updateShare,
  updateUser,
  userDetail,
  userList,
  userNum,
} from '@/api/share'
import type { FileRecord } from '@/api/files'
import type { Order } from './cars/record'
import { stockOf } from './cars/stock'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { coverOf, readGroups } from './core/files'
import { wholeLink } from './core/links'
import { pageOf } from './core/lists'
import { without } from './core/records'
import type { Caller } from './core/sessions'
import { priceTexts, sharedCar } from './shares/cars'
import { type Lead, leadOf, leadsOf } from './shares/leads'
import { gather, issue } from './shares/links'
import { isDescribed, storeOf } from './shares/stores'

answer(qryShare, (_, caller) => {
  const store = storeOf(caller)
  return { ...without(store, 'compId'), shareInfoFlag: isDescribed(store) }
})

// Changes the caller's store in place; fields that the form doesn't send keep their values.
answer(updateShare, ({ kvrsFileDtoList, ...description }, caller) => {
  const store = storeOf(caller)
  // The form sends back what it was given, which isn't for it to change.
  Object.assign(store, without(description, 'shareInfoFlag', 'compId'), {
    kvrsFileDtoList: readGroups(kvrsFileDtoList),
  })
})

/**
 * 'UNNEED' takes an 'OUT' group with at least one file for every car; one car without it makes the
 * whole selection 'NEED'. An empty selection gives 'UNNEED'.
 */
const photoStatus = (cars: Order[]) =>
  cars.every(({ ordCarFiles }) => ordCarFiles.some((group) => group.fileType === 'OUT' && group.filePathVoList.length))
    ? ('UNNEED' as const)
    : ('NEED' as const)

// The orders are looked up before gather runs, so a number that orderOf refuses yields no short
// code.
answer(moreCarPicVerify, ({ carOrderNoList }, caller) => ({
  status: photoStatus(carOrderNoList.map((carOrderNo) => orderOf(carOrderNo, caller))),
  shortCode: gather(carOrderNoList, caller),
}))

answer(carPicVerify, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  return { status: photoStatus([order]), carId: order.carId, kvrsFileDtoList: order.ordCarFiles }
})

// Replaces photos by whole groups: if only 'OUT' is sent, the old 'OUT' group goes and groups of
// other types stay.
answer(picCompletion, ({ carOrderNo, kvrsFileDtoList }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const isSent = ({ fileType }: FileRecord) => kvrsFileDtoList.some((group) => group.fileType === fileType)
  order.ordCarFiles = [...order.ordCarFiles.filter((group) => !isSent(group)), ...readGroups(kvrsFileDtoList)]
  // Has to follow the new groups, as the cover is chosen from them; without one the former picture
  // stays.
  order.carPic = coverOf(order.ordCarFiles) ?? order.carPic
})

answer(carBaseInfo, ({ carOrderNo }, caller) => sharedCar(orderOf(carOrderNo, caller), caller))

answer(gainShareId, (link, caller) => ({ shareId: issue(link, caller).shareId }))

answer(saveShareCarPrice, ({ carOrderNo }, caller) => void orderOf(carOrderNo, caller))

// The new list replaces the former one and isn't added to it.
answer(saveShareReport, ({ carOrderNo, reportLogNoList }, caller) => {
  stockOf(orderOf(carOrderNo, caller)).sharedReports = reportLogNoList
})

// dimPriceMap is undefined for a car without a price.
answer(priceTagInfo, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const { chooseCarDispList, noChooseCarDispList } = stockOf(order)
  return { chooseCarDispList, noChooseCarDispList, dimPriceMap: priceTexts(order) }
})

answer(saveCarDispList, ({ carOrderNo, chooseCarDispList, noChooseCarDispList }, caller) => {
  // Twelve pass, thirteen don't. The check comes before the assignment and relies on refuse not
  // returning, so that a refused list leaves the stock as it was.
  if (chooseCarDispList.length > 12) refuse('最多支持12个配置')
  Object.assign(stockOf(orderOf(carOrderNo, caller)), { chooseCarDispList, noChooseCarDispList })
})

/**
 * Turns a lead into what the app gets: inner fields are dropped, the company's id is added as
 * carMercNo, and a stored link is completed. A lead without a link keeps it empty.
 */
const shownLead = ({ userUrl, ...lead }: Lead, { company }: Caller) => ({
  ...without(lead, 'compId', 'carOrderNos', 'flowerTime'),
  carMercNo: company.id,
  userUrl: userUrl && wholeLink(userUrl),
})

// An empty flowerSts lists all. Filtering comes before paging, so that pages are cut from the
// matching leads.
answer(userList, ({ flowerSts, ...page }, caller) => {
  const found = leadsOf(caller).filter((lead) => !flowerSts || lead.flowerSts === flowerSts)
  const { content, totalElements } = pageOf(found, page)
  return { content: content.map((lead) => shownLead(lead, caller)), totalElements }
})

answer(userDetail, ({ userId }, caller) => shownLead(leadOf(userId, caller), caller))

// void keeps the assigned text from being returned as the answer.
answer(updateUser, ({ userId, userRemark }, caller) => void (leadOf(userId, caller).userRemark = userRemark))

answer(updateContacted, ({ userId }, caller) => void (leadOf(userId, caller).flowerSts = '02'))

// Counts those still at '01', hence updateContacted lowers it by one for a waiting lead.
answer(userNum, (_, caller) => ({ userNum: leadsOf(caller).filter(({ flowerSts }) => flowerSts === '01').length }))
