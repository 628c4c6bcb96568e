/*
 * Lists the invoices of an order's purchase and sale; the files of one are read separately, by
 * `id`.
 */
import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint, listEndpoint } from './endpoint'
import type { OrderKey } from './order'

export interface OrderInvoice {
  id: string
  /** of the purchase or the sale */
  invoiceSource: 'PURC' | 'SELL'
  invoiceStatus: string
  invoiceAmt: Amount
}

export const ordInvoiceList = listEndpoint<OrderKey, OrderInvoice>('POST /mercApp/ordInvoice/listQuery')
/**
 * The answer itself may be null, and its list null or absent, so callers must check both.
 */
export const ordInvoiceFile = endpoint<{ id: string }, { kvrsFileRespVos?: FileRecord[] | null } | null>(
  'POST /mercApp/ordInvoice/fileQuery',
)
