import {
  calculateSettleAmt,
  copartnerCancel,
  type CopartnerInfo,
  qryOrdCopartnerDetail,
  settleApply,
} from '@/api/orderPartner'
import type { Order } from './cars/record'
import { partnerOf } from './cars/partners'
import { moneyOf } from './cars/money'
import { type Partner, partnerState, type Settlement } from './cars/partnership'
import { cardOf, shown } from './cars/shown'
import { orderOf, orderOfFlow } from './cars/store'
import { shareNumber } from './collections/claims'
import { unconfirmedAmount } from './collections/receipts'
import { sumOf } from './core/amounts'
import { answer, refuse } from './core/answer'
import { without } from './core/records'
import type { Caller } from './core/sessions'
import { dropFlows, flowType, startFlow } from './core/workflow'

answer(qryOrdCopartnerDetail, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const { partners, isApproved: _, ...partnership } = order.partnership ?? refuse('该车辆没有合伙人')
  const copartnerStatus = shown(order).copartnerSts
  return {
    ...partnership,
    carOrderNo,
    copartnerStatus,
    copartnerAmt: sumOf(partners.filter(({ isCancelled }) => !isCancelled).map(({ amt }) => amt)),
    copartnerInfoVoList: partners.map((partner) => infoOf(order, partner)),
  }
})

const carFeesOf = (order: Order) =>
  sumOf(moneyOf(order).flatMap(({ kind, isPrice, feeAmt }) => (kind === 'paid' && !isPrice ? feeAmt : [])))
const shareOf = ({ stockPropotion }: Partner, amount: number) => Math.round(amount * stockPropotion) / 100

function infoOf(order: Order, partner: Partner): CopartnerInfo {
  const { settlements, amt, recvDoneAmt } = partner
  const copStatus = partnerState(shown(order).copartnerSts, partner)
  const isCancelled = copStatus === 'PARTNER_CANCEL'
  const settled = (...states: Settlement['state'][]) =>
    sumOf(settlements.filter(({ state }) => states.includes(state)).map(({ settleAmt }) => settleAmt))
  return {
    ...without(partner, 'settlements', 'isCancelled'),
    copStatus,
    copartnerPayType: order.partnership!.copartnerPayType,
    copartnerCostAmt: partner.copartnerTyp === 'INNER' ? shareOf(partner, carFeesOf(order)) : undefined,
    toRecvAmt: isCancelled ? 0 : sumOf([amt, -recvDoneAmt, -unconfirmedAmount(shareNumber(partner))]),
    refundedAmt: isCancelled ? recvDoneAmt : 0,
    refuseAmt: 0,
    recvStatus: recvDoneAmt === amt ? 'REC_SUCC' : recvDoneAmt ? 'PART_REC_SUCC' : 'TO_REC',
    recieveOrdNo: shareNumber(partner),
    settleAmt: settled('AUDIT', 'TO_PAY', 'PAYING', 'PAID'),
    auditPaySettleAmt: settled('AUDIT'),
    waitPaySettleAmt: settled('TO_PAY'),
    toPaySettleAmt: settled('PAYING'),
    payedSettleAmt: settled('PAID'),
  }
}

const cancellable = ['TO_SETTLE_COPARTNER', 'IN_COPARTNER', 'COPARTNER_AUDIT']

answer(copartnerCancel, ({ ordCopartnerNo }, caller) => {
  const { order, partnership, partner, copartnerSts, copStatus } = partnerOf(ordCopartnerNo, caller)
  if (copStatus !== 'IN_PARTNER' || !cancellable.includes(copartnerSts)) refuse('合伙人当前状态不支持取消')
  partner.isCancelled = true
  if (partnership.partners.every(({ isCancelled }) => isCancelled))
    dropFlows(({ type, record }) => type === '310' && record.carOrderNo === order.carOrderNo)
})

/** The partners of a car as they were entered. */
flowType({
  code: '310',
  effect(flow, result) {
    // It may have gone together with its car.
    const { partnership } = orderOfFlow(flow)
    if (!partnership) return
    if (result === 'S') partnership.isApproved = true
    else partnership.partners.forEach((partner) => (partner.isCancelled = true))
  },
})

/** A partner whose share can be settled now. */
function settledNow(ordCopartnerNo: string, caller: Caller) {
  const found = partnerOf(ordCopartnerNo, caller)
  const isDue = found.order.sale && ['TO_SETTLE_COPARTNER', 'IN_SETTLE_COPARTNER'].includes(found.copartnerSts)
  return isDue && found.copStatus !== 'PARTNER_CANCEL' ? found : refuse('合伙人当前状态不支持结算')
}

answer(calculateSettleAmt, ({ ordCopartnerNo }, caller) => {
  const { order, partner } = settledNow(ordCopartnerNo, caller)
  const gain = order.sale!.buyerPrice - order.purcPrice
  const amountFor = (profit: number) => sumOf([shareOf(partner, profit), partner.recvDoneAmt])
  const settleTypeTwoAmt = amountFor(gain - carFeesOf(order))
  return { partnerRspVoList: [{ settleTypeOneAmt: amountFor(gain), settleTypeTwoAmt }] }
})

answer(settleApply, ({ ordCopartnerNo, settleAmt }, caller) => {
  const { order, partner } = settledNow(ordCopartnerNo, caller)
  const amount = Number(settleAmt ?? NaN)
  if (!(amount >= 0)) refuse('请输入结算金额')
  partner.settlements.push({ settleAmt: amount, state: 'AUDIT' })
  startFlow('320', caller, { ...cardOf(order), taskSummarize: `${partner.name}结算${amount}元` })
})

/** What a partner is to get. Only one of a car is under approval at a time. */
flowType({
  code: '320',
  effect(flow, result) {
    const { partners } = orderOfFlow(flow).partnership!
    for (const partner of partners)
      partner.settlements = partner.settlements.flatMap((settlement) => {
        if (settlement.state !== 'AUDIT') return settlement
        return result === 'S' ? { ...settlement, state: 'TO_PAY' } : []
      })
  },
})
