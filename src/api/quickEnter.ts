import type { Amount } from './amount'
import type { FileRecord } from './files'
import { endpoint } from './endpoint'

/** A car entered quickly, under the names of the entry form. */
export interface QuickEntry {
  vinNo: string
  carId?: string
  carOrderNo?: string
  carModelId?: string
  /** name of the model */
  carBrand?: string
  carBodyType?: string
  carNo?: string
  appeColor?: string
  mileage?: string
  firstLicDt?: string
  /** "NEW_CAR" or "SECOND_HAND_CAR" */
  carCatetory?: string
  ownerAccProperty?: string
  traderId?: string
  traderName?: string
  purcPrice?: Amount
  purcCarSourceId?: string
  tagIdList?: string[]
}

/** What tells an entered car from others. */
export interface EnteredCar {
  carId: string
  carOrderNo: string
  vinNo: string
}

export const quickEnterSubmit = endpoint<QuickEntry & { kvrsFileDtoList?: FileRecord[] }, Omit<EnteredCar, 'vinNo'>>(
  'POST /kvrs/quickEnter/submit',
)
/** Answers without a VIN when no such car was entered. */
export const quickEnterDetail = endpoint<{ vinNo: string }, Partial<QuickEntry> & { kvrsFileDtoList?: FileRecord[] }>(
  'POST /kvrs/quickEnter/detail',
)
export const quickEnterList = endpoint<object>('POST /kvrs/quickEnter/list')
