import type { FileRecord } from './files'
import { endpoint, pageEndpoint } from './endpoint'
import type { StockCar } from './inventory'
import type { PageRequest } from './paging'

/** How the company takes stock. */
export interface CheckSettings {
  /** cars of these stock statuses are checked */
  inventoryStsList: string[]
  inventoryCycle: string
}

/** What one check of a car found. */
export interface StockCheck {
  inventorySts: string
  remarks?: string
}

export interface StockCheckRecord extends StockCheck {
  id: string
  carPositionNm?: string
  inventoryCheckUsrNm: string
  inventoryCheckTime: string
  kvrsFileRespVos?: FileRecord[]
}

/** A check as it is handed in, with what is known of the car. The photos are of file type "190". */
export interface SentStockCheck extends StockCar, StockCheck {
  carPositionId?: string
  inventoryLocation?: string
  kvrsFileDtoList: FileRecord[]
}

export const inventoryCheckConfig = endpoint<void, CheckSettings>('POST /mercApp/inventoryCheck/config/query')
export const inventoryCheckConfigSet = endpoint<CheckSettings>('POST /mercApp/inventoryCheck/config/set')
/** Refuses when no such car is in stock. */
export const inventoryDetailQry = endpoint<
  { vinNo?: string; carOrderNo?: string },
  StockCar & { carPositionId?: string }
>('POST /mercApp/inventoryCheck/carInfo/inventoryDetailQry')
export const inventoryCheckCommit = endpoint<SentStockCheck>('POST /mercApp/inventoryCheck/commit')
export const inventoryCheckRecordList = pageEndpoint<PageRequest & { carOrderNo: string }, StockCheckRecord>(
  'POST /mercApp/inventoryCheck/recordList/page',
)
