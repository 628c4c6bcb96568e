import type { PurchaseType } from '@/dict/purchaseType'
import type { Amount } from './amount'
import type { CarDescription } from './carInfo'
import type { FileRecord } from './files'
import type { ContractSigner } from './agreement'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'
import type { CarPartner } from './orderPartner'
import type { CarPayee } from './payee'
import type { OfCar } from './payeeNames'
import type { PriceCheckKey } from './valuation'

/** Who sells a car to the company. Older records hold who is paid here, beside the list of payees. */
export interface Seller extends OfCar<Pick<CarPayee, 'kind' | 'name' | 'city'>> {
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
  selectBankProCity: string
}

/** The car that is bought, as its papers and the buyer describe it. */
export interface PurchasedCar extends CarDescription {
  carCatetory: string
  vinNo: string
  carNo: string
  carBrand: string
  carModelId: string
  carBodyType: string
  /** ten thousand kilometres */
  mileage: number | string
  firstLicDt: string
  owner: string
  /** photos and papers, a group for each type */
  kvrsFileDtoList: FileRecord[]
}

/** The sold car whose buyer gives this one in exchange. */
export interface ReplacedCar {
  /** "Y" when there is one */
  carReplaceFlg: string
  replaceCarOrderNo: string
  replaceVinNo: string
  replaceCarNo: string
  replaceCarBrand: string
  replaceCarSellAmt: Amount
  /** what it takes off the price */
  replaceCarPurcDdtAmt?: Amount
  /** it can't be changed */
  replaceDisabled: boolean
}

/** The purchase of a car as its form fills, sends and keeps it. What isn't named here travels along unchanged. */
export interface PurchaseApplication extends PurchasedCar, ReplacedCar {
  draftId?: string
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
  purcTyp: PurchaseType | ''
  /** trade mode */
  ownerAccProperty: string
  traderId: string
  traderName: string
  traderTyp: string
  brokerId: string
  brokerTyp: string
  /** with a broker: whether the seller is paid after the contract ("PS") or after the settlement ("PP") */
  postPurcPayFlag: string
  purcCarSourceId: string
  purcCarSourceRemark: string
  tagIdList?: string[]
  /** as the contract has it, and what an affiliated car really costs */
  purcPrice: Amount
  actualPurcPrice: Amount
  otherPurcFee: Amount
  saleInvoicePrice?: Amount
  purcSignMethod: string
  templateCode: string
  contractFormParms: unknown
  purcRemarkFormParms: unknown
  signerList: ContractSigner[]
  /** "Y" once the contract has been signed electronically */
  purcContractSignFlg?: string
  /** "N": the signed contract holds although the purchase has changed */
  resignPurcContractFlg?: string
  /** contract on paper, of file type "113": as it is read, and as it is sent */
  purcOfflineContractFileRspVo?: FileRecord[]
  purcOfflineContractFileDtoList?: FileRecord[]
  partnershipCarFlg: string
  copartnerPayType: string
  carPartnerVoList: CarPartner[]
  /** "N": the partners can't be changed any more */
  carPartnerInfoUptFlg: string
  purcDepositOrdNoList: string[]

  /** price checks made for this purchase */
  ordCnlQryVos?: PriceCheckKey[]
  /** "Y": the company buys a car back */
  buyBackCarFlg?: string
}

/** A stored purchase, with which its form opens again. */
export interface StoredPurchase
  extends Partial<Omit<PurchaseApplication, 'signSaleVo'>>, OfCar<Pick<CarPayee, 'city'>> {
  signSaleVo?: Partial<Seller>
  carFiles?: FileRecord[]
}

/** An empty record of contract fields says that none is filled in. */
const readPurchase = (stored: StoredPurchase): StoredPurchase =>
  Object.keys(stored.contractFormParms ?? {}).length ? stored : { ...stored, contractFormParms: '' }

export const carDetailQuery = endpoint<{ carId: string }, StoredPurchase>('POST /kvrs/pur/ord/carDetailQuery').reads(
  readPurchase,
)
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
