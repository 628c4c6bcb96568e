import type { Amount } from '@/utils/format'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PageRequest } from './paging'

interface PartnerKey {
  ordCopartnerNo: string
}

export interface OrderPartners {
  /** "COPARTNER_AUDIT" and "SETTLE_COPARTNER_AUDIT" wait for approval */
  copartnerStatus: string
  copartnerPayType: string
  copartnerInfoVoList?: PartnerKey[]
}

export const qryOrdCopartnerDetail = endpoint<OrderKey & Partial<PageRequest>, OrderPartners>(
  'POST /kvrs/pur/ord/qryOrdCopartnerDetail',
)
export const tempCopartnerApply = endpoint<OrderKey & { carPartnerVoList: object[] }>(
  'POST /ord/copartner/tempCopartnerApply',
)
export const copartnerCancel = endpoint<PartnerKey>('POST /ord/copartner/cancel')
export const calculateSettleAmt = endpoint<OrderKey & PartnerKey, { partnerRspVoList: { settleAmt: Amount }[] }>(
  'POST /ord/copartner/calculate/settleAmt',
)
export const settleApply = endpoint<PartnerKey & { settleAmt: Amount }>('POST /ord/copartner/settleApplyNew')
export const settlePayApply = endpoint<OrderKey & PartnerKey & { payMode: '07' }>('POST /ord/copartner/settlePayApply')
