import type { PurchaseResigning } from '@/api/orderContract'
import type { StoredFile } from '@/api/files'
import { at } from '@/dict/orderStatus'
import type { Contract, Order } from '../cars/record'
import { shown } from '../cars/shown'
import { reached } from '../cars/status'
import { withWholeLinks } from '../core/links'
import { type Owned, Records } from '../core/records'
import { flows } from '../core/workflow'
import type { Amendment } from './amending'

/** A purchase that was signed on paper and is signed once more. When all have signed, that is approved. */
export interface Resigning extends Owned {
  contractId: string
  carOrderNo: string
  form: Amendment
  starterId: string
  contract: Contract
  /** photos of a paper that was signed again after all */
  papers?: StoredFile[]
  procInsId?: string
  isCancelled?: boolean
}

export const resignings = new Records<Resigning>('contractId')

export function stateOf({ isCancelled, procInsId }: Resigning) {
  if (isCancelled) return 'UNSUB'
  if (!procInsId) return 'P'
  const { state } = flows.get(procInsId)!
  return state === 'TO_AUDIT' || state === 'S' ? state : 'UNSUB'
}

/** What runs for an order, or has brought it the contract that it has now. */
export const resigningOf = ({ carOrderNo, contractInfoList }: Order) =>
  resignings.find((resigning) => {
    const state = stateOf(resigning)
    const isNow = ({ contractId }: Contract) => contractId === resigning.contractId
    return resigning.carOrderNo === carOrderNo && state !== 'UNSUB' && (state !== 'S' || contractInfoList.some(isNow))
  })

/** Nobody signs a purchase once more that is over. */
export function endResigning(order: Order) {
  const resigning = resigningOf(order)
  if (resigning && stateOf(resigning) === 'P') resigning.isCancelled = true
}

/** What is settled with a consignor has to be entered and signed first. */
export const canBeResigned = (order: Order) =>
  order.purcSignMethod === 'OFFLINE' &&
  !order.isInPurchase &&
  reached(order, at.paying) &&
  order.ordPurcInfoFlg !== false &&
  !shown(order).delegateContractFlg

export function shownResigning(order: Order): PurchaseResigning {
  const resigning = resigningOf(order)
  if (!resigning) return { replSignState: 'UNSUB' }
  const { contractId, contract, procInsId } = resigning
  const { contractName = '', signerUrlList } = withWholeLinks(contract)
  return { replSignState: stateOf(resigning), contractInfo: { contractId, contractName, signerUrlList }, procInsId }
}
