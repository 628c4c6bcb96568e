import type { Amount } from './amount'
import type { CarDescription } from './carInfo'
import type { FileRecord } from './files'
import { endpoint } from './endpoint'
import type { RemarkValues } from './order'

/** A car entered quickly, under the names of the entry form. */
export interface QuickEntry extends CarDescription {
  vinNo: string
  carId?: string
  carOrderNo?: string
  carModelId?: string
  /** name of the model */
  carBrand?: string
  carBodyType?: string
  carNo?: string
  mileage?: string
  firstLicDt?: string
  /** "NEW_CAR" or "SECOND_HAND_CAR" */
  carCatetory?: string
  ownerAccProperty?: string
  traderId?: string
  traderName?: string
  traderTyp?: string
  brokerId?: string
  purcPrice?: Amount
  purcRemarkFormParms?: RemarkValues
  expireTime?: string
  purcCarSourceId?: string
  purcCarSourceRemark?: string
  /** of who holds the driving licence */
  sellerAddress?: string
  tagIdList?: string[]
  /** the car that is given in exchange, where one is entered for a sale */
  purcReplaceCarOrderNo?: string
  purcReplaceVinNo?: string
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

interface StoredEntry extends Partial<QuickEntry> {
  kvrsFileDtoList?: FileRecord[]
  /** "Y" once a sale has named the car as given in exchange; the fields of its purchase that tell so come along */
  carReplaceFlg?: string
}
/** Answers without a VIN when no such car was entered. */
export const quickEnterDetail = endpoint<{ vinNo: string }, StoredEntry>('POST /kvrs/quickEnter/detail')
export const quickEnterList = endpoint<object>('POST /kvrs/quickEnter/list')
