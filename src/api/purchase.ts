import type { Amount } from './amount'
import type { FileRecord } from './files'
import type { ContractSigner } from './agreement'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'
import type { CarPartner } from './orderPartner'
import type { PriceCheckKey } from './valuation'

/** Who sells a car to the company. */
export interface Seller {
  /** "01" a person, "02" a company */
  sellerTyp: string
  sellerName: string
  sellerTel: string
  /** kind and number of a person's identity document */
  sellerCerType: string
  sellerIdCrad: string
  /** unified social credit code of a company */
  sellerCompCode: string
  sellerAddress: string
  /** "Y": the car is registered in the seller's name, else in that of `ownerNm` */
  ownerFlg: string
  ownerCerType: string
  ownerNm: string
  /** identity number of a person, credit code of a company */
  ownerIdCard: string
  ownerAddr?: string
  /** "Y": the legal representative of a company signs electronically */
  legalSignFlg: string
  legalNm: string
  legalIdCard: string
  legalPhone: string
  /** kind of payee, name and bank city as older records hold them beside the list of payees */
  sellerRecAcctType: string
  sellerRecName: string
  selectBankProCity: string
  settleAccountCity?: string
}

/**
 * The purchase of a car as its form fills, sends and keeps it. What isn't named here travels along unchanged, and most
 * fields are named by the form's tables alone.
 */
export interface PurchaseApplication {
  carId?: string
  carOrderNo?: string
  compName?: string
  purcPerson: string
  purchaser: string
  deptId: string
  /** the key under which the payees are kept, as the only entry */
  recInfo?: string[]
  signSaleVo: Seller

  /** "01" with a loan, "02" affiliated, "03" own */
  purcTyp: string
  /** trade mode */
  ownerAccProperty: string
  traderId: string
  traderName: string
  brokerId: string
  brokerTyp?: string
  /** with a broker: whether the seller is paid after the contract ("PS") or after the settlement ("PP") */
  postPurcPayFlag?: string
  purcCarSourceRemark?: string
  purcPrice: Amount
  otherPurcFee?: Amount
  saleInvoicePrice?: Amount
  purcSignMethod: string
  templateCode: string
  contractFormParms: unknown
  purcRemarkFormParms: unknown
  signerList: ContractSigner[]
  /** contract on paper, of file type "113": as it is read, and as it is sent */
  purcOfflineContractFileRspVo?: FileRecord[]
  purcOfflineContractFileDtoList?: FileRecord[]
  carReplaceFlg: string
  replaceCarOrderNo: string
  /** what the replaced car takes off the price */
  replaceCarPurcDdtAmt?: Amount
  /** the replaced car can't be changed */
  replaceDisabled: boolean
  partnershipCarFlg: string
  copartnerPayType: string
  carPartnerVoList: CarPartner[]
  /** "N": the partners can't be changed any more */
  carPartnerInfoUptFlg: string
  purcDepositOrdNoList: string[]

  /** "SECOND_HAND_CAR" or "NEW_CAR" */
  carCatetory: string
  vinNo: string
  carBrand: string
  carModelId: string
  carGuidePrice: Amount
  carBodyType: string
  appeColor: string
  mileage: string
  firstLicDt: string
  /** holder of the driving licence */
  owner: string
  registrationNo: string
  carDescription?: string
  /** photos and papers, a group for each type */
  kvrsFileDtoList: FileRecord[]

  /** price checks made for this purchase */
  ordCnlQryVos?: PriceCheckKey[]
  /** "Y": the company buys a car back */
  buyBackCarFlg?: string
}

/** A stored purchase, with which its form opens again. */
export interface StoredPurchase extends Partial<Omit<PurchaseApplication, 'signSaleVo'>> {
  signSaleVo?: Partial<Seller>
  carFiles?: FileRecord[]
  settleAccountCity?: string
  /** "Y" once the purchase contract has been signed electronically */
  purcContractSignFlg?: string
  /** "Y": it is to be signed once more, as the purchase has changed */
  resignPurcContractFlg?: string
}

export const carDetailQuery = endpoint<{ carId: string }, StoredPurchase>('POST /kvrs/pur/ord/carDetailQuery')
export const loanApply = endpoint<PurchaseApplication, OrderKey>('POST /kvrs/pur/purchase/loanApply')
/** Sends a returned purchase once more. */
export const applyAgain = endpoint<PurchaseApplication & OrderKey & { carId: string }, OrderKey>(
  'POST /kvrs/pur/purchase/applyAgain',
)
/** Answers what the user should be told, if anything. */
export const purchaseCancel = endpoint<OrderKey & { cancelReason?: string }, string | null>(
  'POST /kvrs/pur/ord/cancelPur',
)
/** Takes photos of the signed paper contract, of file type "113". */
export const buyContractPaper = endpoint<OrderKey & { kvrsFileDtoList: FileRecord[] }>(
  'POST /kvrs/car/sign/buyContractPaper',
)
