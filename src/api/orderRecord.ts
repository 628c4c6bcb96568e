import type { ContractType } from '@/dict/contractTypes'
import type { PurchaseType } from '@/dict/purchaseType'
import type { Amount } from './amount'
import type { FileRecord } from './files'
import type { CarOrderRow } from './carOrder'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'

/** Who signs a contract, and where. */
export interface SignerLink {
  /** "SELLER_SIGN" and "BUYER_SIGN" are outside parties; the others are the dealer's side */
  signerType: string
  signerTypeName: string
  /** the signing person or company */
  authName: string
  signSealUrl?: string
  /** "S" signed */
  signStatus?: string
  /** the link is sent to the signer, who doesn't sign inside the app */
  smsFlag?: boolean
}

export interface OrderContract {
  /** "01" loan, "03" purchase, "04" sale, "041" deposit of the sale, "05" hand-over of the car */
  contractBusiType: ContractType
  /** "S" signed, "P" being signed, anything else not signed */
  contractStatus?: string
  contractName?: string
  /** the signed document */
  contractOssUrl?: string
  /** there once the contract has been drawn up and sent */
  smsSignUrl?: string
  /** where the dealer signs the contract of a loan */
  channelSignUrl?: string
  signerUrlList?: SignerLink[]
}

export interface FeeLine {
  feeName: string
  feeAmt: Amount
}

interface OrderPurchase {
  /** "01" financed by a loan, "03" the company's own money */
  purcTyp: PurchaseType
  compName?: string
  traderId?: string
  brokerId?: string
  /** who the seller is, for the payment */
  sellerTyp?: string
  purcPrice?: Amount
  /** what the seller is owed in all */
  payAmount?: Amount
  otherPurcFee?: Amount
  buyDt?: string
  buyDays?: number
  purcSignMethod?: string
  /** approval of the purchase */
  purcProcInsId?: string
  /** false: the purchase has still to be entered, as with some consigned cars */
  ordPurcInfoFlg?: boolean
  /** bought together with other cars: until all are paid, it is signed, changed and cancelled with them alone */
  isInPurchase?: boolean
  /** "Y": bought together with partners */
  partnershipCarFlg?: string
  /** bank account of the trading body */
  tradeOpenAccName?: string
  tradeBodyAccountNo?: string
  tradeBodyBankName?: string
  tradeBodyOpenAccBank?: string
  loanAmt?: Amount
  selfPayAmt?: Amount
  totalSelfAmt?: Amount
  buybackPeriod?: Amount
  feePerDay?: Amount
  feeRatio?: Amount
  /** fees that are expected, and fees that were incurred */
  antiExpense?: { totalAmt?: Amount; amt?: FeeLine[] }
  alreadyExpense?: { amt?: FeeLine[] }
}

interface OrderSale {
  buyerPrice?: Amount
  sellDt?: string
  /** what the buyer owes in all, what has come in, waits for confirmation, and is still to come */
  sellRecTotalAmt?: Amount
  totalCarAmt?: Amount
  /** what of the money that has come in was paid for a pre-sale, which keeps it when the sale is cancelled */
  deductionAmt?: Amount
  offLineToReceAmt?: Amount
  /** collection of the sale money */
  ordCnlMainNo?: string
  /** settlement amount of the sale */
  shareBenefitAmt?: Amount
  replaceCarSellDdtAmt?: Amount
  sellSignMethod?: string
  /** approval of the sale */
  sellProcInsId?: string
  sellDepositContractFlg?: boolean
  /** "BATCH": sold together with other cars, in the batch sale that these two name */
  sellTyp?: string
  carBatchSellNo?: string
  batchSellStatus?: string
  /** asked before the car is sold */
  carBookHintMsg?: string
  /** the pre-sale for which the car is kept */
  carBookOrdNo?: string
}

/** Why an order went back or ended. */
interface OrderReturn {
  backReason?: string
  purcAuditBackReason?: string
  purcAuditBackOperator?: string
  saleAuditBackReason?: string
  saleAuditBackOperator?: string
  /** "MERC" the car trader cancelled it, anything else the dealer */
  cancelType?: string
  cancelReason?: string
  cancelOperatorName?: string
}

/** A car order as its own page shows it. */
export interface OrderRecord extends CarOrderRow, OrderPurchase, OrderSale, OrderReturn {
  ordCrtTm?: string
  carPicUrl?: string
  /** the next step in the back end's words */
  flowHintMsg?: string
  /** title transfer to the dealer, and to the buyer */
  carEndorseSts?: string
  carTransSts?: string
  maintainTotalAmt?: Amount
  recheckAuditSts?: string
  recheckPersonNm?: string
  tagList?: { tagId: string }[]
  contractInfoList?: OrderContract[]
  /** contracts on paper: "113" purchase, "115" sale, "1151" deposit */
  contractOfflineFiles?: FileRecord[]
  carFiles?: FileRecord[] | null
  /** the consignor has still to sign */
  delegateContractFlg?: boolean
  /** the new owner may be entered afterwards */
  transferAddFlg?: boolean
  /** supplementary agreements can be made */
  replContractFlag?: boolean
}

export const detailQuery = endpoint<OrderKey, OrderRecord>('POST /kvrs/pur/ord/detailQueryByStage')
