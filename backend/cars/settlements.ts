import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { allOwn } from '../core/records'
import type { Caller } from '../core/sessions'
import { dropFlows } from '../core/workflow'
import { applicationsFor, progressOf } from '../fees/partnerFees'
import { type Partner, type Settlement, standingSettlements } from './partnership'
import type { Order } from './record'
import { orders } from './store'

/** The application by which a settlement is paid now. */
export const payoutOf = ({ settleNo }: Settlement) => applicationsFor('COP_SETTLE', settleNo).at(-1)

/** How far a settlement's payment has come; none before the settlement has been approved. */
export function payStatusOf(settlement: Settlement) {
  if (settlement.settleStatus !== 'AUDIT_S') return undefined
  const payout = payoutOf(settlement)
  return payout ? progressOf(payout) : 'TO_PAY'
}

/** A settlement of one of the company's cars, with its partner. */
export function settlementOf(settleNo: string, caller: Caller) {
  const partners = allOwn(orders, caller).flatMap(({ partnership }) => partnership?.partners ?? [])
  const all = partners.flatMap((partner) => partner.settlements.map((settlement) => ({ partner, settlement })))
  return all.find(({ settlement }) => settlement.settleNo === settleNo) ?? refuse('结算单不存在')
}

const sums = {
  settleAmt: ['AUDIT', 'AUDIT_S'],
  waitPaySettleAmt: ['TO_PAY', 'PAY_AUDIT_REFUSE', 'PAY_AUDIT_CANCEL', 'PAY_REFUSE', 'PAY_FAIL'],
  auditPaySettleAmt: ['AUDIT', 'PAY_AUDITING'],
  toPaySettleAmt: ['PAYING'],
  payedSettleAmt: ['PAY_SUCC'],
}

/** What a partner gets, by how far that has come. */
export function settlementSums({ settlements }: Partner) {
  const all = settlements.map((one) => ({ ...one, states: [one.settleStatus, payStatusOf(one)] }))
  const sumAt = (wanted: string[]) =>
    sumOf(all.filter(({ states }) => states.some((state) => wanted.includes(state!))).map((one) => one.settleAmt))
  return Object.fromEntries(Object.entries(sums).map(([name, states]) => [name, sumAt(states)]))
}

/** What partners were to get of a sale goes with it, unless its payment has been approved already. They share the next one. */
export function endSettlements({ partnership }: Order) {
  delete partnership?.copartEndTime
  const standing = partnership?.partners.flatMap(standingSettlements) ?? []
  const open = standing.filter((one) => !['PAYING', 'PAY_SUCC'].includes(payStatusOf(one) ?? ''))
  const payouts = open.map((one) => payoutOf(one)?.procInsId)
  dropFlows(({ procInsId }) => payouts.includes(procInsId))
  for (const one of open) one.settleStatus = 'AUDIT_CANCEL'
}
