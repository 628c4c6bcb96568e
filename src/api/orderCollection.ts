import type { Amount } from '@/utils/format'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'
import type { Voucher } from './orderPayment'
import type { PageOf, PageRequest } from './paging'

interface Collection {
  ordNo: string
}

interface CollectionQuery extends OrderKey, PageRequest {
  paySts?: string
  receMode?: '01'
}

interface PosCollection extends OrderKey {
  posMercNo: string
  currentAmt: Amount
}

export const receList = endpoint<CollectionQuery, PageOf<Collection>>('GET /kvrs/ordProof/receList')
export const receSuccList = endpoint<OrderKey & PageRequest, { qryReceProofInfoRspVos: PageOf<Collection> }>(
  'GET /kvrs/ordProof/receSuccList',
)
export const receDetail = endpoint<string, Collection>('GET /kvrs/ordProof/receDetail/')
/** Withdraws an offline collection. */
export const receListCancel = endpoint<string>('GET /kvrs/ordProof/receBack/')
/** `payType`: "0721" for a collection of mode "10", else "02" */
export const receProof = endpoint<{ ordNo: string; payType?: '02' | '0721' }, Voucher>('POST /kvrs/ordProof/receProof')
/** Declares all sale money of the order collected. */
export const oneClickReceComplete = endpoint<OrderKey>('POST /kvrs/recieve/oneClickReceComplete')

export const posList = endpoint<void, { posMercNo: string; mercRemarks: string }[]>('POST /kvrs/customer/posList')
/** Answers the number that the POS reads as a QR code. */
export const createPos = endpoint<PosCollection & { sceneCode: 'SELL' | 'PURC'; crdTyp?: string }, { orderNo: string }>(
  'POST /kvrs/customer/createPos',
)
/** Answers the address that the payer scans; `payType`: "02" while the car is being sold, else "01" */
export const newScanSales = endpoint<PosCollection & { payType: '01' | '02' }, { payUrl: string }>(
  'POST /kvrs/tradeOrd/scanSalesNew',
)
