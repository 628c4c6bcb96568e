import type { Amount } from '@/utils/format'
import type { FileRecord } from '@/utils/files/fileGroups'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PageOf, PageRequest } from './paging'

export interface Voucher {
  filePath: string
  /** one or more addresses, separated by commas */
  fileUrl: string
}

export interface PaymentApplication extends OrderKey {
  carId: string
  /** seller type */
  compTyp: string
  /** payee */
  receNm: string
  payAmt: Amount
  payApplyKvrsFileDtoList?: FileRecord[]
}

export interface PlatformPayment {
  ordNo: string
  /** these two name its kind */
  dictLabel?: string
  offlinePayforType?: string
}

export interface PurchasePayment {
  payMode: string
  purcTyp: string
  paySts: string
  recAcctType: string
  createDate: string
  /** payee */
  receNm: string
}

/** How much of the purchase price is owed to the seller, and where that money stands. */
export interface PurchasePayDetail {
  /** payment order of the purchase */
  ordNo: string
  /** for a consigned car the amount settled with its owner */
  payAmount?: Amount
  /** waits for approval, is paid, reclaimed, being paid, refused */
  applyAmt?: Amount
  receivedAmt?: Amount
  payRefundAmt?: Amount
  amtInPayment?: Amount
  refuseAmt?: Amount
  /** deducted for a car taken in exchange */
  replaceCarPurcDdtAmt?: Amount
  /** "AUDIT_P" under approval, "P" with the finance department */
  ordSts?: string
  /** "Y": a new payment may be applied for */
  payFlg?: string
}

export const payDetails = endpoint<OrderKey, PurchasePayDetail>('POST /kvrs/purchase/payDetails')
/** `jrnType`: "00" payment of the car */
export const payeeDropList = endpoint<OrderKey & { jrnType: '00' }, { id: string; bankInfo: string }[]>(
  'POST /kvrs/recipient/payeeDropList',
)
export const payApplyDetail = endpoint<{ ordTaskId: string }, PaymentApplication>('POST /kvrs/purchase/payApplyDetail')
export const payInfoList = endpoint<{ ordNo: string; searchSts: string }, { ordNo: string }[]>(
  'POST /kvrs/purchase/payInfoList',
)
/** `payType`: "07" for a payment of mode "07", else "03" */
export const payProof = endpoint<{ ordNo: string; payType: '03' | '07' }, Voucher>('POST /kvrs/ordProof/payProof')
export const platPayList = endpoint<OrderKey & PageRequest, PageOf<PlatformPayment>>('GET /kvrs/ordProof/platPayList')
export const platPayDetail = endpoint<string, PlatformPayment>('GET /kvrs/ordProof/platPayDetail/')
export const otherPayList = endpoint<object>('GET /kvrs/purchase/platPayList')
export const getSubPurchaseDetail = endpoint<string, PurchasePayment>('GET /kvrs/purchase/')
