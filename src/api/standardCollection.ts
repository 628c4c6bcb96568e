import type { MovedPart, StdCollectionState } from '@/dict/standardMoney'
import type { Amount } from './amount'
import { endpoint, optionalEndpoint, pageEndpoint } from './endpoint'
import type { OrderKey } from './order'
import type { Receipt } from './orderPayment'
import type { PageRequest } from './paging'
import type { LargeTransfer } from './payChannel'
import type { AgreementKey } from './standardAgreement'

interface CollectionId {
  id: string
}

/** Money that the payer is asked for through one channel. */
export interface StdCollectionOrder extends CollectionId, Partial<OrderKey> {
  /** its number as people read it */
  bizNo: string
  carBrand?: string
  vinNo?: string
  leftFrontPic?: string
  /** "001" sale money, "002" another fee; `modTyp` is "01" and "02" for these, "03" while nobody knows */
  typ: string
  modTyp: string
  /** "003" deposit, "004" price */
  jrnType?: string
  /** the channel, for example "07": the payer scans */
  payType: string
  sts: StdCollectionState
  /** "N": nothing can be paid back */
  refundSts: string
  /** "N": its agreement is still being signed */
  contractFlg?: string
  /** "01": what it is for can still be told, "03": all is known */
  supplyStatus: string
  relatedContractId?: string
  relatedContractNo?: string
  relatedContractName?: string
  posMercNo?: string
  payeeId?: string
  payeeName?: string
  receAmount: Amount
  totalAmount: Amount
  feeTyp?: string
  feeName?: string
  payRemarks?: string
  /** what the payer scans, and what the cashier's POS scans */
  url?: string
  dealerData?: string
  /** where the payer transfers the money to; missing without an electronic account */
  largeDetail?: LargeTransfer & { orderAmount: Amount }
  createTime: string
  /** of the cancellation */
  updateTime?: string
  finTime?: string
}

/** The agreement that money counts for. Both numbers are the agreement's own. */
export interface ChosenAgreement {
  contractName: string
  bizNo: string
  relatedContractNo: string
  contractAmt: Amount
  receivedAmount: Amount
}

export interface ChosenFee {
  /** "DAILY_FEE" or "CAR_FEE" */
  feeTyp: string
  feeId: string | number
  feeNm: string
}

/** What every collection is started with; what doesn't apply is an empty text. */
export interface StdCollectionApplication extends OrderKey {
  carBrand: string
  payAmount: Amount
  /** the channel */
  payMode: string
  posMercNo: string
  payeeId: string
  payRemarks: string
  /** "003" deposit, "004" price */
  jrnType?: string
}

/** What a collection is for, told after it was started. */
export interface CollectionSupplement extends CollectionId, StdCollectionApplication, ChosenAgreement, ChosenFee {
  receAmount: Amount
  /** "Y" sale money, "N" another fee */
  salesFlg: string
}

/** An empty text or list sets no condition. */
export interface StdCollectionFilter {
  modTypList: string[]
  stsList: string[]
  supplyStatusList: string[]
  /** "01" with an agreement, "02" without one, "03" a car's own without one */
  relatedContractFlgList: string[]
  startTotalAmount: string
  endTotalAmount: string
  carBrand: string
  /** end of the VIN */
  vinNo: string
  startCrateTime: string
  endCreateTime: string
  startFinTime: string
  endFinTime: string
  startMileage: string
  endMileage: string
}

/** All collections through the filter, or those of one agreement. */
type CollectionQuery =
  (PageRequest & StdCollectionFilter & { carInfo: string }) | (OrderKey & { relatedContractNo: string })

/** What is to come in for an agreement. */
export interface AgreementCollected {
  sts: MovedPart
  totalAmount: Amount
  receivedAmount: Amount
  unpaidAmt: Amount
  /** the body that gets the money */
  payeeId: string
}

/**
 * STD_REC001: the body has no electronic account, PAYDT1046: more than the agreement has open, STD_REC002: another
 * collection waits for its payer.
 */
const answered = ['STD_REC001', 'PAYDT1046', 'STD_REC002']
export const collectionApply = endpoint<StdCollectionApplication & ChosenAgreement, CollectionId>(
  'POST /kvrs/standard/collectionApply',
  { answered },
)
export const otherApply = endpoint<StdCollectionApplication & ChosenFee, CollectionId>(
  'POST /kvrs/standard/otherApply',
  { answered },
)
/** The collection that stands in the way of a new one. */
export const queryConflictingPay = endpoint<OrderKey & { relatedContractNo?: string }, CollectionId>(
  'POST /kvrs/standard/queryConflictingPay',
)

export const contractCollInfo = endpoint<AgreementKey, AgreementCollected>('POST /kvrs/standard/contractCollInfo')
/** Counts the collections of a car that belong to no agreement. */
export const qryPayTotalAmt = optionalEndpoint<
  OrderKey & { typ: '02' },
  { unassociatedAmount: Amount; unassociatedNum: number }
>('POST /kvrs/standard/qryPayTotalAmt')

export const receList = pageEndpoint<CollectionQuery, StdCollectionOrder>('POST /kvrs/standard/receList')
export const receDetails = endpoint<string, StdCollectionOrder>('GET /kvrs/standard/receDetails/')
/** `cancelContractFlg`: "Y" cancels the agreement too, which is still being signed */
export const receCancel = endpoint<CollectionId & { cancelContractFlg: 'Y' | 'N' }>('POST /kvrs/standard/receCancel')
export const receSuppleInfo = endpoint<CollectionSupplement>('POST /kvrs/standard/receSuppleInfo')
export const receDownload = endpoint<CollectionId & { payType: '04' }, Receipt>('POST /kvrs/standard/receDownload')

/** `authCode`: what the payer's phone shows */
export const scanPaymentReceived = endpoint<CollectionId & { authCode: string }>(
  'POST /kvrs/standard/scanPaymentReceived',
)
/** These two answer a new code for the payer to scan: for sale money, and for another fee. */
export const qryScanInfo = endpoint<CollectionId, { url: string }>('POST /kvrs/standard/qryScanInfo')
export const qryOtherScanInfo = endpoint<CollectionId, { url: string }>('POST /kvrs/standard/qryOtherScanInfo')
