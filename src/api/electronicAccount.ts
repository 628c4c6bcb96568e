import type { Amount } from './amount'
import { endpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'
import type { AccountState, TradingBody } from './tradingBody'

/** A company or person with its account, in the list of all. */
export interface ElectronicAccount {
  elecType: 'BODY' | 'PERSON'
  elecCustId: string
  /** of a body */
  tradeBodyId?: string
  /** of a person */
  id?: string
  elecName: string
  /** "1" enabled */
  status: string
  incomSts: AccountState
  /** "P" the letter of authorisation is being signed */
  contractSignStatus?: string
}

/** A number under which a company takes money by card. */
export interface PosMerchant {
  posMercNo: string
  mercRemarks: string
  mercPosBalance: { avlAmt: Amount; totalAmt: Amount }
}

export interface PosRecord {
  /** "01" collection, "02" refund */
  bizOrderType: string
  amt: Amount
  finishTime: string
  bizOrderNo: string
  /** "S" success, "F" failure */
  tranSts: string
}

/** What is chosen of the records; an empty text where nothing is, "ALL" for everything. */
export interface PosRecordFilter {
  /** "MONTH", "MONTH3" or "YEAR" */
  finishTime: string
  bizOrderType: string
  tranSts: string
}

/** `allSettledAmount`: missing when the company has no electronic account */
export const acctBal = endpoint<void, { allSettledAmount?: Amount } | null>('POST /kvrs/trade/acctBal')
/** Answers the address at which the dealer signs for the wallet. */
export const walletPay = endpoint<void, { url: string }>('POST /kvrs/trade/walletPay')
export const openWalletStd = endpoint<{ elecCustId: string }, { url: string }>('POST /kvrs/standard/qryAppWallet')

export const isWallet = endpoint<object>('POST /kvrs/standard/isWallet')
export const queryBalance = endpoint<void, object>('POST /kvrs/app/pos/queryBalance')
export const queryPosTrade = pageEndpoint<PageRequest, object>('GET /kvrs/app/pos/queryPosTrade')

export const acctList = pageEndpoint<void, ElectronicAccount>('GET /kvrs/elecAcc/acctList')
/** `tradeNum`: trading bodies, `elecNum`: electronic accounts, `posNum`: POS merchant numbers */
export const tradingInfoNum = endpoint<void, Record<'tradeNum' | 'elecNum' | 'posNum', number>>(
  'POST /kvrs/elecAcc/tradingInfoNum',
)
export const elecAccDetail = endpoint<string, object>('GET /kvrs/elecAcc/')
export const openPriAcct = endpoint<{ id: string }, { elecCustId: string }>('POST /kvrs/elecAcc/openPriAcct')
export const updateAcct = endpoint<object>('POST /kvrs/elecAcc/updateAcct')

export const posList = pageEndpoint<void, PosMerchant>('POST /kvrs/standard/pos/list')
export const payRecords = pageEndpoint<PageRequest & PosRecordFilter & { posMercNo?: string }, PosRecord>(
  'POST /kvrs/standard/pos/payRecords',
)

/** The same body as its own family answers it. */
export const qryBodyDetail = endpoint<string, TradingBody | null>('GET /kvrs/standard/qryBodyDetail/')
/** Submits the settlement account once more after the account could not be opened. */
export const settleAcctSubmit = endpoint<TradingBody>('POST /kvrs/elecAcc/settleAcctSubmit')
