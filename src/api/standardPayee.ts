import { endpoint } from './endpoint'
import type { CompanyPapers, PayeeRecord } from './payee'

type OfOtherEditions = 'recAcctInfoType' | 'isOpenElecAccount' | keyof CompanyPapers

/**
 * Who is paid by a company of the standard edition: "02" a person, "05" a company. One that was read is sent back with
 * all that it had. Photos are of types "pos" and "opp"; the licence of a company is its "pos".
 */
export interface StandardPayee extends Omit<PayeeRecord, 'id' | OfOtherEditions> {
  /** none for a new one */
  id?: string
  /** province and city of the bank as one text */
  selectBankProCity?: string
}

export const insertPayee = endpoint<StandardPayee>('POST /kvrs/recipient/standardInsert')
export const editPayee = endpoint<StandardPayee>('PUT /kvrs/recipient/standardEdit')
