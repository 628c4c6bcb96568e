import type { CarPartner, CopartnerInfo, PartnerDetails } from '@/api/orderPartner'
import type { StoredPurchase } from '@/api/purchase'
import { at } from '@/dict/orderStatus'
import { sumOf } from '../core/amounts'
import { newNumber, only } from '../core/records'
import type { Order } from './record'
import { reached } from './status'

/** What a partner gets for his share: applied for and approved, then paid by an application of its own. */
export interface Settlement {
  settleNo: string
  settleAmt: number
  applyTime: string
  settleStatus: 'AUDIT' | 'AUDIT_S' | 'AUDIT_F' | 'AUDIT_CANCEL'
}

type Person = Pick<CopartnerInfo, 'ordCopartnerNo' | 'name' | 'phone' | 'copartnerTyp' | 'traderId' | 'tradeTyp'>

export interface Partner extends Person, Pick<PartnerDetails, 'remarks'> {
  /** his payees */
  recInfoIdList: string[]
  stockPropotion: number
  /** what he puts in, and what has come in of it, but for what he pays by applications for fees */
  amt: number
  recvDoneAmt: number
  isApproved: boolean
  /** when he left by himself */
  leftAt?: string
  settlements: Settlement[]
}

/** Those who own a car together with the company. */
export interface Partnership {
  copartnerPayType: string
  copartApplyName: string
  copartStartTime: string
  /** once it is complete */
  copartEndTime?: string
  /** when the purchase of the car was cancelled, and all left with it */
  cancelledAt?: string
  partners: Partner[]
}

export const newPartner = ({ stockPropotion, amt, ...party }: CarPartner, recInfoIdList: string[]): Partner => ({
  ...only(party, 'name', 'phone', 'copartnerTyp', 'remarks'),
  ordCopartnerNo: newNumber('HH'),
  traderId: party.copartnerTraderId,
  tradeTyp: party.copartnerTraderTyp,
  recInfoIdList,
  stockPropotion: Number(stockPropotion),
  amt: Number(amt),
  recvDoneAmt: 0,
  isApproved: true,
  settlements: [],
})

const isStanding = ({ settleStatus }: Settlement) => ['AUDIT', 'AUDIT_S'].includes(settleStatus)
export const standingSettlements = ({ settlements }: Partner) => settlements.filter(isStanding)

/** Those whose money the company collects. Its own people pay by applications for fees. */
export const paidAtCashier = (partnership?: Partnership) =>
  partnership?.copartnerPayType === 'MERC_PAY'
    ? partnership.partners.filter(({ copartnerTyp }) => copartnerTyp === 'OUTER')
    : []

/** Since when a partner has got back what he had paid. */
export const leftAtOf = ({ cancelledAt }: Partnership, { leftAt }: Partner) => leftAt ?? cancelledAt

export const standingPartners = ({ partners }: Partnership) => partners.filter(({ leftAt }) => !leftAt)

/** The partners as the form of their purchase has them. Once that is approved it can't change them. */
export function partnersInForm(order: Order): StoredPurchase {
  const { partnership } = order
  const partners = partnership ? standingPartners(partnership) : []
  return {
    ...(reached(order, at.purchaseSigning) && { carPartnerInfoUptFlg: 'N' }),
    ...(partnership && {
      partnershipCarFlg: partners.length ? 'Y' : 'N',
      copartnerPayType: partnership.copartnerPayType,
      carPartnerVoList: partners.map((partner) => ({
        ...only(partner, 'name', 'phone', 'copartnerTyp', 'recInfoIdList', 'stockPropotion', 'amt', 'remarks'),
        copartnerTraderId: partner.traderId,
        copartnerTraderTyp: partner.tradeTyp,
      })),
    }),
  }
}

/** What doesn't pass through the company, since partners pay the seller themselves, or one of them for all. */
export const paidByPartners = (partnership?: Partnership) =>
  partnership && partnership.copartnerPayType !== 'MERC_PAY'
    ? sumOf(standingPartners(partnership).map(({ isApproved, amt }) => (isApproved ? amt : 0)))
    : 0

/** The partner who gets the company's money and pays the seller for all. */
export const payerOf = (partnership?: Partnership) =>
  partnership?.copartnerPayType === 'COP_PAY' ? standingPartners(partnership)[0] : undefined

/** How far a partnership has come, which depends on what has become of its car. */
export function partnershipState(carStatus: string, partnership?: Partnership) {
  if (!partnership) return 'NO_COPARTNER'
  const partners = standingPartners(partnership)
  if (partnership.cancelledAt || !partners.length) return 'COPARTNER_CANCEL'
  if (partners.some(({ isApproved }) => !isApproved)) return 'COPARTNER_AUDIT'
  if (partnership.copartEndTime) return 'COPARTNER_DONE'
  const settlements = partners.flatMap(standingSettlements)
  if (settlements.some(({ settleStatus }) => settleStatus === 'AUDIT')) return 'SETTLE_COPARTNER_AUDIT'
  // What was settled of a sale that was cancelled leaves the car to its partners.
  if (carStatus !== 'SOLD') return 'IN_COPARTNER'
  return settlements.length ? 'IN_SETTLE_COPARTNER' : 'TO_SETTLE_COPARTNER'
}

/** How one partner stands in a partnership of that state. */
export function partnerState(copartnerStatus: string, partner: Partner) {
  if (partner.leftAt || copartnerStatus === 'COPARTNER_CANCEL') return 'PARTNER_CANCEL'
  if (copartnerStatus === 'COPARTNER_DONE') return copartnerStatus
  return standingSettlements(partner).length ? 'IN_SETTLE' : 'IN_PARTNER'
}
