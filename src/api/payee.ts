import type { FileRecord } from './files'
import { endpoint, pageEndpoint } from './endpoint'
import type { OrderKey } from './order'
import { pageWith } from './paging'
import { type Listed, listed, type OfCar, ofCar } from './payeeNames'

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

/** Who is paid: for a car, for fees or for a partner. */
export interface Payee extends CompanyPapers {
  /** none for a new one */
  id?: string
  /** of a car: the order, or the key under which a purchase without order collects its payees */
  orderNo?: string
  /** of a car: "01" the seller, "02" somebody else, "05" a company, "06" a person paid for a company */
  kind?: string
  /** who sells the car of an order, "01" a person, "02" a company, and what a company has chosen of `companyChoices` */
  sellerTyp?: string
  companyChoice?: string
  /** how much is known of a person; "COMP" for a company */
  level?: 'SIMPLE' | 'COMPLETE' | 'COMP' | ''
  name: string
  idCardNo?: string
  /** for how long his identity card is valid, or that of a company's legal representative; "长期" has no end */
  issued?: string
  expires?: string
  /** number of the card or account */
  accountNo: string
  bank: string
  province?: string
  city?: string
  /** both as one text */
  selectBankProCity?: string
  branch?: string
  branchNo?: string
  /** bound to the bank card */
  phone?: string
  /** paid through an electronic account */
  isOpenElecAccount?: 'Y' | 'N'
  /** photos of his papers and collection codes */
  kvrsFileDtoList?: FileRecord[]
}

export type Stored<P extends Payee> = P & { id: string }

/** Who is paid for a car. */
export interface CarPayee extends Payee {
  orderNo: string
  kind: string
}

/** The same as the back end has him. */
export type PayeeRecord = OfCar<Stored<CarPayee>>

/** One payee as lists carry him. */
export interface ListedPayee extends Pick<Payee, 'name' | 'bank' | 'accountNo'> {
  id: string
  /** "05" a company */
  kind?: string
  level?: Payee['level']
  /** "N": his identity card is still to be added */
  perfectFlg?: 'Y' | 'N'
  /** "Y": added for a payment and not paid yet, so that he can still be changed */
  editFlg?: 'Y' | 'N'
}

export type PayeeRow = Listed<ListedPayee>

/** What the bank says of payees: `blackFlag` is "Y" when it doesn't serve one, with his name. */
export interface BankAnswer {
  blackFlag?: string
  name?: string
}

/** An account as the record of a seller or a client holds it among its own fields, and as the app reads it there. */
export const ownAccount = ofCar.sent
export const accountIn = ofCar.read

const readPayee = (record: PayeeRecord): Stored<CarPayee> => ofCar.read(record)
export const readRow = <Row extends Partial<PayeeRow>>(row: Row) => listed.read(row)

export const receListPayee = pageEndpoint<{ orderNo: string; bizNo?: string }, PayeeRow>(
  'GET /kvrs/recipient/receList',
).reads((page) => pageWith(page, readRow))
export const detailPayee = endpoint<string, PayeeRecord>('GET /kvrs/recipient/').reads(readPayee)
export const insertPayee = endpoint<OfCar<CarPayee>>('POST /kvrs/recipient/insert').sends(ofCar.sent<CarPayee>)
export const editPayee = endpoint<PayeeRecord>('PUT /kvrs/recipient/edit').sends(ofCar.sent<Stored<CarPayee>>)
export const deletePayee = endpoint<string>('DELETE /kvrs/recipient/')
/** Copies the payees of an order for a new purchase and answers the key of the copies. */
export const recipientCopy = endpoint<OrderKey, { orderNo: string }>('POST /kvrs/recipient/copy')
/** `configFlag`: "Y" when a private seller may have three payees, else one */
export const multipleAcctConfig = endpoint<void, { configFlag: 'Y' | 'N' }>('POST /cust/merc/multipleAcctConfig')

/** These two change the payees of a payment application. */
export const payApplyInsert = endpoint<OfCar<CarPayee>>('POST /kvrs/recipient/payApply/insert').sends(
  ofCar.sent<CarPayee>,
)
export const payApplyEdit = endpoint<PayeeRecord>('PUT /kvrs/recipient/payApply/edit').sends(
  ofCar.sent<Stored<CarPayee>>,
)
