/*
 * Takes a purchase contract through its second signing, from the checks to the order that receives
 * the result. A new contract is first kept in a record of its own, and the order stays as it is.
 * Once signed, online or on paper, the record gets an approval flow, and from then on its state is
 * that of the flow. Adopting it is the step that writes contract and seller into the order.
 */
import type { FileRecord } from '@/api/files'
import { approvals } from '@/dict/approval'
import { contractFor } from '@/dict/contractTypes'
import { newContract, signed } from '../cars/contractRecords'
import { replaceContract } from '../cars/contracts'
import { goOn } from '../cars/moves'
import type { Order } from '../cars/record'
import { cardOf } from '../cars/shown'
import { orders } from '../cars/store'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { findOwn, newNumber } from '../core/records'
import { type Caller, callerOf } from '../core/sessions'
import { startFlow } from '../core/workflow'
import { type Amendment, amend } from './amending'
import { isPurchaseContract } from './consignment'
import { canBeResigned, type Resigning, resigningOf, resignings, stateOf } from './resignings'
import { checkSigners } from '../cars/signers'

/**
 * resigningOf also finds a finished resigning whose contract the order still has, so that one
 * blocks a new start as well as a running one does. Signers are checked only where the form brings
 * them.
 */
export function checkResigning(order: Order, { signSaleVo, templateCode, signerList }: Amendment) {
  if (!canBeResigned(order) || resigningOf(order)) refuse('订单当前状态不支持该操作')
  if (!signSaleVo.sellerName) refuse('请输入售车人名称')
  if (!isPurchaseContract(templateCode)) refuse('请选择电子合同')
  if (signerList) checkSigners(templateCode, signerList)
}

export function startResigning(order: Order, form: Amendment, { user, company }: Caller) {
  checkResigning(order, form)
  const contractId = newNumber('HT')
  // The corrected seller's name goes into a copy of the order, so the contract is made out to it
  // while the order keeps the old name until adopt.
  const contract = newContract(
    { ...order, carSellerName: form.signSaleVo.sellerName },
    contractFor.purchase,
    form.signerList,
  )
  // The new number comes after the spread and replaces any that newContract set. Record and
  // contract must share it, since resigningOf recognises an adopted contract by this number.
  return resignings.add({
    contractId,
    carOrderNo: order.carOrderNo,
    compId: company.id,
    form,
    starterId: user.id,
    contract: { ...contract, contractId },
  })
}

/** Has it approved once all have signed. */
export function resigned(resigning: Resigning) {
  // The contract is marked as signed before the flow starts. Setting procInsId ends the state 'P',
  // and with it the chance to cancel in cancelResigning.
  const { contract, starterId, compId, carOrderNo, form } = resigning
  resigning.contract = signed(contract)
  const taskSummarize = `补签采购合同，卖方${form.signSaleVo.sellerName}`
  const record = { ...cardOf(orders.get(carOrderNo)!), taskSummarize }
  resigning.procInsId = startFlow(approvals.consignment, callerOf(starterId, compId), record).procInsId
}

/** Takes the paper that is signed in place of a contract that waits for its signatures. */
export function resignOnPaper(resigning: Resigning, sent: FileRecord[]) {
  // Photos from all groups count together, and an upload without any is refused before the record
  // changes.
  const papers = readGroups(sent).flatMap(({ filePathVoList }) => filePathVoList)
  if (!papers.length) refuse('请上传合同文件')
  resigning.papers = papers
  resigned(resigning)
}

export function cancelResigning(contractId: string, caller: Caller) {
  const resigning = findOwn(resignings, contractId, caller) ?? refuse('合同不存在')
  if (stateOf(resigning) !== 'P') refuse('合同当前状态不支持该操作')
  resigning.isCancelled = true
}

/** Gives the order its new contract, and the seller as he was corrected. The old one may have been ended meanwhile. */
export function adopt({ carOrderNo, contract, papers, form }: Resigning) {
  const order = orders.get(carOrderNo)!
  order.purcSignMethod = 'ONLINE'
  // Contract and seller are both in place before goOn moves the order on.
  replaceContract(order, contract, papers)
  amend(order, form)
  goOn(order)
}
