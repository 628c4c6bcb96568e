import type { Amount } from './amount'
import { endpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'

/** Something that the company has paid the platform for. */
export interface ChargeOrder {
  orderNo: string
  /** "value_add_cost" a service */
  ordTyp: string
  /** which service; the labels are in `dict/invoice` */
  subType: string
  ordAmt: Amount
  finTime: string
  userName?: string
  /** who paid, where no user is known */
  payName?: string
}

/** Whom an invoice is made out to. */
export interface InvoiceTitle {
  compName: string
  socialCreditCode: string
  openAccName: string
  accountNo: string
  detailAddress: string
  compPhone: string
  emailAddress: string
}

/** What the back end offers to write on an invoice over some orders. */
export interface InvoiceOffer extends InvoiceTitle {
  invoiceContent: string
  invoiceAmount: Amount
}

export interface InvoiceRequest extends InvoiceOffer {
  /** "01" special, "00" ordinary */
  invoiceCategory: string
  /** "C" a company, "P" a person */
  headType: string
  remarks: string
  ordList: string[]
}

export interface InvoiceRecord extends Omit<InvoiceRequest, 'ordList'> {
  id: string
  /** by which it is revoked */
  applyNo: string
  invoiceStatus: string
  applyTime: string
  ordNum: number
  detailList: ChargeOrder[]
}

interface RecordKey {
  id: string
}

/** Orders for which there is no invoice yet. */
export const queryPayOrderList = pageEndpoint<PageRequest & { ordTyp?: string }, ChargeOrder>(
  'GET /kvrs/invoiceApply/chargeQueryPage',
)
export const queryCompInvoiceInfo = endpoint<{ ordList: string[] }, InvoiceOffer>(
  'POST /kvrs/invoiceApply/chargeDetail',
)
export const invoiceApply = endpoint<InvoiceRequest, RecordKey>('POST /kvrs/invoiceApply/insertInvoiceApply')
export const queryInvoiceRecordList = pageEndpoint<PageRequest, InvoiceRecord>(
  'GET /kvrs/invoiceApply/invoiceRecordList',
)
export const queryInvoiceRecordDetail = endpoint<RecordKey, InvoiceRecord>(
  'POST /kvrs/invoiceApply/invoiceRecordDetail',
)
export const invoiceCancellation = endpoint<{ applyNo: string }>('POST /kvrs/invoiceApply/invoiceCancellation')
