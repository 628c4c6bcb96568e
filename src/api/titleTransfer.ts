import type { FileRecord, SentFileRecord } from '@/utils/files/fileGroups'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'

/** What was submitted, beside the fields of its form. */
interface Submitted {
  ordTaskId?: string
  kvrsFileDtoList?: FileRecord[] | null
}

type TransferForm = OrderKey & { kvrsFileDtoList?: SentFileRecord[] }

/** A car as the papers describe it once its title is ours. */
export interface Endorsement extends OrderKey {
  /** how things stand after the transfer */
  endorseCdtDesc: string
  carNo: string
  carVehicleType: string
  /** whom the driving licence names */
  vehicleLicenseOwner: string
  endorseTime?: string
  /** of the registration certificate */
  registrationNo?: string
}

/** `auditOpinion`: why it was returned */
export const endorseDetail = endpoint<OrderKey, (Partial<Endorsement> & Submitted & { auditOpinion?: string }) | null>(
  'POST /kvrs/eds/endorse/detailQuery',
)
/** Submits the transfer to us. */
export const endorseApply = endpoint<Endorsement & TransferForm>('POST /kvrs/eds/endorse/apply')
export const endorseModify = endpoint<object>('POST /kvrs/eds/endorse/modify')
export const queryTransferOwner = endpoint<OrderKey, Submitted>('POST /kvrs/car/queryTransferOwner')
/** Submits the transfer to the buyer. */
export const commitTransferOwner = endpoint<TransferForm>('POST /kvrs/car/commitTransferOwner')
