import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint } from './endpoint'

interface Id {
  id: string
}

/** A collection with what has been, and can still be, paid back of it. */
export interface Refundable {
  leftFrontPic?: string
  carBrand?: string
  vinNo?: string
  /** the channel that it came through: "01" by hand, "02" POS, "06" electronic account, "07" scanned */
  payType: string
  receAmount: Amount
  /** what has arrived, has been paid back, and can be paid back */
  totalAmount: Amount
  refundAmount: Amount
  refundableAmount: Amount
}

export interface StdRefundLaunch extends Id, Refundable {}

export interface RefundOrder extends Id {
  refundNo: string
  /** "RS" paid back, "RP" on its way, "RF" failed; "Y" could be paid back, "N" could not */
  refundStatus: string
  refundAmt: Amount
}

export interface StdRefundOverview extends StdRefundLaunch {
  refundDetails?: RefundOrder[]
}

export interface StdRefund extends Refundable {
  currentRefundAmount: Amount
  refundStatus: string
  createTime?: string
  refundSuccTime?: string
  refundRemark?: string
  /** proofs, of file type "REFUND" */
  kvrsFileRespVos?: FileRecord[]
}

/** The launch data, sent back with what was entered. */
export interface RefundApplication extends StdRefundLaunch {
  refundAmt: Amount
  refundTime: string
  refundRemark: string
  /** proofs, of file type "refund" */
  kvrsFileDtoList: FileRecord[]
}

export const refundDetail = endpoint<Id, StdRefundOverview>('POST /kvrs/standard/refund/refundDetail')
export const subRefundDetail = endpoint<Id, StdRefund>('POST /kvrs/standard/refund/subRefundDetail')
export const launchDetail = endpoint<Id, StdRefundLaunch>('POST /kvrs/standard/refund/launchDetail')
/** Checks the caller's own password, without which no refund is taken. */
export const verifyPassword = endpoint<{ password: string }>('POST /kvrs/standard/refund/verifyPassword')
export const standardRefund = endpoint<RefundApplication>('POST /kvrs/standard/refund/sell')
