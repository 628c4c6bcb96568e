import type { Amount } from '@/utils/format'
import type { SentFileRecord } from '@/utils/files/fileGroups'
import { endpoint } from './endpoint'
import type { PageOf, PageRequest } from './paging'

/** A trading body that opens an electronic account. */
export interface AccountHolder {
  tradeBodyId: string
  compName: string
  businessTermSt?: string
  /** "长期" has no end */
  businessTermEd?: string
  compProvince?: string
  compCity?: string
  compDist?: string
}

/** `allSettledAmount`: missing when the company has no electronic account */
export const acctBal = endpoint<void, { allSettledAmount?: Amount } | null>('POST /kvrs/trade/acctBal')
/** Answers the address at which the dealer signs for the wallet. */
export const walletPay = endpoint<void, { url: string }>('POST /kvrs/trade/walletPay')
export const openWalletStd = endpoint<{ elecCustId: string }, { url: string }>('POST /kvrs/standard/qryAppWallet')
export const isWallet = endpoint<object>('POST /kvrs/standard/isWallet')

export const qryBodyDetail = endpoint<string, AccountHolder | null>('GET /kvrs/standard/qryBodyDetail/')
/** Submits the settlement account; dates travel as YYYYMMDD. */
export const settleAcctSubmit = endpoint<AccountHolder & { kvrsFileDtoList: SentFileRecord[] }>(
  'POST /kvrs/elecAcc/settleAcctSubmit',
)

export const queryBalance = endpoint<void, object>('POST /kvrs/app/pos/queryBalance')
export const queryPosTrade = endpoint<PageRequest, PageOf<object>>('GET /kvrs/app/pos/queryPosTrade')
