import type { FileRecord, SentFileRecord } from '@/utils/files/fileGroups'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'

/** The stored purchase of a car, with which its form opens again. */
export interface StoredPurchase {
  templateCode?: string
  signSaleVo?: object
  carFiles?: FileRecord[]
}

export const carDetailQuery = endpoint<{ carId: string }, StoredPurchase>('POST /kvrs/pur/ord/carDetailQuery')
export const loanApply = endpoint<object, OrderKey>('POST /kvrs/pur/purchase/loanApply')
/** Sends a returned purchase once more. */
export const applyAgain = endpoint<object, OrderKey>('POST /kvrs/pur/purchase/applyAgain')
/** Answers what the user should be told, if anything. */
export const purchaseCancel = endpoint<OrderKey & { cancelReason?: string }, string | null>(
  'POST /kvrs/pur/ord/cancelPur',
)
/** Takes photos of the signed paper contract, of file type "113". */
export const buyContractPaper = endpoint<OrderKey & { kvrsFileDtoList: SentFileRecord[] }>(
  'POST /kvrs/car/sign/buyContractPaper',
)
