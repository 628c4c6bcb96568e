/*
 * Finds a partner among the caller's orders and works out his share of the costs, what he has paid
 * and what he still owes. infoOf brings these together for display. Where his payments are looked
 * up depends on how the partnership pays and whether he is OUTER, and moneyFrom makes that choice
 * for the others.
 */
import type { CopartnerInfo } from '@/api/orderPartner'
import type { PartnerCosts, PartnerReceipt } from '@/api/partnerCar'
import { feesPaidFor } from '../books/carAccounts'
import { shareNumber } from '../collections/claims'
import { unconfirmedAmount } from '../collections/receipts'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { allOwn, without } from '../core/records'
import type { Caller } from '../core/sessions'
import { receiptsFrom } from '../fees/partnerFees'
import { paidAtCashier, type Partner, partnerState } from './partnership'
import type { Order } from './record'
import { settlementSums } from './settlements'
import { shown } from './shown'
import { orders } from './store'

/** A partner of one of the company's cars, with how he and the partnership stand. */
export function partnerOf(ordCopartnerNo: string, caller: Caller) {
  // Only orders that belong to the caller are searched, so a number from elsewhere is refused just
  // like an unknown one.
  const isIt = (partner: { ordCopartnerNo: string }) => partner.ordCopartnerNo === ordCopartnerNo
  const order = allOwn(orders, caller).find(({ partnership }) => partnership?.partners.some(isIt))
  if (!order) return refuse('合伙人不存在')
  const partnership = order.partnership!
  const partner = partnership.partners.find(isIt)!
  const { copartnerSts } = shown(order)
  return { order, partnership, partner, copartnerSts, copStatus: partnerState(copartnerSts, partner) }
}

/** A partner's part of an amount. */
export const shareOf = ({ stockPropotion }: Partner, amount: number) => Math.round(amount * stockPropotion) / 100

/** His part of each of them. */
export function costsOf(order: Order, partner: Partner): PartnerCosts {
  // Each fee is rounded to cents by itself and the total adds the rounded parts, so it matches the
  // list but may differ from the share of the whole. At 33 percent, three fees of 10.01 give 3.30
  // each and 9.90 in all, while 30.03 at once would give 9.91.
  const copartnerCostDetailList = feesPaidFor(order).map(({ feeNm, feeAmt, dealTime: payFinTime }) => ({
    feeNm,
    feeAmt: shareOf(partner, feeAmt),
    feeTyp: 'CAR_FEE',
    payFinTime,
  }))
  return { copartnerCostAmt: sumOf(copartnerCostDetailList.map(({ feeAmt }) => feeAmt)), copartnerCostDetailList }
}

/** What a partner of the company pays, and what he had paid before. */
export function receiptsOf({ partnership }: Order, { ordCopartnerNo, recvDoneAmt }: Partner): PartnerReceipt[] {
  // Money recorded on the partner himself has no application behind it, so it is shown as a
  // receipt that has succeeded, dated to the start of the partnership.
  const before = {
    recvAmt: recvDoneAmt,
    feeNm: '合车分润款',
    feeTyp: 'CAR_EXPENSES',
    auditStatus: 'S',
    recvStatus: 'REC_SUCC',
    recvTime: partnership!.copartStartTime,
  }
  return [...receiptsFrom(ordCopartnerNo), ...(recvDoneAmt ? [before] : [])]
}

const totalOf = (receipts: PartnerReceipt[], ...states: string[]) =>
  sumOf(receipts.filter(({ recvStatus }) => states.includes(recvStatus)).map(({ recvAmt }) => recvAmt))

/** What has come in of a partner's money, and what has been refused. Without the company's cashier he has paid it all. */
export function moneyFrom(order: Order, partner: Partner) {
  if (order.partnership!.copartnerPayType !== 'MERC_PAY') return { received: partner.amt, onItsWay: 0, refused: 0 }
  // An outer partner's payments are claimed under his share number. For the others below,
  // recvDoneAmt is counted through the receipts.
  if (partner.copartnerTyp === 'OUTER')
    return { received: partner.recvDoneAmt, onItsWay: unconfirmedAmount(shareNumber(partner)), refused: 0 }
  const receipts = receiptsOf(order, partner)
  return {
    received: totalOf(receipts, 'REC_SUCC'),
    onItsWay: totalOf(receipts, 'TO_REC', 'RECING'),
    refused: totalOf(receipts, 'REC_REFUSE'),
  }
}

/** A partner as the order's page lists him. */
export function infoOf(order: Order, partner: Partner): CopartnerInfo {
  const { amt, copartnerTyp } = partner
  const copStatus = partnerState(shown(order).copartnerSts, partner)
  const isCancelled = copStatus === 'PARTNER_CANCEL'
  const { received, onItsWay, refused } = moneyFrom(order, partner)
  // Money on its way lowers what is still to come only for an outer partner: of 30000 with 10000
  // received and 5000 on its way, he owes 15000, another partner 20000. After a cancellation
  // nothing is owed and all that was received counts as refunded. The computed fields must follow
  // the spread partner, whose own recvDoneAmt they replace. The share number is found by identity,
  // so the partner has to be the object held in this order's partnership, not a copy.
  return {
    ...without(partner, 'settlements', 'leftAt', 'isApproved'),
    copStatus,
    copartnerPayType: order.partnership!.copartnerPayType,
    copartnerCostAmt: copartnerTyp === 'INNER' ? costsOf(order, partner).copartnerCostAmt : undefined,
    toRecvAmt: isCancelled ? 0 : Math.max(0, sumOf([amt, -received, copartnerTyp === 'OUTER' ? -onItsWay : 0])),
    recvDoneAmt: received,
    refundedAmt: isCancelled ? received : 0,
    refuseAmt: refused,
    recvStatus: received >= amt ? 'REC_SUCC' : received ? 'PART_REC_SUCC' : 'TO_REC',
    recieveOrdNo: paidAtCashier(order.partnership).includes(partner) ? shareNumber(partner) : undefined,
    ...settlementSums(partner),
  }
}
