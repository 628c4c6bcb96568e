import type { IncomeState } from '@/dict/collectionMode'
import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint, listEndpoint, pageEndpoint } from './endpoint'
import type { OrderKey } from './order'
import type { PaymentVoucher, Voucher } from './orderPayment'
import type { PageOf, PageRequest } from './paging'
import type { Collectible } from './payChannel'

/** Money that was entered by hand. */
export interface ManualReceipt extends Collectible {
  receAmount: Amount
  receMode: '01'
  /** the company's collection method, and the kind of money */
  offlinePayType: string
  payType: string
  /** the account that it came to */
  accId?: string
  paymentTime: string
  payNo?: string
  remarks?: string
  /** proof, of file type "1002" */
  kvrsFileDtoList: FileRecord[]
}

/** Money that came, or is said to have come, from the buyer of a car. */
export interface OrderCollection {
  ordNo: string
  receAmount: Amount
  receMode: string
  offlinePayType?: string
  payType?: string
  accName?: string
  paymentTime?: string
  payNo?: string
  remarks?: string
  kvrsFileDtoList?: FileRecord[]
  paySts: IncomeState
  /** "Y": there is a proof of it */
  isProof?: string
  createDate?: string
  createBy?: string
  handleTime?: string
  handleRemark?: string
}

/** All that has come in for an order. */
export interface ReceivedMoney {
  vinNo: string
  receNum?: number
  receAmt?: Amount
  qryReceProofInfoRspVos?: PageOf<OrderCollection>
}

/** A collection as its voucher shows it. */
export interface CollectionVoucher extends Pick<
  PaymentVoucher,
  | 'receNm'
  | 'receBankAcctNo'
  | 'receBankAcctNm'
  | 'payNm'
  | 'payBankAcctNo'
  | 'payMode'
  | 'payBankName'
  | 'paymentTime'
  | 'updateDate'
  | 'payNo'
  | 'outTradeNo'
  | 'remarks'
  | 'carBrand'
  | 'vinNo'
> {
  paySts?: IncomeState
  receAmount?: Amount
  receMode?: string
}

interface CollectionQuery extends OrderKey, PageRequest {
  paySts?: IncomeState
  receMode?: '01'
}

export interface PosMerchant {
  posMercNo: string
  mercRemarks: string
}

interface PosCollection extends Collectible {
  posMercNo: string
  currentAmt: Amount
}

export const receList = pageEndpoint<CollectionQuery, OrderCollection>('GET /kvrs/ordProof/receList')
export const receSuccList = endpoint<OrderKey & PageRequest, ReceivedMoney>('GET /kvrs/ordProof/receSuccList')
export const receDetail = endpoint<string, CollectionVoucher>('GET /kvrs/ordProof/receDetail/')
/** Withdraws an offline collection. */
export const receListCancel = endpoint<string>('GET /kvrs/ordProof/receBack/')
/** `payType`: "0721" for a collection of mode "10", else "02" */
export const receProof = endpoint<{ ordNo: string; payType?: '02' | '0721' }, Voucher>('POST /kvrs/ordProof/receProof')
export const insertRecieve = endpoint<ManualReceipt>('POST /kvrs/recieve/insert')
/** Declares all sale money of the order collected. */
export const oneClickReceComplete = endpoint<OrderKey>('POST /kvrs/recieve/oneClickReceComplete')

export const posList = listEndpoint<void, PosMerchant>('POST /kvrs/customer/posList')
/** Answers the number that the POS reads as a QR code. */
export const createPos = endpoint<PosCollection & { sceneCode: 'SELL' | 'PURC'; crdTyp?: string }, { orderNo: string }>(
  'POST /kvrs/customer/createPos',
)
/** Answers the address that the payer scans; `payType`: "02" while the car is being sold, else "01" */
export const newScanSales = endpoint<PosCollection & { payType: '01' | '02' }, { payUrl: string }>(
  'POST /kvrs/tradeOrd/scanSalesNew',
)
