/*
 * Handles partners in a car from joining to being paid out. The state sits in the order's
 * partnership, where each partner has an isApproved flag and a list of settlements. New partners
 * are entered unapproved and are confirmed or removed when their flow ends. A settlement starts as
 * AUDIT, gets its outcome from a second flow, and can then be sent on as a payment. After partners
 * join or leave, reckon is run on the order again.
 */
import {
  calculateSettleAmt,
  copartnerCancel,
  qryOrdCopartnerDetail,
  settleApply,
  settlePayApply,
  tempCopartnerApply,
} from '@/api/orderPartner'
import { approvals } from '@/dict/approval'
import { money } from '@/utils/format'
import { feesDueFor, feesPaidFor } from './books/carAccounts'
import { reckon } from './cars/exchanges'
import { joined, takesPartners } from './cars/joining'
import { leave } from './cars/leaving'
import { goOn } from './cars/moves'
import { gainOf } from './cars/owed'
import { partnerPayeeOf, shownPayee } from './cars/partnerPayees'
import { infoOf, moneyFrom, partnerOf, shareOf } from './cars/partners'
import { paidAtCashier, type Partner, payerOf, type Settlement, standingPartners } from './cars/partnership'
import { payoutOf, payStatusOf } from './cars/settlements'
import type { Order } from './cars/record'
import { cardOf, shown } from './cars/shown'
import { orderOf, orderOfFlow, orders } from './cars/store'
import { findClaim, shareNumber } from './collections/claims'
import { lookThrough } from './collections/taking'
import { sumOf } from './core/amounts'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { newNumber } from './core/records'
import type { Caller } from './core/sessions'
import { summary } from './core/summary'
import { now } from './core/time'
import { dropFlows, flowType, startFlow } from './core/workflow'
import { partnerFee } from './fees/partnerFees'
import { submit } from './fees/submission'
import { dismissPayees } from './payments/payees'
import { waitsAt } from './sample/flowTypes'

answer(qryOrdCopartnerDetail, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const partnership = order.partnership ?? refuse('该车辆没有合伙人')
  // Claims are looked through before any figure is read, so whatever that changes is already in
  // the answer.
  for (const partner of paidAtCashier(partnership)) {
    const claim = findClaim(shareNumber(partner), caller)
    if (claim) lookThrough(claim)
  }
  // The stored partners are taken out of the terms, so the answer holds only what infoOf makes of
  // them.
  const { partners, ...terms } = partnership
  const copartnerStatus = shown(order).copartnerSts
  return {
    ...terms,
    carOrderNo,
    copartnerStatus,
    copartnerAmt: sumOf(standingPartners(partnership).map(({ amt }) => amt)),
    copartnerInfoVoList: partners.map((partner) => infoOf(order, partner)),
  }
})

const cancellable = ['TO_SETTLE_COPARTNER', 'IN_COPARTNER', 'COPARTNER_AUDIT']

answer(copartnerCancel, ({ ordCopartnerNo }, caller) => {
  const { order, partnership, partner, copartnerSts, copStatus } = partnerOf(ordCopartnerNo, caller)
  // Both states must allow it: the partner's own and that of the partnership as a whole.
  if (copStatus !== 'IN_PARTNER' || !cancellable.includes(copartnerSts)) refuse('合伙人当前状态不支持取消')
  // Now the company pays the seller itself, to accounts that are still to be entered.
  if (payerOf(partnership) === partner) dismissPayees(order.carOrderNo, caller)
  leave(partner)
  // The approval is dropped only when none of those who remain waits for it. That includes the
  // case of nobody remaining, as every is true for an empty list. If another new partner is still
  // unapproved, the flow goes on.
  if (standingPartners(partnership).every(({ isApproved }) => isApproved))
    dropFlows(({ type, record }) => type === approvals.partners && record.carOrderNo === order.carOrderNo)
  reckon(order)
})

/** What whoever approves new partners is told. */
const joining = (order: Order) => ({
  ...cardOf(order),
  taskSummarize: order
    .partnership!.partners.filter(({ isApproved }) => !isApproved)
    .map(({ name, stockPropotion, amt }) => summary(`${name}占股${stockPropotion}%`, `出资${money(amt)}元`))
    .join('\n'),
})

answer(tempCopartnerApply, ({ carOrderNo, carPartnerVoList }, caller) => {
  const order = orderOf(carOrderNo, caller)
  // Only one application can be under approval at a time, because the end of a flow decides on
  // every unapproved partner of the order and could not tell two applications apart.
  if (!takesPartners(order) || shown(order).copartnerSts === 'COPARTNER_AUDIT') refuse('订单当前状态不支持临时合车')
  if (!carPartnerVoList.length) refuse('请至少添加一个合伙人')
  const partnership = joined(order.partnership, carPartnerVoList, caller)
  // This relies on joined putting the new partners last: with two present and three added, the
  // last three of five are marked. An empty application must be refused beforehand, since
  // slice(-0) would take the whole list.
  for (const partner of partnership.partners.slice(-carPartnerVoList.length)) partner.isApproved = false
  order.partnership = partnership
  // The partnership must be on the order by now, because joining reads the unapproved partners
  // from there for its summary.
  startFlow(approvals.partners, caller, joining(order))
})

/** Partners who join a car that has been bought. */
flowType({
  code: approvals.partners,
  effect(flow, result) {
    const order = orderOfFlow(flow)
    // They may have gone together with their car.
    for (const partner of order.partnership?.partners ?? []) {
      // Partners approved earlier are not touched by this flow, whatever its result.
      if (partner.isApproved) continue
      if (result === 'S') partner.isApproved = true
      else leave(partner)
    }
    // What they pay the seller themselves may have been the rest.
    reckon(order)
    // This comes after reckon, so that the order moves on from figures that already reflect who
    // stayed.
    goOn(order)
  },
  samples: {
    state: waitsAt('copartnerSts', 'COPARTNER_AUDIT'),
    record: ({ carOrderNo }) => joining(orders.get(carOrderNo)!),
  },
})

/** A partner whose share can be settled now. */
function settledNow(ordCopartnerNo: string, caller: Caller) {
  const found = partnerOf(ordCopartnerNo, caller)
  const isDue = found.order.sale && ['TO_SETTLE_COPARTNER', 'IN_SETTLE_COPARTNER'].includes(found.copartnerSts)
  // A missing sale, a wrong state of the car and a cancelled partner all end in the same refusal,
  // so callers can rely on order.sale being set.
  return isDue && found.copStatus !== 'PARTNER_CANCEL' ? found : refuse('合伙人当前状态不支持结算')
}

answer(calculateSettleAmt, ({ ordCopartnerNo }, caller) => {
  const { order, partner } = settledNow(ordCopartnerNo, caller)
  const gain = gainOf(order, order.sale!)
  // Fees already paid and fees still due both count. With a gain of 10,000 and fees of 1,000, the
  // first amount rests on 10,000 and the second on 9,000. The money received from the partner is
  // added to both in full.
  const fees = sumOf([...feesPaidFor(order), ...feesDueFor(order)].map(({ feeAmt }) => feeAmt))
  const amountFor = (profit: number) => sumOf([shareOf(partner, profit), moneyFrom(order, partner).received])
  return { partnerRspVoList: [{ settleTypeOneAmt: amountFor(gain), settleTypeTwoAmt: amountFor(gain - fees) }] }
})

/** What whoever approves a settlement is told. */
const settling = (order: Order, { name }: Partner, { settleAmt }: Settlement) => ({
  ...cardOf(order),
  taskSummarize: `${name}结算${money(settleAmt)}元`,
})

answer(settleApply, ({ ordCopartnerNo, settleAmt }, caller) => {
  const { order, partner } = settledNow(ordCopartnerNo, caller)
  // A missing amount becomes NaN, for which the comparison below is false, so it is refused just
  // like a negative one. Zero is accepted.
  const amount = Number(settleAmt ?? NaN)
  if (!(amount >= 0)) refuse('请输入结算金额')
  const settlement = { settleNo: newNumber('HJ'), settleAmt: amount, applyTime: now(), settleStatus: 'AUDIT' } as const
  partner.settlements.push(settlement)
  startFlow(approvals.partnerSettlement, caller, settling(order, partner, settlement))
})

/**
 * Results other than these two are recorded as AUDIT_F by the effect below.
 */
const results: Record<string, Settlement['settleStatus']> = { S: 'AUDIT_S', C: 'AUDIT_CANCEL' }

/** What is under approval. Of a car that is one settlement at a time. */
const waiting = ({ partnership }: Order) =>
  partnership!.partners
    .flatMap((partner) => partner.settlements.map((settlement) => ({ partner, settlement })))
    .find(({ settlement }) => settlement.settleStatus === 'AUDIT')

/** What a partner is to get. */
flowType({
  code: approvals.partnerSettlement,
  effect(flow, result) {
    // The flow is not asked for a settlement number. The one still in AUDIT is taken, which is
    // clear only as long as there is a single one for the car.
    const found = waiting(orderOfFlow(flow))
    if (found) found.settlement.settleStatus = results[result] ?? 'AUDIT_F'
  },
  samples: {
    state: waitsAt('copartnerSts', 'SETTLE_COPARTNER_AUDIT'),
    record({ carOrderNo }) {
      const order = orders.get(carOrderNo)!
      // Without a settlement under approval this would throw, so the sample state and the sample
      // settlements have to agree.
      const { partner, settlement } = waiting(order)!
      return settling(order, partner, settlement)
    },
  },
})

/**
 * A payment that was refused, in approval or later, can be applied for again.
 */
const payable = ['TO_PAY', 'PAY_AUDIT_REFUSE', 'PAY_REFUSE']

answer(settlePayApply, ({ ordCopartnerNo, payAmt, recInfoId, payApplyRemarks, kvrsFileDtoList }, caller) => {
  const { order, partner } = partnerOf(ordCopartnerNo, caller)
  const { name: traderName, traderId, settlements, recInfoIdList } = partner
  // The request carries no settlement number, so the amount picks the settlement. It must be
  // equal, which rules out paying in parts: 500.00 finds a settlement of 500, while 499 finds
  // none.
  const isDue = (one: Settlement) => payable.includes(payStatusOf(one) ?? '') && one.settleAmt === Number(payAmt)
  const settlement = settlements.find(isDue) ?? refuse('结算单当前状态不支持打款')
  // The payee must be one of this partner's own, not just one known to the caller.
  if (!recInfoIdList.includes(recInfoId)) refuse('请选择收款人')
  const application = {
    ...partnerFee('COP_SETTLE', settlement.settleNo, order, settlement.settleAmt),
    traderName,
    traderId,
    recInfoId,
    collInfo: shownPayee(partnerPayeeOf(recInfoId, caller)),
    applyRemarks: payApplyRemarks,
    applyFileRespVos: readGroups(kvrsFileDtoList),
  }
  submit(application, '330', caller, payoutOf(settlement))
})
