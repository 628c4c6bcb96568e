/*
 * Holds the customer book, filled from the sample, and finds a customer for a caller. Intentions
 * refer to these entries by custNo.
 */
import type { ContactPerson, CrmCustomer } from '@/api/customer'
import { refuse } from '../core/answer'
import { findOwn, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { sampleCustomerBook } from '../sample/customerBook'

/** Somebody in the customer book of a company. */
export type BookedCustomer = CrmCustomer & Owned & Pick<ContactPerson, 'followSts'>

export const customerBook = new Records<BookedCustomer>('custNo', sampleCustomerBook)

/**
 * Refuses instead of returning undefined, so callers can use it as a check.
 */
export const customerOf = (custNo: string, caller: Caller) =>
  findOwn(customerBook, custNo, caller) ?? refuse('客户不存在')
