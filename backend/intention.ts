/*
 * Keeps what buyers look for and the cars found for them. An intention starts at 0100, turns to
 * 0102 when reading it has found cars, and ends at 0103 when it is confirmed, with or without a
 * car. Reading goes through intentionOf, while changes go through ownIntention, which refuses
 * everybody but the creator. Matches live inside their intention and have a status of their own:
 * 01 found, 02 ignored, 03 bought.
 */
import {
  type BuyingIntention,
  intentAdd,
  intentDetail,
  intentEdit,
  intentList,
  type IntentionQuery,
  matchConfirm,
  matchIgnore,
  matchList,
  type Wish,
} from '@/api/intention'
import { at } from '@/dict/orderStatus'
import { orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { holds, isChosen, newestFirst, pageOf } from './core/lists'
import { allOwn, findOwn, newNumber, only } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { customerBook, customerOf } from './intentions/customers'
import { carFor, look } from './intentions/matching'
import { type Intention, intentionOf, intentions, isOpen, ownIntention } from './intentions/store'

/**
 * Shared by adding and editing, and called before anything is stored, so a refused wish leaves no
 * trace. The customer is optional, but one that is named must be found for the caller.
 */
function checkWish({ carSeriesId, custNo }: Wish, caller: Caller) {
  if (!carSeriesId) refuse('请选择意向车型')
  if (custNo) customerOf(custNo, caller)
}

answer(intentAdd, ({ bizData: wish }, caller) => {
  checkWish(wish, caller)
  const { id: createBy, name: createByName } = caller.user
  const made = { compId: caller.company.id, bizNo: newNumber('YX'), createBy, createByName, createTime: now() }
  intentions.add({ ...made, bizSts: '0100', wish, matches: [], readings: 0 })
})

/** Its pre-sale stays with an intention, also when an older copy is saved that doesn't know of it. */
answer(intentEdit, ({ bizNo, bizData }, caller) => {
  const intention = ownIntention(bizNo, caller)
  if (intention.bizSts === '0103') refuse('意向当前状态不支持编辑')
  checkWish(bizData, caller)
  // The stored pre-sale number wins; the one that was sent counts just where none is stored. The
  // series is taken here too, because the wish is replaced on the next line and the old series is
  // compared after that.
  const { carSeriesId, carBookOrdNo = bizData.carBookOrdNo } = intention.wish
  intention.wish = { ...bizData, carBookOrdNo }
  // A cancelled one is looked for again.
  if (carSeriesId !== bizData.carSeriesId || !isOpen(intention))
    Object.assign(intention, { bizSts: '0100', matches: [], readings: 0 })
})

/**
 * The customer is looked up anew each time, so changes in the customer book show at once. Without
 * a customer that the caller may see, custInfo stays undefined.
 */
function shown(intention: Intention, caller: Caller): BuyingIntention {
  const customer = findOwn(customerBook, intention.wish.custNo, caller)
  return {
    ...only(intention, 'bizNo', 'bizSts', 'createByName', 'createTime'),
    selfFlag: intention.createBy === caller.user.id,
    custInfo: customer && only(customer, 'custNo', 'custNm', 'custPhone'),
    bizJsonValue: JSON.stringify(intention.wish),
  }
}

answer(intentDetail, (bizNo, caller) => {
  const intention = intentionOf(bizNo, caller)
  // Has to come before shown, as it may add matches and change the status. The first read only
  // counts, the second one searches.
  look(intention)
  return shown(intention, caller)
})

/** Which intentions a user wants to see: all, his own, or those for which a car that he has bought was found. */
const scopes: Record<string, (intention: Intention, userId: string) => boolean> = {
  '02': ({ createBy }, userId) => createBy === userId,
  '03': ({ matches }, userId) => matches.some(({ carOrderNo }) => orders.get(carOrderNo)?.purcPersonId === userId),
}

answer(intentList, (query, caller) => {
  const {
    custNo,
    searchValue,
    intentTyp = '',
    intentStatusList,
  }: Partial<IntentionQuery> & Pick<Wish, 'custNo'> = query
  // Conditions are joined: customer, status, scope and search text must all fit. A scope that is
  // not in the table, such as the empty default, lets every intention through.
  const found = allOwn(intentions, caller).filter((intention) => {
    const { bizSts, createByName, wish } = intention
    const customer = customerBook.get(wish.custNo ?? '')
    return (
      isChosen(custNo, wish.custNo) &&
      isChosen(intentStatusList, bizSts) &&
      (scopes[intentTyp]?.(intention, caller.user.id) ?? true) &&
      holds(searchValue, customer?.custNm, customer?.custPhone, wish.carSeriesName, createByName)
    )
  })
  const { content, totalElements } = pageOf(newestFirst(found, 'createTime'), query)
  return { content: content.map((intention) => shown(intention, caller)), totalElements }
})

answer(matchList, ({ intenNo, status, ...page }, caller) => {
  const isSold = ({ carOrderNo }: Intention['matches'][number]) => orders.get(carOrderNo)!.ordSts === at.done
  // Found cars that were sold meanwhile drop out of the open matches. Those with another status
  // stay listed, since a bought car is a sold one.
  const found = intentionOf(intenNo, caller).matches.filter(
    (match) => match.status === status && !(status === '01' && isSold(match)),
  )
  return pageOf(found.map(carFor), page)
})

answer(matchIgnore, ({ id, remark }, caller) => {
  // Only the id of the match is sent, so the intention is found through it first and its ownership
  // is checked afterwards.
  const isIt = (match: Intention['matches'][number]) => match.id === id
  const { bizNo, matches } =
    allOwn(intentions, caller).find((one) => one.matches.some(isIt)) ?? refuse('匹配车辆不存在')
  ownIntention(bizNo, caller)
  const match = matches.find(isIt)!
  if (match.status !== '01') refuse('该车辆当前状态不支持忽略')
  Object.assign(match, { status: '02', remark })
})

answer(matchConfirm, ({ intenNo, carOrderNo }, caller) => {
  const intention = ownIntention(intenNo, caller)
  const isBound = intention.matches.some(({ status }) => status === '03')
  // A finished intention can be confirmed once more only to name its car: that needs a car now and
  // none bound before.
  if (intention.bizSts === '0103' && (isBound || !carOrderNo)) refuse('意向当前状态不支持成单')
  if (carOrderNo) {
    const { ordSts, sale } = orderOf(carOrderNo, caller)
    const soldAt = sale?.completedAt ?? ''
    // Times are compared as text. A sale without a completion time counts as the empty string,
    // which sorts before any creation time and is refused; a sale at the very moment of creation
    // passes.
    if (ordSts !== at.done || soldAt < intention.createTime) refuse('车辆必须售车完成，且出售时间晚于意向创建时间')
    // An earlier match of the same car is replaced, so the car is not listed twice, once as found
    // and once as bought.
    const others = intention.matches.filter((match) => match.carOrderNo !== carOrderNo)
    intention.matches = [...others, { id: newNumber('PP'), carOrderNo, status: '03' }]
  }
  intention.bizSts = '0103'
})
