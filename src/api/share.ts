import type { FileRecord, SentFileRecord } from '@/utils/files/fileGroups'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'

/** "NEED": photos for outsiders should be added first */
type PhotoStatus = 'NEED' | 'UNNEED'

/** Tells whether the company's store is described well enough to be shared. */
export const qryShare = endpoint<void, { shareInfoFlag: boolean }>('POST /kvrs/share/user/qryShare')
/** Answers the files of the car too. */
export const carPicVerify = endpoint<OrderKey, { status: PhotoStatus; kvrsFileDtoList?: FileRecord[] }>(
  'POST /kvrs/share/carPicVerify',
)
/** Puts these files in the place of those that the car has. */
export const picCompletion = endpoint<OrderKey & { kvrsFileDtoList: SentFileRecord[] }>(
  'POST /kvrs/share/picCompletion',
)
/** Answers the code under which the cars can be shared together. */
export const moreCarPicVerify = endpoint<{ carOrderNoList: string[] }, { status: PhotoStatus; shortCode: string }>(
  'POST /kvrs/share/moreCarPicVerify',
)
/** Answers the number of new customer leads. */
export const userNum = endpoint<void, { userNum: number }>('POST /kvrs/share/user/userNum')

/** Points of a car's configuration: those on its price tag in their order, and the others. */
export interface Highlights {
  chooseCarDispList: string[]
  noChooseCarDispList: string[]
}

export const priceTagInfo = endpoint<OrderKey, Highlights>('POST /app/carMng/query/priceTagInfo')
export const saveCarDispList = endpoint<OrderKey & Highlights>('POST /app/carMng/saveCarDispList')
