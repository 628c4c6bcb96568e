import type { FileRecord } from './files'
import { endpoint } from './endpoint'
import type { Recheck } from './orderAudit'

/** A recheck as its form holds it. One that is sent again keeps what else was read with it. */
export interface SentRecheck extends Omit<Recheck, 'ordTaskId' | 'flowInsId'> {
  /** when the form was opened, in milliseconds */
  formId: number
  kvrsFileDtoList?: FileRecord[]
  /** the task of a recheck that is sent again */
  ordTaskId?: string
}

export const recheckCommit = endpoint<SentRecheck>('POST /mercApp/ord/car/recheckCommit')
