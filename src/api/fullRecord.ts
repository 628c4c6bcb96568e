import type { OrderStatus } from '@/dict/orderStatus'
import type { PurchaseType } from '@/dict/purchaseType'
import type { Amount } from './amount'
import type { FileRecord } from './files'
import type { CarDescription } from './carInfo'
import { endpoint } from './endpoint'
import type { IncomeAndExpense, OrderKey, RemarkValues } from './order'
import type { CopartnerInfo, PartnerDetails } from './orderPartner'
import type { PayeeRow } from './payee'
import type { TradedInCar } from './sale'

/** Whom an order belongs to, and how far it has come. */
export interface OrderBase extends OrderKey {
  ordSts: OrderStatus
  /** "03" own purchase, "02" affiliated, anything else joint */
  purcTyp: PurchaseType
  /** trade mode; "PRIVATE" has a broker */
  ownerAccProperty: string
  purcPerson?: string
  purcOperator?: string
  salePerson?: string
  sellOperator?: string
  bookSellerNm?: string
  brokerName?: string
  traderName?: string
  carMercNm?: string
  /** departments: of the purchase, of the sale, and the one responsible for selling the car */
  deptName?: string
  sellDeptName?: string
  sellBelongDeptName?: string
  /** "Y" once the car's accounts are closed */
  checkoutStatus?: string
  createTime: string
}

export interface RecordedCar extends CarDescription {
  carBrand: string
  vinNo: string
  carNo?: string
  /** address on the driving licence */
  vehicleLicAddr?: string
  firstLicDt?: string
  /** ten thousand kilometres */
  mileage?: Amount
  carBodyType?: string
  /** "SECOND_HAND_CAR" or "NEW_CAR" */
  carCatetory?: string
  tagList?: { tagId: string; tagName: string }[]
  /** photos and papers of the car, and the papers of an owner who isn't the seller */
  ordCarFiles?: FileRecord[]
}

/** The legal representative of a company, who may sign for it. */
interface LegalPerson {
  /** "Y" if he does */
  legalSignFlg?: string
  legalNm?: string
  legalIdCard?: string
  legalPhone?: string
}

interface RecordedSeller extends LegalPerson {
  /** "P" a person, "C" a company */
  sellerTyp?: string
  sellerCerType?: string
  sellerName?: string
  /** identity number of a person */
  sellerIdCrad?: string
  /** unified social credit code of a company */
  sellerCompCode?: string
  sellerAddr?: string
  sellerTel?: string
  /** "Y": the car is registered in the seller's name, else in that of the owner */
  orginOwnerFlg?: string
  orginOwnerCerType?: string
  orginOwnerNm?: string
  orginOwnerIdCard?: string
  orginOwnerAddr?: string
}

type PartnerFacts = 'ordCopartnerNo' | 'name' | 'phone' | 'copartnerTyp' | 'copStatus' | 'copartnerPayType'

/** One partner of a car, with his share in percent and what he puts in for it. */
export type RecordedPartner = Pick<CopartnerInfo, PartnerFacts | 'stockPropotion' | 'amt'> & PartnerDetails

/** The purchase of a car. A field that the user may not see holds "-1". */
export interface RecordedPurchase extends RecordedSeller {
  purcPrice?: Amount
  otherPurcFee?: Amount
  /** what is settled with the broker */
  delegateSettleAmt?: Amount
  purcRemark?: string
  purcRemarkFormParms?: RemarkValues
  /** the same values with viewable file addresses */
  ossPurcRemarkFormParms?: RemarkValues
  /** with a broker: whether the seller is paid after the contract ("PS") or after the settlement ("PP") */
  postPurcPayFlag?: string
  /** "ONLINE" or "OFFLINE" */
  purcSignMethod?: string

  /** "Y": in exchange for a car that is sold, which takes `replaceCarPurcDdtAmt` off the price */
  carReplaceFlg?: string
  replaceVinNo?: string
  replaceCarBrand?: string
  replaceCarSellAmt?: Amount
  replaceCarPurcDdtAmt?: Amount

  /** "Y": bought together with partners */
  partnershipCarFlg?: string
  copartnerPayType?: string
  copartnerInfoVoList?: RecordedPartner[]
  purcPayPrice?: Amount

  /** of a loan: what the dealer pays himself and what has come in of it, its terms and its fees until now */
  selfPayAmt?: Amount
  totalSelfAmt?: Amount
  feeRatio?: Amount
  feePerDay?: Amount
  buybackPeriod?: Amount
  totalFeeAmt?: Amount
  /** days since the purchase */
  loanDays?: Amount

  purcCarSourceId?: string
  purcCarSourceName?: string
  purcCarSourceRemark?: string

  recInfoList?: PayeeRow[]
  /** papers of seller and owner */
  traderPersonFiles?: FileRecord[]
  /** the contract on paper, of type "113" */
  ordFiles?: FileRecord[]
  /** signed documents: that of the dealer, and that of the purchase */
  ordPurcContractInfoVo?: { purcContractPath?: string; buyerContractPath?: string }
}

interface RecordedBuyer extends LegalPerson {
  /** "P" a person, "C" a company; none for a quick sale */
  buyerTyp?: string
  buyerCerType?: string
  buyerNm?: string
  buyerIdCard?: string
  buyerTel?: string
  buyerAddr?: string
  /** of a company: social credit code and bank account */
  buyerCompCode?: string
  buyerAcctNo?: string
  buyerAcctBnk?: string
  buyerAccountProvince?: string
  buyerAccountCity?: string
  buyerRecBrBank?: string
  /** "Y": the title goes to the buyer, else to the one who follows */
  transOwnerFlg?: string
  transOwnerCerType?: string
  transOwnerNm?: string
  transOwnerIdCard?: string
  transOwnerAddress?: string
}

/** How a buyer pays by instalments. */
export interface Instalments {
  /** "Y" if he does */
  installmentFlg?: string
  downPayment?: Amount
  bankLoanAmount?: Amount
  /** when the loan was paid out */
  installmentLoanDate?: string
  installmentPeriods?: Amount
  installmentCompName?: string
  /** in percent */
  installmentRateMonth?: Amount
  financierNm?: string
  /** in percent */
  saleRebateRatio?: Amount
  financeRebate?: string
}

/** The sale of a car. A field that the user may not see holds "-1". */
export interface RecordedSale extends RecordedBuyer, Instalments {
  /** with deposit and full payment */
  buyerPrice?: Amount
  sellCarDeposit?: Amount
  sellCarOtherFee?: Amount
  ossSellRemarkFormParms?: RemarkValues

  /** "Y": another car is taken in part payment, which takes `replaceCarSellDdtAmt` off the price */
  purcReplaceCarFlg?: string
  purcReplaceCarInfo?: Partial<TradedInCar>
  replaceCarSellDdtAmt?: Amount

  /** what has come in */
  totalCarAmt?: Amount
  /** what was paid before the sale and is deducted */
  deductionAmt?: Amount
  /** fees of the settlement, and what the dealer gets */
  totalFeeAmt?: Amount
  shareBenefitAmt?: Amount
  /** YYYYMMDD */
  sellDt?: string
  sellSignMethod?: string

  sellCustomerSourceId?: string
  sellCustomerSourceName?: string
  sellCustomerSourceRemark?: string

  /** papers of buyer and new owner */
  traderPersonFiles?: FileRecord[]
  /** contracts on paper: "115" the sale, "1151" its deposit */
  ordFiles?: FileRecord[]
  /** signed documents of the sale and of its deposit */
  ordSellContractInfoVo?: { sellerContractPath?: string }
  ordSellCarDepositContractInfoVo?: { sellerContractPath?: string }
}

/** Everything that is known of an order. */
export interface FullOrderRecord {
  ordBaseInfoVo: OrderBase
  ordCarInfoVo: RecordedCar
  ordPurcInfoVo?: RecordedPurchase
  ordSellInfoVo?: RecordedSale
  /** the signed hand-over of the car: photos of type "151", or an electronic document */
  carHandConfInfoVo?: { ordFiles?: FileRecord[]; carHandConfContractInfoVo?: { carHandConfContractPath?: string } }
  carIncExpDetailsVo?: IncomeAndExpense
}

export const detailQueryNew = endpoint<OrderKey, Partial<FullOrderRecord>>('POST /kvrs/pur/ord/detailQueryNew').reads(
  (order): FullOrderRecord => ({ ordBaseInfoVo: {} as OrderBase, ordCarInfoVo: {} as RecordedCar, ...order }),
)
export const qryOrdInstallmentInfo = endpoint<OrderKey, Instalments>('POST /kvrs/mercApp/qryOrdInstallmentInfo')
