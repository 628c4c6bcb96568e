import type { Amount } from './amount'
import type { FileRecord } from './files'
import type { PaymentOption } from './carPay'
import { endpoint } from './endpoint'
import type { PlacedQuery, QueryOrderKey } from './queryOrder'

/** A code that may come as a number. */
type Code = string | number

/** A query of a car's history: with a channel and a payment option, or with a voucher. */
export interface HistoryQuery {
  vinNo: string
  cnlCode?: string
  payType?: PaymentOption
  /** the driving licence */
  kvrsFileDtoList?: FileRecord[]
  engineNo?: string
  couponCode?: string
}

/** The same with the driving licence and the left front of the car as stored pictures. */
export interface ClaimsQuery extends HistoryQuery {
  licensePath?: string
  vehiclePath?: string
}

/** An inspection by a provider, at his outlet ("20") or at an address ("10"). */
export interface DetectionOrder {
  detectWay: '10' | '20'
  providerShop?: string
  providerShopCode?: string
  /** where the inspector is to come */
  visitAddress?: string
  contactName?: string
  contactPhone?: string
  vinNo: string
  carBrandModel?: string
  carNo?: string
  carVehicleType?: string
  engineNo?: string
  /** use of the car: "01" commercial, "02" private, "03" commercial before */
  carProp?: string
  firstLicDt?: string
  couponCode: string
}

/** One visit to a workshop. */
export interface MaintenanceRecord {
  km: string
  repairdate: string
  type: string
  item: string
  material: string
  bak: string
}

/** How a car was maintained. Flags are "1" yes, "0" no, "-1" uncertain. */
export interface MaintenanceReport {
  model: string
  vinNo: string
  /** the channel's own report */
  webUrl?: string
  makeDate: string
  engineEnvirStandard: string
  displacement: string
  gearbox: string
  structure: Code
  carComponentRecordsFlag: Code
  carOutsideRecordsFlag: Code
  reinforceRecordsFlag: Code
  odometer: Code
  gasbag: Code
  engineFlag: Code
  gearboxFlag: Code
  seriousFlag: Code
  carFireFlag: Code
  carWaterFlag: Code
  scrappedFlag: Code
  allLossFlag: Code
  maxmileage: string
  mileageEveryYear: string
  repairnum: string
  records?: MaintenanceRecord[]
}

export interface ClaimDetail {
  optionCause: string
  lossPartSummary: string
  vehicleLossAmount: Amount
}

interface FittingLine {
  name: string
  num: Code
}

/** One loss. */
export interface ClaimEvent {
  lossOccurDate: string
  /** of the compulsory and of the commercial insurance */
  ciClaimDetails?: ClaimDetail[]
  caClaimDetails?: ClaimDetail[]
  changedFittings?: FittingLine[]
  repairFittings?: FittingLine[]
}

/** What insurers have paid for a car. */
export interface ClaimsReport {
  brandName: string
  bodyColor: string
  firstRegisterDate: string
  vinNo: string
  vehicleEngineNo: string
  reportTime: string
  /** the channel's own report, a PDF */
  pdfOssUrl?: string
  flooded: Code
  burned: Code
  stolen: Code
  largeAmount: Code
  cpiIsEffective: Code
  cmiIsEffective: Code
  dangTimeSummary: string
  lossPartSummary: string
  claimTimeline?: ClaimEvent[]
}

/** Orders the maintenance history of a car, or its inspection, which is paid at `url`. */
export const reprApply = endpoint<HistoryQuery | DetectionOrder, PlacedQuery & { url?: string }>(
  'POST /kvrs/mnt/carMnt/apply',
)
/** Orders the insurance claims of a car. */
export const carInsApply = endpoint<ClaimsQuery, PlacedQuery>('POST /kvrs/ins/carIns/apply')
export const stsQuery = endpoint<QueryOrderKey, MaintenanceReport | null>('POST /kvrs/mnt/carMnt/detailQuery')
export const carInsDetail = endpoint<QueryOrderKey, ClaimsReport | null>('POST /kvrs/ins/carIns/detailQuery')
