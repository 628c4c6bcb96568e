import type { CarPartner, CopartnerInfo, PartnerDetails } from '@/api/orderPartner'
import type { StoredPurchase } from '@/api/purchase'
import { newNumber, only } from '../core/records'
import { now } from '../core/time'

/** What a partner gets for his share: applied for, then paid out. */
export interface Settlement {
  settleAmt: number
  state: 'AUDIT' | 'TO_PAY' | 'PAYING' | 'PAID'
}

type Person = Pick<CopartnerInfo, 'ordCopartnerNo' | 'name' | 'phone' | 'copartnerTyp' | 'traderId' | 'tradeTyp'>

export interface Partner extends Person, PartnerDetails {
  stockPropotion: number
  /** what he puts in, and what has come in of it */
  amt: number
  recvDoneAmt: number
  isCancelled?: boolean
  settlements: Settlement[]
}

/** Those who own a car together with the company. */
export interface Partnership {
  copartnerPayType: string
  copartApplyName: string
  copartStartTime: string
  /** once it is complete */
  copartEndTime?: string
  isApproved: boolean
  partners: Partner[]
}

const newPartner = ({ stockPropotion, amt, ...party }: CarPartner): Partner => ({
  ...only(party, 'name', 'phone', 'copartnerTyp', 'recInfoList', 'remarks'),
  ordCopartnerNo: newNumber('HH'),
  traderId: party.copartnerTraderId,
  tradeTyp: party.copartnerTraderTyp,
  stockPropotion: Number(stockPropotion),
  amt: Number(amt),
  recvDoneAmt: 0,
  settlements: [],
})

/** The partnership that a purchase brings along, which is approved with it. */
export function newPartnership(purchase: StoredPurchase, copartApplyName: string): Partnership | undefined {
  const { partnershipCarFlg, copartnerPayType = 'MERC_PAY', carPartnerVoList = [] } = purchase
  if (partnershipCarFlg !== 'Y' || !carPartnerVoList.length) return undefined
  const partners = carPartnerVoList.map(newPartner)
  return { copartnerPayType, copartApplyName, copartStartTime: now(), isApproved: true, partners }
}

/** How far a partnership has come, which depends on what has become of its car. */
export function partnershipState(carStatus: string, partnership?: Partnership) {
  if (!partnership) return 'NO_COPARTNER'
  const { partners, isApproved, copartEndTime } = partnership
  if (carStatus === 'ABANDON' || partners.every(({ isCancelled }) => isCancelled)) return 'COPARTNER_CANCEL'
  if (!isApproved) return 'COPARTNER_AUDIT'
  if (copartEndTime) return 'COPARTNER_DONE'
  const settlements = partners.flatMap((partner) => partner.settlements)
  if (settlements.some(({ state }) => state === 'AUDIT')) return 'SETTLE_COPARTNER_AUDIT'
  if (settlements.length) return 'IN_SETTLE_COPARTNER'
  return carStatus === 'SOLD' ? 'TO_SETTLE_COPARTNER' : 'IN_COPARTNER'
}

/** How one partner stands in a partnership of that state. */
export function partnerState(copartnerStatus: string, { isCancelled, settlements }: Partner) {
  if (isCancelled || copartnerStatus === 'COPARTNER_CANCEL') return 'PARTNER_CANCEL'
  if (copartnerStatus === 'COPARTNER_DONE') return copartnerStatus
  return settlements.length ? 'IN_SETTLE' : 'IN_PARTNER'
}
