import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'

export interface ExpectedFee {
  feeName: string
  feeAmt: Amount
  /** "01" a fixed amount, "02" computed by a formula */
  chargeMode: string
  formulateDesc?: string
  formulate?: string
}

export interface LoanFigures {
  selfPayAmt: Amount
  feePerDay: Amount
  feeRatio: Amount
  buybackPeriod: Amount
}

/** A company and its legal person as the financing service has to know them. */
export interface CompanyFinanceInfo {
  compName: string
  busLicNo: string
  compAddress: string
  legalNm: string
  legalIdCard: string
  legalIdCardValiDateSt: string
  /** "长期" has no end */
  legalIdCardValiDateEd: string
  legalPhone: string
  kvrsFileDtoList: FileRecord[]
}

/** Reads the expenses of an order, or those that a loan or a sale price would bring. */
export const incurred = endpoint<OrderKey & { loanAmt?: Amount; price?: number }, { amt: ExpectedFee[] | null }>(
  'POST /kvrs/pub/expense/incurred',
)
export const calculate = endpoint<OrderKey & { loanAmt: Amount }, LoanFigures>('POST /kvrs/ord/loanFee/calculate')
/** Answers the address at which the dealer signs. */
export const apply = endpoint<OrderKey & { loanAmt: Amount; contractType: '01' }, { signUrl: string }>(
  'POST /kvrs/car/contract/apply',
)

/** `loanCusFlag`: the company's data are still to be sent */
export const queryLoanCusFlag = endpoint<void, { loanCusFlag: boolean }>('POST /order/finance/app/queryLoanCusFlag')
/** Answers the address of the financing page; the first call brings the company's data. */
export const finance = endpoint<CompanyFinanceInfo | void, string>('POST /order/finance/app/finance')
