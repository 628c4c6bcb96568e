import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint, listEndpoint, optionalEndpoint, pageEndpoint } from './endpoint'
import type { FeePayeeRecord } from './feePayee'
import type { OrderKey } from './order'
import type { CopartnerInfo } from './orderPartner'
import type { PageRequest } from './paging'

interface PartnerKey {
  ordCopartnerNo: string
}

/** Somebody who bought a share of a car: the row of a list, with what only his own page tells. */
export interface Partner extends Omit<CopartnerInfo, 'copartnerTyp'>, Partial<OrderKey> {
  /** "OUTER" is no company of the group */
  copartnerType: string
  carBrand?: string
  remarks?: string
  recInfoList: FeePayeeRecord[]
}

export interface PartnerCosts {
  copartnerCostAmt: Amount
  copartnerCostDetailList: { feeNm: string; feeAmt: Amount; feeTyp: string; payFinTime?: string }[]
}

export interface PartnerReceipt {
  recvAmt: Amount
  feeNm: string
  feeTyp: string
  recvStatus: string
  auditStatus: string
  recvTime?: string
  recvFileRespVos?: FileRecord[]
}

export interface PartnerSettlement {
  settleNo: string
  name: string
  settleAmt: Amount
  applyTime: string
  /** "AUDIT_S" approved */
  settleStatus: string
  /** none before it has been approved */
  payStatus?: string
  procInsId?: string
  ordTaskId?: string
}

export interface SettlementDetail {
  copartnerTyp: string
  name: string
  phone: string
  stockPropotion: Amount
  amt: Amount
  remarks?: string
  settleAmt: Amount
  settleCreateTime: string
}

export const copDetail = endpoint<PartnerKey, Partner>('POST /mercApp/ordCopartnerInfo/copDetail/qry')
export const copCostInfo = optionalEndpoint<PartnerKey, PartnerCosts>('POST /mercApp/ordCopartnerInfo/copCostInfo/qry')
export const copRecList = listEndpoint<
  PartnerKey & { listType: 'TO_RECV' | 'REC_DONE' | 'REFUNDED' | 'REFUSE' },
  PartnerReceipt
>('POST /mercApp/ordCopartnerInfo/copRecList/qry')
export const copartnerInfoDelete = endpoint<PartnerKey>('POST /mercApp/ordCopartnerInfo/copartnerInfo/delete')
/** Ends the partnership of a car; nothing can be settled afterwards. */
export const copartnerComplete = endpoint<OrderKey>('POST /ord/copartner/complete')
export const settleOrdList = pageEndpoint<PartnerKey & PageRequest, PartnerSettlement>(
  'POST /ord/copartner/settleOrdList',
)
export const settleDetailQry = endpoint<{ settleNo: string }, SettlementDetail>(
  'POST /mercApp/copartner/settle/detailQry',
)
export const copartnerSettleApplyAuditDetail = endpoint<object>('GET /ord/copartner/copartnerSettleApplyAudit/detail')
/** Lists the fee items between the group's own companies. */
export const innerFeeListQry = listEndpoint<{ feeCode: string }, { id: string; feeNm: string }>(
  'GET /merc/customer/query/innerFeeListQry',
)
