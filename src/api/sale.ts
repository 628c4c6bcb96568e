import type { Amount } from './amount'
import type { FileRecord } from './files'
import type { ContractSigner } from './agreement'
import { endpoint } from './endpoint'
import type { SaleIncomeItem } from './fee'
import type { OrderKey } from './order'
import type { ContractPreview } from './orderForm'

/**
 * The sale of a car as its forms fill and send it. What isn't named here travels along unchanged, and most fields are
 * named by the forms' tables alone.
 */
export interface SaleApplication extends OrderKey {
  vinNo?: string
  /** the car's pre-sale, and those of its collections that are deducted from the price */
  carBookOrdNo?: string
  toDeductRecOrdList: string[]
  /** the buyer's intention that the sale fulfils */
  intenNo?: string
  /** id and name of who sells the car */
  salesperson: string
  salePerson: string
  /** trade mode */
  ownerAccProperty: string
  brokerId: string
  /** "C" a trading body, "P" a person */
  traderTyp?: string
  tagIdList: string[]
  sellCustomerSourceId?: string
  sellCustomerSourceRemark?: string
  sellRemarkFormParms: unknown

  /** "P" a person, "C" a company */
  sellType: string
  perName: string
  compName: string
  /** "Y": the legal representative of a company signs electronically */
  legalSignFlg: string
  /** "Y": the title goes to the buyer, else to `ownerNm` */
  ownerFlg: string

  sellAmt: Amount
  sellCarOtherFee: Amount
  sellOtherFeeList?: SaleIncomeItem[]
  installmentFlg: string
  downPayment: Amount
  bankLoanAmount: Amount
  sellCarDeposit: Amount

  /** "Y": a car is taken in part payment, which has an order of its own */
  carReplaceFlg: string
  purcReplaceCarOrderNo: string
  purcReplaceVinNo: string
  /** what it takes off the price */
  replaceCarSellDdtAmt: Amount

  /** "ONLINE" or "OFFLINE" */
  sellSignMethod: string
  templateCode: string
  contractFormParms: unknown
  sellSignerList: ContractSigner[]
  sellDepositTemplateCode: string
  sellDepositContractFormParams: unknown
  sellDepositSignerList: ContractSigner[]
  /** "N": the signed contract holds although the sale has changed */
  resignSellContractFlg?: string
  resignSellDepositFlg?: string
  /** of a preview: "04" the sale, "041" its deposit */
  contractType?: string

  /** photos and papers, a group for each type; the contract on paper is of type "115" */
  kvrsFileDtoList: FileRecord[]
  sellOfflineContractFileDtoList?: FileRecord[]
  draftId?: string
}

/** A sale as it is stored. */
export interface StoredSale extends Partial<
  Omit<SaleApplication, 'kvrsFileDtoList' | 'sellOfflineContractFileDtoList'>
> {
  kvrsFileDtoList?: FileRecord[]
  accountProvince?: string
  accountCity?: string
}

/** A car that has been taken in part payment. */
export interface TradedInCar extends OrderKey {
  vinNo: string
  carBrand?: string
  purcPrice?: Amount
  replaceCarSellAmt?: Amount
}

/** What a sale form starts from, with the stored sale if there is one. */
export interface SellerInfo extends StoredSale {
  buyerInfoVo?: StoredSale
  traderName?: string
  saleInvoicePrice?: Amount
  purcReplaceCarFlg?: string
  purcReplaceCarInfo?: TradedInCar
  /** "Y" once the sale contract has been signed */
  sellContractSignFlg?: string
  sellOfflineContractFileRspVo?: FileRecord[]
  /** photos and papers of the car */
  ordCarFiles?: FileRecord[]
  ordSts?: string
}

/** The car that an order takes in part payment. */
export type TradeIn = Pick<SellerInfo, 'purcReplaceCarFlg' | 'purcReplaceCarInfo' | 'replaceCarSellDdtAmt'>

/** The sale of a car whose buyer isn't named. */
export type QuickSale = Partial<SaleApplication> &
  OrderKey & {
    /** "04" a new one, "041" a change */
    applySellType: '04' | '041'
  }

export const sellerInfo = endpoint<OrderKey, SellerInfo>('POST /kvrs/car/sellerInfo/query')
/** Submits a sale. Refuses with "ORD30057" when the car that is traded in has changed meanwhile. */
export const sellAmtQuery = endpoint<SaleApplication>('POST /kvrs/car/sellApply')
/** Sends a returned sale once more. */
export const sellApplyAgain = endpoint<SaleApplication & { applySellType?: '02' }>('POST /kvrs/car/sellApplyAgain')
/** Changes a sale that has been submitted; the change is approved first. */
export const resubmitSell = endpoint<SaleApplication>('POST /kvrs/resubmit/car/sell')
/** Draws the contract up for reading. Refuses as a submission does. */
export const AdvPreviewSell = endpoint<SaleApplication, ContractPreview>('POST /kvrs/car/AdvPreviewSell')

/** Sells a car without naming its buyer, or changes such a sale. */
export const fastSellApply = endpoint<QuickSale>('POST /kvrs/car/sellApply/fastSell')
/** Answers what the user should be told, if anything. */
export const offSell = endpoint<OrderKey & { cancelReason: string }, string | null>('POST /kvrs/car/offSell')
/** `contractTyp`: "04" the sale, "041" its deposit */
export const sellContractPaper = endpoint<OrderKey & { contractTyp: string; kvrsFileDtoList: FileRecord[] }>(
  'POST /kvrs/car/sign/sellContractPaper',
)
export const sellAcctQuery = endpoint<object>('POST /kvrs/car/sellAcctQuery')
export const scanSales = endpoint<object>('POST /kvrs/tradeOrd/scanSales')
