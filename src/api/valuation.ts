import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint, listEndpoint } from './endpoint'
import type { PlacedQuery, QueryOrderKey } from './queryOrder'

/** A check of a price that is kept with the purchase it was made for. */
export interface PriceCheckKey {
  cnlTyp: string
  cnlOrdNo: string
}

interface PriceCheck extends PriceCheckKey {
  /** "01" no risk, "02" a risk that `riskMesg` tells */
  riskType: string
  riskMesg?: string
}

/** Answers nothing for a car that can't be valued. */
export const fastEst = endpoint<
  { modelId: string; purcPrice: Amount; mileage: number | string; firstLicDt: string },
  PriceCheck | null
>('POST /kvrs/est/fastEst/apply')

/** What is due for a valuation or report that was ordered. */
export const payUrl = endpoint<{ carQryOrdNo: string }, { payAmt: Amount }>('POST /kvrs/cnl/payUrl/query')

/** A province of the appraisers: `n` name, `c` its cities, `i` the id of a city. */
export interface ValuationRegion {
  n: string
  c: { n: string; i: string }[]
}

export const estRegion = listEndpoint<void, ValuationRegion>('GET /kvrs/est/estRegion/listQuery')

/** What describes the condition of a car; the app has no controls for it. */
type ConditionKey =
  | ('transNum' | 'cnlAppeColor' | 'cnlAppeColorDesc' | 'appeOpt')
  | ('interiorOpt' | 'elecEuip' | 'engineTms' | 'accidentCdt')

/** A car to be valued by computer. */
export interface ConditionValuation extends Record<ConditionKey, string> {
  estTyp: '02'
  vinNo: string
  /** province and city, joined by "-" */
  cityNm: string
  cityId: string
  firstLicDt: string
  /** ten thousand kilometres */
  mileage: string
  /** use of the car: "01" commercial, "02" private, "03" commercial before */
  carProp: string
  couponCode: string
}

/** What the channel says of the car. */
export interface ConditionResult {
  cnlCarType: string
  vinNo: string
  createTime: string
  cityNm: string
  cnlEngineNo: string
  cnlActualKm: string
  cnlCarColor: string
  cnlFactoryDate: string
  firstLicDt: string
  cnlCarUseType: string
  cnlBlowdown: string
  cnlReferPrice: Amount
  cnlPersonalPrice: Amount
  cnlPurchasePrice: Amount
  cnlRetailPrice: Amount
  /** "1" excellent to "4" poor */
  cnlCarCdtTyp?: string
  cnlCarAppearance: string
  cnlCarEngineNacelle: string
  cnlCarStructure: string
  cnlCarInner: string
  cnlCarRemark: string
}

export interface ValuationVisit {
  mntDate: string
  mntKilometers: string
  mntType: string
  mntProject: string
  mntMat: string
  mntNote: string
}

export interface ValuationCollision {
  insCrashDate: string
  insRepFee: Amount
  insCarshReason: string
  insDescription: string
  insCrashDetail: string
  insDetailList?: { name: string; type: string }[]
}

export interface ConditionReport {
  estRspVo?: ConditionResult
  mntRspVos?: ValuationVisit[]
  insRspVos?: ValuationCollision[]
}

export const cdtEstApply = endpoint<ConditionValuation, PlacedQuery>('POST /kvrs/est/preciseEst/apply')
export const cdtEstDetailQuery = endpoint<QueryOrderKey, ConditionReport>('POST /kvrs/est/preciseEst/detailQuery')

/** What an appraiser may be told besides the photos. */
export type ValuationInfo = Partial<
  Record<'stockPlace' | 'engineNo' | 'carNo' | 'carFactoryDate' | 'carRegDate' | 'blowdown' | 'gearboxType', string>
>

/** A car to be valued by an appraiser, from photos. */
export interface ManualValuation extends ValuationInfo {
  /** "03" lite, "04" full */
  estTyp: string
  vinNo: string
  /** "02": a returned order is sent once more */
  reqType: '01' | '02'
  carQryOrdNo?: string
  couponCode?: string
  kvrsFileDtoList: FileRecord[]
}

/** A photo that the appraiser didn't accept. */
export interface RejectedPhoto {
  url: string
  rejectReason: string
}

export interface ManualValuationDetail extends ValuationInfo {
  estTyp: string
  vinNo: string
  regRspVos?: RejectedPhoto[]
  kvrsFileDtoList?: FileRecord[]
}

export const artificialEst = endpoint<ManualValuation, PlacedQuery>('POST /kvrs/est/artificialEst/apply')
export const artificialEstDetail = endpoint<QueryOrderKey, ManualValuationDetail>(
  'POST /kvrs/est/artificialEst/detailQuery',
)
export const refundOrder = endpoint<QueryOrderKey>('POST /kvrs/est/artificialEst/refundOrder')

/** A valuation from the few data that its order gives. Options are "0" to "7", prices in ten thousand yuan. */
export interface BasicValuation {
  modelNm: string
  createTime: string
  cityNm: string
  firstLicDt: string
  mileage: string
  cnlEnvirStandard: string
  cnlAppeColorDesc: string
  transNum: string
  appeOpt: string
  appeOptDesc: string
  elecEuip: string
  elecEuipDesc: string
  engineTms: string
  engineTmsDesc: string
  accidentCdt: string
  accidentCdtDesc: string
  cnlReferPrice: Amount
  cnlRetailPrice: Amount
  cnlPersonalPrice: Amount
  cnlPurchasePrice: Amount
}

export const preciseEst = endpoint<object, { url: string }>('POST /kvrs/est/baseEst/apply')
export const carEst = endpoint<QueryOrderKey, BasicValuation>('POST /kvrs/est/carEst/detailQuery')
export const estReferOpt = endpoint('GET /kvrs/est/estReferOpt/query')
