import { refuse } from '../core/answer'
import { allOwn } from '../core/records'
import type { Caller } from '../core/sessions'
import { partnerState } from './partnership'
import { shown } from './shown'
import { orders } from './store'

/** A partner of one of the company's cars, with how he and the partnership stand. */
export function partnerOf(ordCopartnerNo: string, caller: Caller) {
  const isIt = (partner: { ordCopartnerNo: string }) => partner.ordCopartnerNo === ordCopartnerNo
  const order = allOwn(orders, caller).find(({ partnership }) => partnership?.partners.some(isIt))
  if (!order) return refuse('合伙人不存在')
  const partnership = order.partnership!
  const partner = partnership.partners.find(isIt)!
  const { copartnerSts } = shown(order)
  return { order, partnership, partner, copartnerSts, copStatus: partnerState(copartnerSts, partner) }
}
