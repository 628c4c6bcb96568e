import type { FileRecord } from './files'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'

/** A car as the papers describe it once its title has passed. */
export interface LicensedCar extends OrderKey {
  carNo: string
  carVehicleType: string
  /** whom the driving licence names */
  vehicleLicenseOwner: string
  /** of the registration certificate */
  registrationNo?: string
}

/** A transfer to us. */
export interface Endorsement extends LicensedCar {
  /** how things stand after the transfer */
  endorseCdtDesc: string
  endorseTime?: string
}

/** A transfer to the buyer. */
export interface SaleTransfer extends LicensedCar {
  /** what is to be known of it, for example the buyer's phone */
  transferOwnerDesc: string
  transOwnerAddr?: string
  /** in yuan */
  transOwnerFee?: string
}

/** What was submitted, or is still to be. */
type Stored<Transfer> = Partial<Transfer> & { ordTaskId?: string; kvrsFileDtoList?: FileRecord[] | null }
type Sent<Transfer> = Transfer & { kvrsFileDtoList?: FileRecord[] }

/** `auditOpinion`: why it was returned */
export const endorseDetail = endpoint<OrderKey, (Stored<Endorsement> & { auditOpinion?: string }) | null>(
  'POST /kvrs/eds/endorse/detailQuery',
)
export const endorseApply = endpoint<Sent<Endorsement>>('POST /kvrs/eds/endorse/apply')
export const endorseModify = endpoint<object>('POST /kvrs/eds/endorse/modify')
/** `transferAuditDesc`: why it was returned */
export const queryTransferOwner = endpoint<OrderKey, (Stored<SaleTransfer> & { transferAuditDesc?: string }) | null>(
  'POST /kvrs/car/queryTransferOwner',
)
export const commitTransferOwner = endpoint<Sent<SaleTransfer>>('POST /kvrs/car/commitTransferOwner')
