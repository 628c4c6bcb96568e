import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint, listEndpoint } from './endpoint'
import type { OrderKey, RemarkValues } from './order'
import type { PageRequest } from './paging'
import type { PriceMarks } from './priceMark'

export { ordFeeList as feeList } from './order'

/** A number of cars, and the code by which the list shows them. */
export interface CarCount {
  countName: string
  countValue: number | string
  countNameKey: string
}

/** One of the user's own statistics. */
export interface CustomCount extends Omit<CarCount, 'countNameKey'> {
  /** filter of the list as JSON text */
  filterCondition: string
  isDefault?: unknown
}

export interface InventoryCounts {
  /** none before the user has made one */
  customInventoryCarInfo?: CustomCount[]
  carInventoryList: CarCount[]
  carInventoryCarStatusList: CarCount[]
  carPriceStatusList: CarCount[]
  carStoreStatusList: CarCount[]
  inventoryCheckList: CarCount[]
  inventoryDetailVoList: AgeCount[]
}

/** How many cars have been in stock for so many days, "0-15" or "90" and more. */
export interface AgeCount {
  inventoryDayType: string
  carNum: number | string
  inventoryDayTypeValue: string
}

interface Planned {
  payAmount?: Amount
}

/** How many agreements are signed, and what was agreed and paid, in ten thousand yuan. */
export interface MoneyState {
  contractSum: Amount
  actReceAmount: Amount
  contractCountAmt: Amount
}

/** What is known of a car by its papers and by looking at it. */
export interface CarDescription {
  /** "SECOND_HAND_CAR" or "NEW_CAR" */
  carCatetory?: string
  carBodyType?: string
  carGuidePrice?: Amount
  appeColor?: string
  trimColor?: string
  fuelTyp?: string
  engineNo?: string
  /** as the driving licence has them */
  carBrandModel?: string
  carVehicleType?: string
  vehicleLicenseOwner?: string
  vehicleLicAddr?: string
  /** the holder of the licence too, with whom the seller of the car is compared */
  owner?: string
  carProp?: string
  registrationNo?: string
  /** for the staff, and for customers */
  carDescription?: string
  carDescriptionOut?: string
  carOpention?: string
  carTransNum?: string
  carKeyNum?: string
  carCompulsoryInsureFlg?: string
  carCompulsoryInsureDueDt?: string
  carBusinessInsureFlg?: string
  carBusinessInsureDueDt?: string
  carBusinessInsureAmt?: Amount
  carAnnualInspectDueDt?: string
}

/** A car as its data form edits it. What the form doesn't show travels along unchanged. */
export interface StdCarRecord
  extends CarDescription, Pick<PriceMarks, 'networkPrice' | 'exhibitionPrice' | 'salesBasePrice' | 'wholesalePrice'> {
  /** none for a new car */
  carId?: string
  carOrderNo?: string
  carCustomCode?: string
  /** in yuan */
  purcPrice?: Amount
  vinNo: string
  carBrand: string
  carModelId: string
  carNo?: string
  /** ten thousand kilometres */
  mileage?: number | string
  firstLicDt?: string
  inventorySts: string
  inventoryLocation?: string
  carPositionId?: string
  /** "PUTAWAY" while it is in the company's micro store, else "SOLDOUT" */
  microStoreSts: string
  purcRemarkFormParms?: RemarkValues | ''
  /** "N": it was merely entered, and has no order */
  hasOrdFlag?: string
  kvrsFileDtoList?: FileRecord[]
}

export interface CarTag {
  id: string
  tagName: string
}

export const homepageQuery = endpoint<{ sellBelongDeptId?: string | null }, InventoryCounts>(
  'POST /app/inventory/carInfo/homepageQuery',
)
export const queryDetail = endpoint<OrderKey, StdCarRecord>('GET /app/carMng/carInfo/queryDetail')
export const addCarInfo = endpoint<StdCarRecord>('POST /app/carMng/carInfo/add')
/** `carBizScene`: "CAR_UPT" a change, "CAR_SUP" data added later */
export const carInfoUpdate = endpoint<StdCarRecord & { carBizScene: 'CAR_UPT' | 'CAR_SUP' }>(
  'POST /app/carMng/carInfo/update',
)
/** Tells whether the data of an order's car are complete. */
export const carInfoFlg = endpoint<OrderKey, boolean | string>('GET /app/carMng/carInfoFlg/query')
/** Scraps a car for good. */
export const carAbolish = endpoint<{ carId: string; inventorySts: 'ABOLISH' }>('POST /app/carMng/update/carAbolish')
/** Puts a car into the company's micro store or takes it out. */
export const wechatStoreSts = endpoint<{ carId: string; microStoreSts: 'PUTAWAY' | 'SOLDOUT' }>(
  'POST /app/carMng/update/storeSts',
)
/** Something that has happened to a car. */
export interface TrackEntry {
  id: string
  /** where it was done, for example "车辆库存状态" */
  funcNm: string
  content: string
  createBy: string
  createTime: string
}

/** Pages the changes of an order's car, `bizNo` being the order. */
export const paramTrack = endpoint<PageRequest & { bizNo: string }, { content: TrackEntry[] }>(
  'GET /pub/paramTrack/list',
)

export const editStdOrdPurcPrice = endpoint<OrderKey & { purcPrice: Amount }>(
  'POST /standard/StandardOrder/editStdOrdPurcPrice',
)
export const editStdOrdSellPrice = endpoint<OrderKey & { sellPrice: Amount }>(
  'POST /standard/StandardOrder/editStdOrdSellPrice',
)
/** `qryType`: "01" payments of the purchase, "02" collections of the sale */
export const qryPayDetail = endpoint<
  OrderKey & { bizNo: string; qryType: '01' | '02' },
  {
    carBrand: string
    vinNo: string
    leftFrontPic?: string
    depositInfo?: Planned
    wholeInfo?: Planned
    settlementInfo?: Planned
  }
>('POST /kvrs/standard/qryPurcPayDetailNew')
export const receAndPayment = endpoint<OrderKey, { purcPayAmtRspVo?: MoneyState; saleRecrAmtRspVo?: MoneyState }>(
  'POST /app/carMng/carInfo/receAndPayment',
)

export const qryTagList = listEndpoint<{ tagType: 'CAR' }, CarTag>('GET /merc/comp/tag/qryList')
export const modifyTag = endpoint<OrderKey & { tagIdList: string[] }>('POST /kvrs/mercApp/tag/modify')
