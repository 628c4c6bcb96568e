import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint } from './endpoint'
import type { FeePayeeRecord } from './feePayee'
import type { OrderKey } from './order'
import type { PageRequest } from './paging'

interface PartnerKey {
  ordCopartnerNo: string
}

/** What else is known of a partner. */
export interface PartnerDetails {
  /** who is paid for him */
  recInfoList?: FeePayeeRecord[]
  remarks?: string
}

/** One partner as a purchase names him. */
export interface CarPartner extends PartnerDetails {
  /** the frequent partner that he was taken from */
  id?: string | null
  name: string
  phone: string
  /** "INNER" belongs to the company, "OUTER" doesn't */
  copartnerTyp: string
  /** who of the company's trade parties he is */
  copartnerTraderId?: string
  copartnerTraderTyp?: string
  /** his payees */
  recInfoIdList?: string[]
  /** share in percent, and what he puts in for it */
  stockPropotion: Amount
  amt: Amount
  settlementAmount?: Amount
}

/** Who buys a car together with the company, and how the seller is paid then. */
export interface Partnership {
  copartnerPayType?: string
  carPartnerVoList?: CarPartner[]
}

/** One partner of a car. */
export interface CopartnerInfo extends PartnerKey {
  name: string
  phone: string
  copStatus: string
  /** "INNER" belongs to the company, "OUTER" doesn't */
  copartnerTyp: string
  copartnerPayType: string
  /** share in percent, and what the partner puts in for it */
  stockPropotion: Amount
  amt: Amount
  /** what the partnership costs a partner of the company */
  copartnerCostAmt?: Amount
  toRecvAmt?: Amount
  recvDoneAmt?: Amount
  refundedAmt?: Amount
  refuseAmt?: Amount
  recvStatus?: string
  /** collection of what the partner puts in */
  recieveOrdNo?: string
  /** settlement: in all, waiting to be paid, under approval, being paid, paid */
  settleAmt?: Amount
  waitPaySettleAmt?: Amount
  auditPaySettleAmt?: Amount
  toPaySettleAmt?: Amount
  payedSettleAmt?: Amount
  traderId?: string
  tradeTyp?: string
}

/** The partnership in a car. */
export interface CopartnerDetail extends OrderKey {
  /** "COPARTNER_AUDIT" and "SETTLE_COPARTNER_AUDIT" wait for approval */
  copartnerStatus: string
  copartnerPayType: string
  copartApplyName?: string
  copartnerAmt?: Amount
  copartStartTime?: string
  copartEndTime?: string
  copartnerInfoVoList?: CopartnerInfo[]
}

/** What a partner would get: his contribution with his share of the profit. */
export interface SettlementProposal {
  settleTypeOneAmt: Amount
  /** the car's fees lessen the profit */
  settleTypeTwoAmt: Amount
}

export interface SettlementPayment extends OrderKey, PartnerKey {
  payAmt: Amount
  recInfoId: string
  payApplyRemarks?: string
  kvrsFileDtoList?: FileRecord[]
}

export const qryOrdCopartnerDetail = endpoint<OrderKey & Partial<PageRequest>, CopartnerDetail>(
  'POST /kvrs/pur/ord/qryOrdCopartnerDetail',
)
export const tempCopartnerApply = endpoint<OrderKey & { carPartnerVoList: CarPartner[] }>(
  'POST /ord/copartner/tempCopartnerApply',
)
export const copartnerCancel = endpoint<PartnerKey>('POST /ord/copartner/cancel')
export const calculateSettleAmt = endpoint<OrderKey & PartnerKey, { partnerRspVoList: SettlementProposal[] }>(
  'POST /ord/copartner/calculate/settleAmt',
)
export const settleApply = endpoint<PartnerKey & { settleAmt: Amount }>('POST /ord/copartner/settleApplyNew')
/** Has a settlement paid to one of the partner's payees. */
export const settlePayApply = endpoint<SettlementPayment & { payMode: '07' }>('POST /ord/copartner/settlePayApply')
