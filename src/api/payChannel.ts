import type { Amount } from './amount'
import { endpoint, listEndpoint, optionalEndpoint } from './endpoint'
import type { OrderKey } from './order'

/** Electronic account, large transfer into it, POS, by hand, scan to pay. */
export type PayMode = 'ELEC_PAY' | 'ELEC_BIG_PAY' | 'POS_PAY' | 'OFFLINE_PAY' | 'SCAN_CODE_PAY'

/** Account that a buyer transfers a large amount to; without an electronic account there is none. */
export interface LargeTransfer {
  largePaymentNo?: string
  recvBankAcctName?: string
  bankName?: string
  brandNo?: string
  expiredAt?: string
  /** set when the account is in disorder */
  finishedMsg?: string
}

/** Account of a trading body that the bank reports on. */
export interface BankDirectAccount {
  id: string
  accAndBankNm: string
  finCoreAccNo: string
  /** "01" transfers are told apart by a remark, "02" without one */
  recvProduct: string
}

export interface BankDirectTransfer {
  acctToNm: string
  acctToNo: string
  acctToBank: string
  /** remark that the payer must write */
  transkl?: string
  expiredAt: string
}

/** What money is taken for: an order, or that one of several collections which `bizNo` names. */
export interface Collectible extends OrderKey {
  bizNo?: string
  /** the body that gets the money, where it could be chosen */
  payeeId?: string
}

type Transfer = Collectible & { currentAmount?: Amount }

export const payConfigQuery = optionalEndpoint<OrderKey, { compPayConfigs: PayMode[] }>('GET /kvrs/pub/payConfigQuery')
/** `customModeFlag`: "N" closes the electronic modes to orders of trade mode "CUSTOM_PRIV" */
export const qryCompConfigInfo = optionalEndpoint<OrderKey, { customModeFlag?: string }>(
  'POST /kvrs/config/qryCompConfigInfo',
)

/** Reads where the seller is paid by a large transfer. */
export const largeDetail = endpoint<Transfer, { orderAmount: Amount; expiredAt: string }>(
  'POST /kvrs/trade/largeDetail',
)
export const largeSalesDetail = endpoint<Transfer, LargeTransfer | null>('POST /kvrs/trade/largeSalesDetail')

/** `attributeId`: the trading body */
export const tradeHtbAllList = listEndpoint<{ attributeId: string }, BankDirectAccount>('POST /kvrs/trade/htb/allList')
/** `payeeId`: the chosen account */
export const createHtbPayOrd = endpoint<
  Collectible & { sceneCode: 'SELL'; currentAmt: Amount; payeeId: string },
  BankDirectTransfer
>('POST /kvrs/trade/htb/createHtbPayOrd')

/** These two answer the address of the web page on which a purchase is paid, or a sale collected. */
export const tranPayDetail = endpoint<OrderKey & { currentAmount: Amount }, { url: string }>(
  'POST /kvrs/trade/tranPayDetail',
)
export const tranSaleDetail = endpoint<OrderKey & { currentAmount: Amount }, { url: string }>(
  'POST /kvrs/trade/tranSaleDetail',
)
