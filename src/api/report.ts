import type { SentFileRecord } from '@/utils/files/fileGroups'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'

/** A report on a car that the user brings along. */
export interface CarReport extends OrderKey {
  /** "03" maintenance, "04" insurance claims, "OFFL" inspection on paper */
  cnlTyp: '03' | '04' | 'OFFL'
  /** pictures, a PDF file or a link */
  repoertLogType: 'FILE' | 'PDF' | 'URL'
  reportUrl: string
  kvrsFileDtoList: SentFileRecord[]
  /** the report that this one replaces */
  reportLogNo?: string
}

export const saveManceLink = endpoint<CarReport>('POST /kvrs/mercApp/mntInsUrl/add')
export const queryManceLink = endpoint<object>('POST /kvrs/mercApp/mntInsUrl/query')
export const queryMancePic = endpoint<object>('POST /kvrs/mercApp/ordFile/query')
export const saveMancePic = endpoint<object>('POST /kvrs/mercApp/ordFile/upload')
