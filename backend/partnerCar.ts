import { copartnerComplete, copartnerInfoDelete, innerFeeListQry } from '@/api/partnerCar'
import { partnerOf } from './cars/partners'
import { shown } from './cars/shown'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { now } from './core/time'

answer(copartnerInfoDelete, ({ ordCopartnerNo }, caller) => {
  const { order, partnership, partner, copStatus } = partnerOf(ordCopartnerNo, caller)
  if (copStatus !== 'PARTNER_CANCEL') refuse('请先取消合车')
  partnership.partners = partnership.partners.filter((other) => other !== partner)
  if (!partnership.partners.length) delete order.partnership
})

answer(copartnerComplete, ({ carOrderNo }, caller) => {
  const order = orderOf(carOrderNo, caller)
  if (shown(order).copartnerSts !== 'IN_SETTLE_COPARTNER') refuse('合车当前状态不支持完成')
  order.partnership!.copartEndTime = now()
})

/** What a partner is paid has a fee item of its own: his part of a settlement, and his share. */
const payoutFees = [
  { id: '131', feeCode: 'HC_PAY_31', feeNm: '合车结算款' },
  { id: '133', feeCode: 'HC_PAY_33', feeNm: '合车分润款' },
]
answer(innerFeeListQry, ({ feeCode }) => payoutFees.filter((fee) => fee.feeCode === feeCode))
