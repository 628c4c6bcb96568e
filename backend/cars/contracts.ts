import type { ContractSigner } from '@/api/agreement'
import type { FileRecord, StoredFile } from '@/api/files'
import { contractFor, type ContractType } from '@/dict/contractTypes'
import { at, type OrderStatus } from '@/dict/orderStatus'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { addPaper, kindOf, newContract, paperContract, settles } from './contractRecords'
import { goOn, isSigned, mayMove, type Move, move } from './moves'
import type { Contract, Order } from './record'
import { reached } from './status'

/** Which contracts are signed in a status. */
const waiting: Partial<Record<OrderStatus, ContractType[]>> = {
  [at.dealerSigning]: [contractFor.jointPurchase],
  [at.purchaseSigning]: [contractFor.purchase],
  [at.selling]: [contractFor.sale, contractFor.saleDeposit],
  [at.consignmentSettling]: [contractFor.purchase],
}

/** Where a contract is signed that covers other cars too. */
function signedElsewhere(order: Order, type: ContractType) {
  if (type === contractFor.purchase) return order.isInPurchase && '集采单'
  return order.sale?.carBatchSellNo && '批量出售单'
}

/** Puts a contract in the place of one that hasn't been signed; refuses it out of turn. */
export function putContract(order: Order, contract: Contract) {
  const { contractBusiType: type } = contract
  const place = signedElsewhere(order, type)
  if (place) refuse(`该车辆属于${place}，请在${place}中签约`)
  if (!waiting[order.ordSts]?.includes(type)) refuse('订单当前状态不支持该操作')
  if (settles(order, type) ? order.sale!.delegateSigned : isSigned(order, type)) refuse('合同已签署')
  const isReplaced = (other: Contract) => other.contractBusiType === type && other.contractStatus !== 'S'
  order.contractInfoList = [...order.contractInfoList.filter((other) => !isReplaced(other)), contract]
}

/** Brings an order on after the last signature of a contract. */
export function contractSigned(order: Order, type: ContractType) {
  if (settles(order, type)) order.sale!.delegateSigned = true
  goOn(order)
}

/** Takes the contract of a type out of an order, with its paper. */
export function removeContract(order: Order, type: ContractType) {
  const { fileType } = kindOf(type)
  order.contractInfoList = order.contractInfoList.filter(({ contractBusiType }) => contractBusiType !== type)
  order.contractOfflineFiles = order.contractOfflineFiles?.filter((group) => group.fileType !== fileType)
}

/** Puts a signed contract in the place of an older one; on paper it comes with its photos. */
export function replaceContract(order: Order, contract: Contract, paper: StoredFile[] = []) {
  removeContract(order, contract.contractBusiType)
  order.contractInfoList.push(contract)
  if (paper.length) addPaper(order, contract.contractBusiType, paper)
}

interface Renewal {
  isOnline: boolean
  templateCode?: string
  /** whom the template asks for besides the parties */
  others?: ContractSigner[] | null
  /** photos of a signed paper */
  papers: FileRecord[]
  /** it is signed once more although it has been signed */
  isSignedAnew: boolean
}

/** Papers are what the form says. An electronic contract that was signed holds until the form asks for another. */
export function renewContract(
  order: Order,
  type: ContractType,
  { isOnline, templateCode, others, papers, isSignedAnew }: Renewal,
) {
  const wasOnPaper = order.contractOfflineFiles?.some(({ fileType }) => fileType === kindOf(type).fileType)
  if (isOnline && !wasOnPaper && isSigned(order, type) && !isSignedAnew) return

  const files = papers.flatMap(({ filePathVoList }) => filePathVoList)
  if (isOnline && templateCode) replaceContract(order, newContract(order, type, others))
  else if (files.length) replaceContract(order, paperContract(type), files)
  else removeContract(order, type)
}

/** Signs a contract with the photos of its paper. */
export function signOnPaper(order: Order, type: ContractType, sent: FileRecord[]) {
  const files = readGroups(sent).flatMap(({ filePathVoList }) => filePathVoList)
  if (!files.length) refuse('请上传合同文件')
  putContract(order, paperContract(type))
  addPaper(order, type, files)
  contractSigned(order, type)
}

/** The contracts that can be ended, with what that does to their order. */
const endings: Partial<Record<ContractType, Move | undefined>> = {
  [contractFor.purchase]: 'endPurchaseContract',
  [contractFor.sale]: 'endSaleContract',
  [contractFor.saleDeposit]: undefined,
}

/** The signed contracts of an order that can be ended now. Nobody signs the paper of a quick sale anew. */
export const endable = (order: Order) =>
  order.contractInfoList.filter(({ contractBusiType: type, contractStatus }) => {
    if (contractStatus !== 'S' || !(type in endings) || signedElsewhere(order, type)) return false
    if (type === contractFor.sale && order.sale?.fastSellFlag) return false
    return !endings[type] || !reached(order, at.entered) || mayMove(order, endings[type])
  })

/** Ends a contract. Its order goes back to where it is signed, unless it has been cancelled. */
export function endContract(order: Order, { contractBusiType: type }: Contract) {
  removeContract(order, type)
  if (endings[type] && reached(order, at.entered)) move(order, endings[type])
}
