import type { PayMode } from '@/dict/payment'
import type { MovedPart, StdPaymentState } from '@/dict/standardMoney'
import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint, pageEndpoint } from './endpoint'
import type { OrderKey } from './order'
import type { Receipt } from './orderPayment'
import type { PageRequest } from './paging'
import type { AgreementKey } from './standardAgreement'

interface PaymentNumber {
  ordNo: string
}

/** Money that goes to the seller of a car. */
export interface StdPaymentOrder extends PaymentNumber, OrderKey {
  carBrand: string
  vinNo?: string
  leftFrontPic?: string
  relatedContractId?: string
  relatedContractNo: string
  relatedContractName: string
  /** "001" deposit, "002" price, "005" settlement with an own broker */
  jrnType?: string
  /** "03" for a car */
  payType: string
  /** "06" from the electronic account, "05" by hand */
  payMode: PayMode
  paySts: StdPaymentState
  /** "N": its agreement is still being signed */
  contractFlg?: string
  payAmount: Amount
  /** who pays, and who gets it */
  payNm: string
  receNm: string
  payApplyRemarks?: string
  createDate: string
  paymentTime?: string
  /** where one that is under way is continued */
  payUrl?: string
}

/** What a payment is started with; what doesn't apply is an empty text. */
export interface PaymentApplication extends OrderKey {
  carBrand: string
  /** the agreement, by its number twice */
  bizNo: string
  relatedContractNo: string
  contractName: string
  contractAmt: Amount
  paidAmount: Amount
  payeeName: string
  payMode: string
  payAmt: Amount
  /** the payee and his label */
  recId: string
  recNm: string
  /** when the form was opened */
  paymentTime: string
  jrnType?: string
  remarks?: string
  category: 'PURC'
  kvrsFileDtoList: FileRecord[] | ''
  typ: ''
  traderPersonId: ''
  payNm: ''
  sellerName: ''
  ownerAccProperty: ''
  tradeBodyId: ''
  privateEleAccId: ''
  traderName: ''
  traderId: ''
  brokerId: ''
}

/** An empty text or list sets no condition. */
export interface StdPaymentFilter {
  stsList: string[]
  startTotalAmount: string
  endTotalAmount: string
  carBrand: string
  /** end of the VIN */
  vinNo: string
  beginCreateDate: string
  endCreateDate: string
  startPaymentTime: string
  endPaymentTime: string
}

/** All payments through the filter, or those of one agreement. */
type PaymentQuery = (PageRequest & StdPaymentFilter & { carInfo: string }) | (OrderKey & { relatedContractNo: string })

/** What is to be paid for an agreement. */
export interface AgreementPaid {
  paySts: MovedPart
  payAmount: Amount
  paidAmount: Amount
  unpaidAmt: Amount
  /** who pays */
  payeeName: string
  jrnType: string
}

/** Tells whether a car can be paid from the electronic account. */
export const verifyElec = endpoint<OrderKey & { type: '01' }>('POST /kvrs/payVerify/verifyElec')
/**
 * `url`: where the payment is continued. STD_PAY001: the body has no electronic account, PAYDT1045: more than the
 * agreement has open.
 */
export const payApply = endpoint<PaymentApplication, PaymentNumber & { url?: string; contractFlg?: string }>(
  'POST /kvrs/standard/payApply',
  { answered: ['STD_PAY001', 'PAYDT1045'] },
)
/** `cancelContractFlg`: "Y" cancels the agreement too, which is still being signed */
export const payCancel = endpoint<PaymentNumber & { cancelContractFlg: 'Y' | 'N' }>('POST /kvrs/standard/payCancel')

export const payOrdDetail = endpoint<string, StdPaymentOrder>('GET /kvrs/standard/pay/')
export const payOrdList = pageEndpoint<PaymentQuery, StdPaymentOrder>('POST /kvrs/standard/payOrdList')
export const contractPayInfo = endpoint<AgreementKey, AgreementPaid>('POST /kvrs/standard/contractPayInfo')
/** `payType`: "03" proof of a payment from the electronic account, "07" of another one */
export const download = endpoint<PaymentNumber & { payType: '03' | '07' }, Receipt | null>(
  'POST /kvrs/standard/payDownload',
)
