import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'

/** A car that a customer looks for. Ranges have an end each. */
export interface WantedCar {
  carBrand: string
  carColor?: string
  /** the colour of its dot */
  colorIndex?: string
  /** ten thousand kilometres */
  mileage?: string
  mileageEnd?: string
  firstLicDt?: string
  firstLicDtEnd?: string
  /** ten thousand yuan */
  price?: string
  priceEnd?: string
  fuelTyp?: string
  remarks?: string
}

interface RequestKey {
  ordNo: string
}

interface RequestFields {
  /** deposit of the customer */
  purcPrice: Amount
  purcRemark?: string
  carList: WantedCar[]
  /** "P" a person, "C" a company */
  type: string
  name: string
  idCard?: string
  phone: string
}

/** The sales staff asks purchasing for cars that a customer waits for. */
export interface SaleDrivenPurchaseRequest extends RequestKey, RequestFields {
  /** "01" open, "02" done, "03" cancelled */
  ordStatus: string
  sellerUsrId: string
  sellerName: string
  sellerPhone: string
  /** who has bought the car */
  buyerName?: string
  buyerPhone?: string
  createTime: string
  updateTime?: string
  /** "1010" and "1011" identity card, "1012" what the customer has in mind */
  kvrsFileDtoList?: FileRecord[]
}

type SentRequest = RequestFields & { kvrsFileDtoList: FileRecord[] }

export const salesApplyList = pageEndpoint<PageRequest & { ordStatus: string }, SaleDrivenPurchaseRequest>(
  'GET /kvrs/Sales/salesApplyList',
)
export const salesApplyDetail = endpoint<RequestKey, SaleDrivenPurchaseRequest>('POST /kvrs/Sales/salesApplyDetail')
export const insertSalesApply = endpoint<SentRequest>('POST /kvrs/Sales/insertSalesApply')
export const updateSalesApply = endpoint<SentRequest & RequestKey>('POST /kvrs/Sales/updateSalesApply')
export const cancelSalesApply = endpoint<RequestKey>('POST /kvrs/Sales/cancelSalesApply')
export const completeSalesApply = endpoint<RequestKey>('POST /kvrs/Sales/completeSalesApply')
