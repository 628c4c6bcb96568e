import type { SentFileRecord } from '@/utils/files/fileGroups'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'

/** What a sale form starts from. */
export interface SellerInfo extends OrderKey {
  ownerAccProperty: string
  traderTyp: 'C' | 'P'
  traderName: string
  brokerId?: string
  /** another car was taken in exchange */
  purcReplaceCarFlg?: boolean
  tagIdList?: string[]
  salesperson?: string
  salePerson?: string
  buyerInfoVo?: object
}

export const sellerInfo = endpoint<OrderKey, SellerInfo>('POST /kvrs/car/sellerInfo/query')
/** Submits a sale. Refuses with "ORD30057" when the replaced car has changed meanwhile. */
export const sellAmtQuery = endpoint<object>('POST /kvrs/car/sellApply')
/** Sends a returned sale once more. */
export const sellApplyAgain = endpoint<object>('POST /kvrs/car/sellApplyAgain')
export const fastSellApply = endpoint<object>('POST /kvrs/car/sellApply/fastSell')
/** Answers what the user should be told, if anything. */
export const offSell = endpoint<OrderKey & { cancelReason: string }, string | null>('POST /kvrs/car/offSell')
/** `contractTyp`: "04" the sale, "041" its deposit */
export const sellContractPaper = endpoint<OrderKey & { contractTyp: string; kvrsFileDtoList: SentFileRecord[] }>(
  'POST /kvrs/car/sign/sellContractPaper',
)
export const sellAcctQuery = endpoint<object>('POST /kvrs/car/sellAcctQuery')
export const scanSales = endpoint<object>('POST /kvrs/tradeOrd/scanSales')
