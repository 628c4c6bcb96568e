/*
 * Answers the requests that show a car with its prices and the agreements made for it. Signings
 * are turned into rows by rowOf, which works out agreed and moved money at the time of asking. The
 * car's order is looked up for the caller before its agreements are listed, because agreementsOf
 * itself knows no caller.
 */
import {
  queryContractOrderInfo,
  selectOrdAllConList,
  selectRelatAvailConList,
  selectRelatNotAvailConList,
  selectStdOrdCarInfo,
} from '@/api/standardAgreement'
import { priceOf } from './cars/prices'
import { shown } from './cars/shown'
import { orderOf } from './cars/store'
import { answer } from './core/answer'
import { pageOf } from './core/lists'
import { only } from './core/records'
import { partyNameOf, type Signing } from './signings/store'
import {
  agreedAmountOf,
  agreementOf,
  agreementsOf,
  isChoosable,
  isSale,
  movedFor,
  nameOfAgreement,
} from './standard/agreements'
import { tradeParties } from './tradeParties/store'

/**
 * The amount comes from the version in force, while the state is that of the signing itself, so
 * one being signed anew still shows what was agreed before. The initiator must be a known trade
 * party, or reading its name throws.
 */
function rowOf(signing: Signing) {
  const { id, bizNo, carOrderNo, modTyp, sts, signInitiatorId, createTime, traderPersonId } = signing
  return {
    id,
    bizNo,
    carOrderNo,
    modTyp: modTyp || 'C01',
    sts,
    contractAmt: agreedAmountOf(signing),
    createTime,
    contractName: nameOfAgreement(signing),
    signInitiatorName: tradeParties.get(signInitiatorId)!.name,
    paidAmt: movedFor(signing),
    paidAmount: isSale(signing) ? movedFor(signing) : undefined,
    name: partyNameOf(signing),
    sellBuyId: traderPersonId,
  }
}

/**
 * These requests pass on no paging, so one large page stands for the whole list.
 */
const all = { pageSize: 100 }

answer(selectStdOrdCarInfo, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const { carBrand, vinNo, carPic: carLeftFrontView } = order
  // The order's sellPrice is answered under the name buyerPrice.
  const prices = { purcPrice: priceOf(order, 'purcPrice'), buyerPrice: priceOf(order, 'sellPrice') }
  return {
    carOrderNo,
    carBrand,
    vinNo,
    carLeftFrontView,
    ...only(shown(order), 'inventorySts', 'carStatus'),
    ...prices,
  }
})

answer(selectOrdAllConList, ({ carOrderNo, typ }, caller) =>
  pageOf(agreementsOf(orderOf(carOrderNo, caller).carOrderNo, typ).map(rowOf), all),
)

// Two lists share one handler and differ only in the wanted outcome of isChoosable. An agreement
// of the car therefore lands in exactly one of them.
for (const [list, wanted] of [
  [selectRelatAvailConList, true],
  [selectRelatNotAvailConList, false],
] as const)
  answer(list, ({ carOrderNo, typ, payType }, caller) => {
    const found = agreementsOf(orderOf(carOrderNo, caller).carOrderNo, typ)
    // The payment type matters: an agreement can be available for one channel and not for "06",
    // which asks for modTyp "C01".
    return pageOf(found.filter((signing) => isChoosable(signing, payType) === wanted).map(rowOf), all)
  })

// No type is given to agreementOf, so a purchase is found as well as a sale.
answer(queryContractOrderInfo, (wanted, caller) => {
  const { contractAmt, contractName, sts } = rowOf(agreementOf(wanted, caller))
  return { contractAmt, contractName, sts }
})
