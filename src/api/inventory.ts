import type { Amount } from './amount'
import type { FileRecord } from './files'
import type { CarDescription } from './carInfo'
import type { ShownMemo } from './carMemo'
import type { CarOrderRow } from './carOrder'
import { endpoint, optionalEndpoint, pageEndpoint } from './endpoint'
import type { OrderKey, RemarkValues } from './order'
import type { PageRequest } from './paging'
import type { CarCosts, PriceMarks } from './priceMark'

/** What narrows the list of the standard edition; an empty value sets no condition. */
export interface StdCarFilter {
  inventoryStsList?: string[]
  /** words of brand and model, and the end of the VIN */
  carBrandInputBox?: string
  vinNo?: string
  appeColorList?: string[]
  /** in ten thousand kilometres */
  mileageStart?: string
  mileageEnd?: string
  firstLicDtStart?: string
  firstLicDtEnd?: string
  /** in ten thousand yuan */
  networkPriceStart?: string
  networkPriceEnd?: string
  inventoryDaysStart?: string
  inventoryDaysEnd?: string
  /** "N" leaves scrapped cars out */
  isExistAbolishCarFlg?: string
  carDetectionSts?: string
  ownerAccPropertyList?: string[]
  tranSacModList?: string[]
  carStatusList?: string[]
  tradeBodyId?: string
  tradePersonId?: string
}

/** What narrows a list of cars. */
export interface InventoryFilter extends StdCarFilter {
  /** tab of the list */
  carStatus?: string
  /** brand, model or end of the VIN */
  carBrand?: string
  productCode?: 'STD'
  /** for example "ENTER" for cars that are only entered */
  carBizStatusList?: string[]
  inventoryMaintainStsList?: string[]
  /** "N": cars without an order only */
  hasOrdFlag?: string
  /** "NOT_BOOKED": cars that aren't sold in advance */
  carBookSts?: string
  sortBy?: string
  sortOrder?: string
  /** store whose cars are listed */
  sellBelongDeptId?: string
  carBrandId?: string
  carSeriesId?: string
  /** "NOT_CHECK" and "CHECKED" while taking stock */
  inventoryCheckSts?: string
  inventoryTimeStart?: string
  inventoryTimeEnd?: string
  /** "Y": the user's own cars only */
  onlyLookMyCarFlag?: string
  ordStsList?: string[]
  fuelTypeList?: string[]
  carBodyTypeList?: string[]
  /** "Y": in stock for too long */
  inventoryOverdueFlag?: string
  brokerId?: string
  traderId?: string
  purcName?: string
  /** "N" leaves abandoned cars out */
  abandonCarIsExistedFlg?: string
  purcCarSourceId?: string
  sellCustomerSourceId?: string
  tagIdList?: string[]
  vehicleLicOwner?: string
  /** "RETAIL" one by one, "BATCH" many at once */
  salesSts?: string
}

/** A car in stock, as lists carry it. */
export interface StockCar extends Partial<CarOrderRow>, CarCosts {
  carId: string
  carOrderNo: string
  vinNo: string
  carBrand: string
  inventorySts: string
  carSerial?: string
  carModel?: string
  carModelId?: string
  productCode?: string
  /** "Y": in stock for too long */
  inventoryOverdueFlag?: string
  tradeBodyName?: string
  tradePersonName?: string
  purcCarSourceName?: string
  sellCustomerSourceName?: string
  createTime?: string
  /** who took stock of the car, and when */
  inventoryUsrNm?: string
  inventoryTime?: string
  tagList?: { id: string; tagName: string }[]
}

/** A car in stock with its papers, as its own page shows it. */
export interface StockCarInfo extends Omit<StockCar, 'tagList'>, CarDescription {
  ordCarFiles?: FileRecord[]
  /** photos of its present stock status */
  inventoryStsFileDtoList?: FileRecord[]
  inventoryStsRemark?: string
  tagList?: { tagId: string; tagName: string }[]
  /** "PUTAWAY" while it is in the company's micro store */
  microStoreSts?: string
  /** "10" purchase, "20" sale, "30" history */
  ordStage?: string
  /** "P" while the cancellation of its purchase waits for approval */
  purcCancelStatus?: string
  enterTime?: string
  carPositionId?: string
  carPositionOperator?: string
  firstMarkEnterTime?: string
  firstMarkOutTime?: string
  vehicleLicAddr?: string
  carBodyType?: string
  carCatetory?: string
  deptName?: string
  sellDeptName?: string
  purcCarSourceRemark?: string
  sellCustomerSourceRemark?: string
}

/** Gross profit in yuan, and the price on which the estimate rests. */
export interface GrossProfit extends Partial<OrderKey> {
  /** "05": there is nothing to tell */
  estGroProfitTyp: string
  estGroProfitTypName?: string
  markPrice?: Amount
  estGroProfit?: Amount
  saleGroProfit?: Amount
}

/** Somebody who showed interest in a car. */
export interface InterestedCustomer {
  userId: string
  userName: string
  flowerTime: string
  /** "h5" a shared page, else the mini program */
  userOrigin?: string
  belongUsrNm?: string
}

export interface StockDetail {
  carInfoVo: StockCarInfo
  /** what only the company's own people see; `sellPrice` is in yuan */
  innerPriceVo?: PriceMarks & CarCosts & { sellPrice?: Amount }
  /** when it was sold, in the standard edition */
  sellCompleteTime?: string
  estGroProfitInfo?: GrossProfit
  intensionCustomerVos?: InterestedCustomer[]
  carMemoVos?: ShownMemo[]
  /** photos for customers */
  firstPageCarPicVos?: FileRecord[]
  /** what was entered when the car left the stock */
  inventoryRemarkFormParms?: RemarkValues
}

/** A new stock status. It may have to be approved before it holds. */
export interface StatusChange {
  carId: string
  carOrderNo?: string
  inventorySts: string
  carPositionId?: string
  inventoryLocation?: string
  inventoryStsRemark?: string
  inventoryRemarkFormParms?: RemarkValues
  /** photos of file type "159" */
  kvrsFileDtoList?: FileRecord[]
  /** when the car leaves the stock sold */
  sellPrice?: Amount
  sellCompleteTime?: string
}

export interface StatusChangeRecord {
  inventorySts: string
  inventoryLocation?: string
  inventoryStsRemark?: string
  inventoryRemarkFormParms?: RemarkValues
  inventoryStsFiles?: FileRecord[]
}

export const inventoryListQuery = pageEndpoint<PageRequest & InventoryFilter, StockCar>(
  'POST /app/inventory/carInfo/inventoryListQuery',
)
/** Lists the cars that a quick entry may choose from. */
export const inventoryStrictQuery = pageEndpoint<PageRequest & InventoryFilter, StockCar>(
  'POST /app/inventory/carInfo/inventoryStrictQuery',
)
export const inventoryDetailQuery = endpoint<{ carId: string; carOrderNo?: string }, StockDetail>(
  'POST /app/inventory/carInfo/inventoryDetailQuery',
)

export const inventoryStsUpt = endpoint<StatusChange>('POST /app/carMng/update/inventoryStsFlow')
export const trackDetail = endpoint<{ paramTrackId: string }, StatusChangeRecord>(
  'POST /app/carMng/inventorySts/trackDetail',
)
export const enterTimeUpt = endpoint<{ carId: string; carOrderNo: string; enterTime: string }>(
  'POST /app/inventory/enterTimeUpdate',
)

/** Statistic whose counted stock statuses the company chooses. */
interface Statistic {
  checkStsKey: string
}

export const checkConfigQuery = optionalEndpoint<Statistic, { checkStsList: string[] }>(
  'POST /app/inventory/carInfo/checkConfig/query',
)
export const checkConfigSet = endpoint<Statistic & { checkStsList: string[] }>(
  'POST /app/inventory/carInfo/checkConfig/set',
)
export const tradePersonList = endpoint<object>('POST /customer/elecAcc/tradePerson/listQuery')
