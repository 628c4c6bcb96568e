import type { PurchaseType } from '@/dict/purchaseType'
import type { Amount } from './amount'
import type { CarDescription } from './carInfo'
import type { FileRecord } from './files'
import { endpoint } from './endpoint'
import type { OrderKey, RemarkValues } from './order'
import type { ContractPreview } from './orderForm'
import type { Seller } from './purchase'

/** The seller as his own form holds him, with the way of signing and his files. */
export type SettledSeller = Partial<Seller> & { purcSignMethod?: string; kvrsFileDtoList?: FileRecord[] }

/** What the owner of a consigned car gets once it is sold, or the purchase contract that is signed once more. */
export interface ConsignmentSettlement extends OrderKey, CarDescription {
  draftId?: string
  requestSource: 'REPL_CONSIGNMENT_SETTLEMENT' | 'REPL_PURC'
  /** key of the payees, the number of the order, and how many there are */
  uuid: string
  payeeNum?: number
  purcTyp?: PurchaseType
  ownerAccProperty: string
  traderId?: string
  traderName?: string
  traderTyp?: string
  brokerId?: string
  purcPrice?: Amount
  otherPurcFee?: Amount
  /** "ONLINE" or "OFFLINE" */
  purcSignMethod: string
  /** no form sets it; an order that brings "OFFLINE" asks for its contract as a file */
  signMod?: string
  purcRemarkFormParms?: RemarkValues | ''
  /** the purchaser */
  purchaser: string
  purcPerson: string
  signSaleVo?: Partial<Seller>
  sellerTyp?: string
  templateCode?: string
  /** the template's further fields, as their form gave them */
  contractFormParms?: RemarkValues | ''
  kvrsFileDtoList: FileRecord[]
  /** deposits of pre-purchases that are deducted */
  purcDepositOrdNoList?: string[]
  /** the contract on paper, of file type "113" */
  purcOfflineContractFileDtoList?: FileRecord[]
}

export const deleContractSignApply = endpoint<ConsignmentSettlement>('POST /kvrs/car/deleContract/signApply')
export const applyAgainReplFlow = endpoint<ConsignmentSettlement>('POST /kvrs/car/buyerContract/signAgain')
export const applyAgainReplAdvPreview = endpoint<ConsignmentSettlement & { contractType: '01' }, ContractPreview>(
  'POST /kvrs/car/buyCarContract/applyAgainReplAdvPreview',
)
