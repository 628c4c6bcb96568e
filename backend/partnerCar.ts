/*
 * Answers requests about the partners of a car: their details, costs, receipts and settlements,
 * the deletion of a partner's record, and the completion of a whole partnership. The handlers look
 * up the stored order, partner or settlement on behalf of the caller first and go on from there.
 * Reading builds new objects from these records, while deleting and completing check the state and
 * then change the stored order itself.
 */
import {
  copartnerComplete,
  copartnerInfoDelete,
  copCostInfo,
  copDetail,
  copRecList,
  innerFeeListQry,
  type PartnerSettlement,
  settleDetailQry,
  settleOrdList,
} from '@/api/partnerCar'
import { approvals } from '@/dict/approval'
import { payeesAmong } from './cars/partnerPayees'
import { costsOf, infoOf, moneyFrom, partnerOf, receiptsOf } from './cars/partners'
import { payStatusOf, settlementOf } from './cars/settlements'
import { shown } from './cars/shown'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { newestFirst, pageOf } from './core/lists'
import { without } from './core/records'
import { now } from './core/time'
import { runningFlow } from './core/workflow'
import { partnerFeeItems } from './sample/feeItems'

answer(copDetail, ({ ordCopartnerNo }, caller) => {
  const { order, partner } = partnerOf(ordCopartnerNo, caller)
  // The type is taken out of the rest so that it is answered under one name only, `copartnerType`.
  const { copartnerTyp: copartnerType, ...info } = infoOf(order, partner)
  const { carOrderNo, carBrand } = order
  const { remarks, recInfoIdList } = partner
  return { ...info, copartnerType, carOrderNo, carBrand, remarks, recInfoList: payeesAmong(recInfoIdList) }
})

answer(copCostInfo, ({ ordCopartnerNo }, caller) => {
  const { order, partner } = partnerOf(ordCopartnerNo, caller)
  return costsOf(order, partner)
})

/**
 * The receipt states behind each list. REC_DONE and REFUNDED share REC_SUCC: what tells them apart
 * is whether the partner has left, which the handler below checks. A new list type needs an entry
 * here, or the lookup there throws.
 */
const lists: Record<string, string[]> = {
  TO_RECV: ['TO_REC', 'RECING'],
  REC_DONE: ['REC_SUCC'],
  REFUNDED: ['REC_SUCC'],
  REFUSE: ['REC_REFUSE'],
}

answer(copRecList, ({ ordCopartnerNo, listType }, caller) => {
  const { order, partner, copStatus } = partnerOf(ordCopartnerNo, caller)
  // Whoever leaves gets back what he has paid.
  if (listType === 'REFUNDED' && copStatus !== 'PARTNER_CANCEL') return []
  return receiptsOf(order, partner).filter(({ recvStatus }) => lists[listType]!.includes(recvStatus))
})

answer(settleOrdList, ({ ordCopartnerNo, ...page }, caller) => {
  const { order, partner } = partnerOf(ordCopartnerNo, caller)
  // The flow belongs to the order, not to one settlement. Its numbers are therefore added only to
  // a settlement in AUDIT; the others come without them.
  const flow = runningFlow(approvals.partnerSettlement, { carOrderNo: order.carOrderNo })
  const found = partner.settlements.map((settlement): PartnerSettlement => ({
    ...settlement,
    name: partner.name,
    payStatus: payStatusOf(settlement),
    ...(settlement.settleStatus === 'AUDIT' && { procInsId: flow?.procInsId, ordTaskId: flow?.ordTaskId }),
  }))
  return pageOf(newestFirst(found, 'applyTime'), page)
})

answer(settleDetailQry, ({ settleNo }, caller) => {
  const { partner, settlement } = settlementOf(settleNo, caller)
  const { settleAmt, applyTime: settleCreateTime } = settlement
  // The partner is answered together with this one settlement, so his full list of settlements is
  // left out.
  return { ...without(partner, 'settlements'), settleAmt, settleCreateTime }
})

answer(copartnerInfoDelete, ({ ordCopartnerNo }, caller) => {
  const { order, partnership, partner, copStatus } = partnerOf(ordCopartnerNo, caller)
  if (copStatus !== 'PARTNER_CANCEL') refuse('请先取消合车')
  // Only his record tells that it has to go back to him.
  if (moneyFrom(order, partner).onItsWay) refuse('有收款待确认，请稍后再试')
  partnership.partners = partnership.partners.filter((other) => other !== partner)
  // An empty partnership is removed altogether, so that an order either has partners or has no
  // partnership at all.
  if (!partnership.partners.length) delete order.partnership
})

answer(copartnerComplete, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  // Only a partnership whose settlement has been approved can be completed. The check also vouches
  // for the `!` below, as an order without partners has another state.
  if (shown(order).copartnerSts !== 'IN_SETTLE_COPARTNER') refuse('合车当前状态不支持完成')
  order.partnership!.copartEndTime = now()
})

answer(innerFeeListQry, ({ feeCode }) => Object.values(partnerFeeItems).filter((fee) => fee.feeCode === feeCode))
