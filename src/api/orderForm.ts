import { endpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PageOf, PageRequest } from './paging'

/** Address of a contract drawn up for reading. */
export interface ContractPreview {
  eqbFileDownloadUrl: string
}

export interface ReplacementCar {
  /** "N" locks the fields of the replaced car in the purchase form */
  purcReplaceAllowUptFlg?: string
  /** the same in the sale form */
  sellReplaceAllowUptFlg?: string
}

export interface ReplacementQuery extends PageRequest {
  /** model or end of the VIN */
  carBrand: string
  carOrderNo: string
  replaceCarListCategory: 'SELL_REPLACE' | 'PURC_REPLACR'
}

export const applyUpdate = endpoint<OrderKey & { carId: string }>('POST /kvrs/resubmit/purchase/applyUpdate')
export const resubmitSell = endpoint<object>('POST /kvrs/resubmit/car/sell')
export const AdvPreviewPurch = endpoint<object, ContractPreview>('POST /kvrs/pur/purchase/AdvPreviewPurch')
/** Refuses with "ORD30057" when the replaced car has changed meanwhile. */
export const AdvPreviewSell = endpoint<object, ContractPreview>('POST /kvrs/car/AdvPreviewSell')

/** `buyBackCarFlg`: "Y" when the company has owned the car before */
export const qryRepurchaseCar = endpoint<{ vinNo: string }, { buyBackCarFlg?: string }>(
  'POST /mercApp/ord/pur/qryRepurchaseCar',
)
/** Asks the bank about the payees of an order, or of a purchase that has no order yet. */
export const isBlackAccQur = endpoint<{ scene: '01'; recInfo: string[] }, { blackFlag?: string; recName?: string }>(
  'POST /kvrs/recipient/isBlackAccQur',
)
export const qryReplaceCarInfo = endpoint<OrderKey, ReplacementCar>('POST /kvrs/mercApp/qryReplaceCarInfo')
export const carReplaceList = endpoint<ReplacementQuery, PageOf<OrderKey>>('POST /kvrs/pur/carReplace/list')
/** Lists the deposits already paid for a car. */
export const qryPrePurcList = endpoint<{ vinNo: string }, { ordNo: string }[]>(
  'POST /kvrs/purchase/qryPrePurcDepositList',
)
