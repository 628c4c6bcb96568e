import type { ContractType } from '@/dict/contractTypes'
import type { OrderStatus } from '@/dict/orderStatus'
import type { Amount } from './amount'
import type { FileRecord } from './files'
import type { ContractSigner } from './agreement'
import { endpoint } from './endpoint'
import type { SaleIncomeItem } from './fee'
import type { Instalments } from './fullRecord'
import type { OrderKey } from './order'
import type { ContractPreview } from './orderForm'

/** Who buys, and in whose name the car is registered. */
export interface Buyer {
  /** "P" a person, "C" a company */
  sellType: string
  address?: string
  /** kind and number of a person's identity document */
  perCerType?: string
  perIdCard?: string
  perName: string
  perPhone?: string
  compName: string
  /** unified social credit code */
  buyerCompCode?: string
  compPhone?: string
  /** "Y": the legal representative of a company signs electronically */
  legalSignFlg: string
  legalNm?: string
  legalIdCard?: string
  legalPhone?: string
  /** account of a company, with province and city of its bank apart and as one text */
  accountNo?: string
  acctBnk?: string
  accountProvince?: string
  accountCity?: string
  selectBankProCity?: string
  acctBrBnk?: string
  acctBrBnkNo?: string
  /** "Y": the title goes to the buyer, else to `ownerNm` */
  ownerFlg: string
  ownerCerType?: string
  ownerNm?: string
  /** identity number of a person, credit code of a company */
  ownerIdCard?: string
  ownerAddr?: string
}

/** The car that the buyer gives in part payment. It has an order of its own. */
export interface ExchangedCar {
  /** "Y" when there is one */
  carReplaceFlg: string
  purcReplaceCarOrderNo: string
  purcReplaceVinNo: string
  replaceCarBrand?: string
  /** its VIN where the link can't be changed here */
  replaceVinNo?: string
  /** "Y" or "N": whether its purchase lets the link change */
  sellReplaceAllowUptFlg?: string
  /** what it was bought for; forms differ in the name */
  sellReplacePurcPrice?: Amount
  replaceCarSellAmt?: Amount
  /** what it takes off the price */
  replaceCarSellDdtAmt: Amount
}

/** The sale of a car as its forms fill and send it. What isn't named here travels along unchanged. */
export interface SaleApplication extends OrderKey, Buyer, Instalments, ExchangedCar {
  vinNo?: string
  /** the car's pre-sale, and those of its collections that are deducted from the price */
  carBookOrdNo?: string
  toDeductRecOrdList?: string[]
  /** the buyer's intention that the sale fulfils */
  intenNo?: string
  /** id and name of who sells the car */
  salesperson: string
  salePerson: string
  /** who has sold it in advance */
  bookSellerNm?: string
  bookSellerUserId?: string
  /** trade mode */
  ownerAccProperty: string
  brokerId?: string
  /** the party that trades the car: "C" a trading body, "P" a person */
  traderId?: string
  traderName?: string
  traderTyp?: string
  /** ten thousand kilometres */
  mileage?: string
  tagIdList: string[]
  sellCustomerSourceId?: string
  sellCustomerSourceRemark?: string
  sellRemarkFormParms: unknown

  sellAmt: Amount
  sellCarOtherFee?: Amount
  sellOtherFeeList?: SaleIncomeItem[]
  sellCarDeposit?: Amount
  saleInvoicePrice?: Amount

  /** "ONLINE" or "OFFLINE" */
  sellSignMethod: string
  templateCode: string
  contractFormParms: unknown
  sellSignerList?: ContractSigner[]
  sellDepositTemplateCode?: string
  sellDepositContractFormParams?: unknown
  sellDepositSignerList?: ContractSigner[]
  /** "Y" once the sale contract has been signed */
  sellContractSignFlg?: string
  /** "N": the signed contract holds although the sale has changed */
  resignSellContractFlg?: string
  resignSellDepositFlg?: string
  /** of a preview: "04" the sale, "041" its deposit */
  contractType?: string

  /** photos and papers, a group for each type; the contract on paper is of type "115" */
  kvrsFileDtoList?: FileRecord[]
  sellOfflineContractFileDtoList?: FileRecord[]
  draftId?: string
}

/** A sale as it is stored. */
export type StoredSale = Partial<Omit<SaleApplication, 'sellOfflineContractFileDtoList'>>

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
  purcReplaceCarFlg?: string
  purcReplaceCarInfo?: TradedInCar
  sellOfflineContractFileRspVo?: FileRecord[]
  /** photos and papers of the car */
  ordCarFiles?: FileRecord[]
  ordSts?: OrderStatus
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
export const sellContractPaper = endpoint<OrderKey & { contractTyp: ContractType; kvrsFileDtoList: FileRecord[] }>(
  'POST /kvrs/car/sign/sellContractPaper',
)
export const sellAcctQuery = endpoint<object>('POST /kvrs/car/sellAcctQuery')
export const scanSales = endpoint<object>('POST /kvrs/tradeOrd/scanSales')
