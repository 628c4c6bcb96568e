import type { Amount } from '@/utils/format'
import type { FileRecord, SentFileRecord } from '@/utils/files/fileGroups'
import type { CarOrderRow } from './carOrder'
import { endpoint } from './endpoint'
import type { RemarkValues } from './order'
import type { PageOf, PageRequest } from './paging'

/** What narrows a list of cars; an empty value sets no condition. */
export interface InventoryFilter {
  /** tab of the list */
  carStatus?: string
  /** brand, model or end of the VIN */
  carBrand?: string
  productCode?: 'STD'
  /** "Y": scrapped cars too */
  isExistAbolishCarFlg?: string
  /** for example "ENTER" for cars that are only entered */
  carBizStatusList?: string[]
  inventoryStsList?: string[]
  /** "N": cars without an order only */
  hasOrdFlag?: string
  /** "NOT_BOOKED": cars that aren't sold in advance */
  carBookSts?: string
  sortBy?: string
  sortOrder?: string
}

/** A car in stock, as lists carry it. */
export interface StockCar extends Partial<CarOrderRow> {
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
  /** in ten thousand yuan; the fees are in yuan */
  inventPurcPrice?: Amount
  inventMtFee?: Amount
  inventTaxFee?: Amount
  inventServFee?: Amount
  /** who took stock of the car, and when */
  inventoryUsrNm?: string
  inventoryTime?: string
  tagList?: { id: string; tagName: string }[]
}

export interface StockDetail {
  carInfoVo: StockCar & { ordCarFiles: FileRecord[] }
}

/** A new stock status. It may have to be approved before it holds. */
export interface StatusChange {
  carId: string
  carOrderNo?: string
  inventorySts: string
  inventoryLocation?: string
  inventoryStsRemark?: string
  inventoryRemarkFormParms?: RemarkValues
  inventoryStsFiles?: SentFileRecord[]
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

export const inventoryListQuery = endpoint<PageRequest & InventoryFilter, PageOf<StockCar>>(
  'POST /app/inventory/carInfo/inventoryListQuery',
)
/** Lists the cars that a quick entry may choose from. */
export const inventoryStrictQuery = endpoint<PageRequest & InventoryFilter, PageOf<StockCar>>(
  'POST /app/inventory/carInfo/inventoryStrictQuery',
)
export const inventoryDetailQuery = endpoint<{ carId: string; carOrderNo?: string }, StockDetail>(
  'POST /app/inventory/carInfo/inventoryDetailQuery',
)
/** Reads the configuration of a car, for visitors of a shared car too. */
export const carConfigDetail = endpoint<
  { carId: string },
  Partial<Record<'baseInfo' | 'carBody' | 'engine' | 'elecData' | 'gearBox' | 'modelInfo', object>>
>('POST /kvrs/share/carInfo/configDetail', { notoken: true })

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

export const checkConfigQuery = endpoint<Statistic, { checkStsList: string[] }>(
  'POST /app/inventory/carInfo/checkConfig/query',
)
export const checkConfigSet = endpoint<Statistic & { checkStsList: string[] }>(
  'POST /app/inventory/carInfo/checkConfig/set',
)
export const tradePersonList = endpoint<object>('POST /customer/elecAcc/tradePerson/listQuery')
