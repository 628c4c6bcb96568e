import type { FileRecord } from './files'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PageOf } from './paging'

/** What the licence of a paid company and the card of its legal representative say. */
export interface CompanyPapers {
  legalName?: string
  legalIdCardNo?: string
  legalAddress?: string
  /** stored paths of the photos */
  legalIdCardFront?: string
  legalIdCardBack?: string
  businessLicense?: string
  socialCreditCode?: string
  regAddress?: string
  businessTermStart?: string
  /** "长期" has no end */
  businessTermEnd?: string
}

/** Who is paid for a car. */
export interface PayeeRecord extends CompanyPapers {
  id: string
  /** the order, or the key under which a purchase without order collects its payees */
  orderNo: string
  /** "01" the seller, "02" somebody else, "05" a company, "06" a person paid for a company */
  sellerRecAcctType: string
  /** how much is known of a person; "COMP" for a company */
  recAcctInfoType: 'SIMPLE' | 'COMPLETE' | 'COMP' | ''
  sellerRecName: string
  sellerRecIdCardNo?: string
  sellerRecIdCardStDate?: string
  /** "长期" has no end */
  sellerRecIdCardEdDate?: string
  sellerRecAcct: string
  sellerRecBank: string
  sellerRecBrBank?: string
  sellerRecBrBankNo?: string
  settleAccountProvince?: string
  settleAccountCity?: string
  sellerRecPhone?: string
  /** paid through an electronic account */
  isOpenElecAccount?: 'Y' | 'N'
  /** photos of file types "pos" and "opp", collection codes of "173" */
  kvrsFileDtoList?: FileRecord[]
}

/** One payee as lists carry it. */
export interface PayeeRow {
  id: string
  recName: string
  acctBnk: string
  acctNo: string
  /** "05" a company */
  recAcctType?: string
  /** "N": his identity card is still to be added */
  perfectFlg?: 'Y' | 'N'
}

export const receListPayee = endpoint<{ orderNo: string; bizNo?: string }, PageOf<PayeeRow>>(
  'GET /kvrs/recipient/receList',
)
export const detailPayee = endpoint<string, Omit<PayeeRecord, 'kvrsFileDtoList'> & { kvrsFileDtoList?: FileRecord[] }>(
  'GET /kvrs/recipient/',
)
export const insertPayee = endpoint<Omit<PayeeRecord, 'id'>>('POST /kvrs/recipient/insert')
export const editPayee = endpoint<PayeeRecord>('PUT /kvrs/recipient/edit')
export const deletePayee = endpoint<string>('DELETE /kvrs/recipient/')
/** Copies the payees of an order for a new purchase and answers the key of the copies. */
export const recipientCopy = endpoint<OrderKey, { orderNo: string }>('POST /kvrs/recipient/copy')
/** `configFlag`: "Y" when a private seller may have three payees, else one */
export const multipleAcctConfig = endpoint<void, { configFlag: 'Y' | 'N' }>('POST /cust/merc/multipleAcctConfig')

/** These two change the payees of a payment application. */
export const payApplyInsert = endpoint<Omit<PayeeRecord, 'id'>>('POST /kvrs/recipient/payApply/insert')
export const payApplyEdit = endpoint<PayeeRecord>('PUT /kvrs/recipient/payApply/edit')
