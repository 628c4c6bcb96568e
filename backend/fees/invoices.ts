import type { FeeInvoice } from '@/api/recognition'
import { refuse } from '../core/answer'
import { findOwn, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'

/** Invoices that were read from files, to be paid with fees. */
export const invoices = new Records<FeeInvoice & Owned>('applyNo')

export const invoiceOf = (applyNo: string, caller: Caller) => findOwn(invoices, applyNo, caller) ?? refuse('发票不存在')
