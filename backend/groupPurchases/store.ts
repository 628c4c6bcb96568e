import type { GroupPurchaseCar, GroupPurchaseForm } from '@/api/groupPurchase'
import type { SignerLink } from '@/api/orderRecord'
import type { FileRecord } from '@/api/files'
import { at } from '@/dict/orderStatus'
import { orders } from '../cars/store'
import { refuse } from '../core/answer'
import { findOwn, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import type { Flow } from '../core/workflow'

/** Several cars that are bought from one seller. Once that is approved, each has an order of its own. */
export interface GroupPurchase extends Owned {
  carCtrlOrdNo: string
  carCtrlSts: string
  createTime: string
  finTime?: string
  /** as it was sent, with its files as they are read */
  form: GroupPurchaseForm
  isApproved: boolean
  /** who signs the contract by link; none before it is drawn up */
  signers: SignerLink[]
  /** the contract is in force */
  isSigned: boolean
  /** what was applied for, and the state that a refusal brings back */
  cancellation?: { stateBefore: string; procInsId: string; files: FileRecord[] }
}

export const groupPurchases = new Records<GroupPurchase>('carCtrlOrdNo')

export const groupPurchaseOf = (carCtrlOrdNo: string, caller: Caller) =>
  findOwn(groupPurchases, carCtrlOrdNo, caller) ?? refuse('集采单不存在')

export const purchaseOfFlow = ({ record }: Flow) =>
  groupPurchases.get(record.carOrderNo ?? '') ?? refuse('集采单不存在')

/** How many cars an entry stands for. */
export const carsIn = ({ carInputMethod, carNum }: GroupPurchaseCar) => (carInputMethod === 'BT' ? Number(carNum) : 1)

type Key = Pick<GroupPurchase, 'carCtrlOrdNo'>

/** Every order that its cars have ever got. */
export const allOrdersOf = ({ carCtrlOrdNo }: Key) => orders.filter((order) => order.carCtrlOrdNo === carCtrlOrdNo)

/** The orders of its cars, but for those that were given up. */
export const ordersOf = (purchase: Key) => allOrdersOf(purchase).filter(({ ordSts }) => ordSts !== at.cancelled)
