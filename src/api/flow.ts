import type { Amount } from '@/utils/format'
import type { SentFileRecord } from '@/utils/files/fileGroups'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'

/** An application to pay a purchase, in part or whole. */
export interface PurchasePaymentApplication {
  /** the payee */
  recId: string
  recName: string
  /** payment order of the purchase */
  ordNo: string
  payAmt: Amount
  paymentType: string
  payApplyRemarks: string
  /** proofs, of file type "mercApply" */
  kvrsFileDtoList?: SentFileRecord[]
  /** set when a returned application is sent again */
  ordTaskId?: string
}

export const payApplyFlow = endpoint<PurchasePaymentApplication>('POST /kvrs/purchase/payApplyFlow')
/** Has dealer and seller sign the consignment again for another settlement amount. */
export const applyAgainFlow = endpoint<OrderKey & { delegateSettleAmt: Amount }>(
  'POST /kvrs/car/buyCarContract/applyAgainFlow',
)
export const carHandConf = endpoint<object>('POST /kvrs/car/carHandConf/applyFlow')
