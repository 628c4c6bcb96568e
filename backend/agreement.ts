/*
 * Answers the requests about agreements that are added to an order. An application is drawn up and
 * starts an approval; once approved it is signed by link, and the last signature carries out its
 * effect. Most requests go through orderOf or ownAgreements first, which keep callers to what
 * belongs to their company.
 */
import {
  advPriviewReplContract,
  applyReplContract,
  cancelSign,
  inspectContractSignInfo,
  qryCompReplContract,
  queryCanTerminateContracrtList,
  queryCustomSign,
  queryReplContracrtRecords,
  queryReplContractDetail,
} from '@/api/agreement'
import { approvals } from '@/dict/approval'
import { contractFor } from '@/dict/contractTypes'
import { applyFor, drawUp } from './agreements/drawUp'
import { carryOut, isDue } from './agreements/effects'
import { terminableContracts } from './agreements/ending'
import { cancelResigning } from './agreements/resigning'
import { recordOf, rowOf } from './agreements/shown'
import { recordedSigners } from './agreements/signers'
import { slotsOf } from './cars/signers'
import { agreementOf, agreements, agreementsOf } from './agreements/store'
import { contractInSigning, signingStatus } from './cars/appliedContracts'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { wholeLink } from './core/links'
import { without } from './core/records'
import type { Caller } from './core/sessions'
import { signByLink } from './core/signing'
import { flowType } from './core/workflow'
import { agreementTypes } from './sample/agreementTypes'

flowType({ code: approvals.agreement, name: '补充合同审核' })
for (const code of [approvals.agreement, approvals.purchaseDeposit])
  flowType({
    code,
    effect(flow, result) {
      // Just an approval needs the agreement to be due. Refusing or revoking one whose order or
      // contract has gone stays possible.
      if (result === 'S' && !isDue(flow)) refuse('该订单或要解除的合同已失效')
    },
  })

// The list is made by a function, so agreements approved later are found too. Signed ones stay in
// it without asking isDue: a carried-out ending has removed its own contract and would no longer
// count as due.
signByLink(() =>
  agreements()
    .filter((flow) => signingStatus(flow) === 'S' || (signingStatus(flow) === 'P' && isDue(flow)))
    .map((flow) => ({ ...agreementOf(flow), onSigned: () => carryOut(flow) })),
)

const ownAgreements = ({ company }: Caller) => agreements().filter(({ compId }) => compId === company.id)

answer(queryCustomSign, ({ templateCode }) => slotsOf(templateCode))

answer(inspectContractSignInfo, ({ carOrderNo, templateCode }, caller) => ({
  signList: recordedSigners(orderOf(carOrderNo, caller), templateCode),
}))

answer(qryCompReplContract, ({ carOrderNo }, caller) => {
  // Called for its refusal alone; the types offered don't depend on the order.
  orderOf(carOrderNo, caller)
  // The deposit isn't offered here, though applyReplContract accepts it for an order just entered.
  return agreementTypes.filter(({ contractBusiType }) => contractBusiType !== contractFor.purchaseDeposit)
})

answer(queryCanTerminateContracrtList, ({ carOrderNo }, caller) =>
  terminableContracts(orderOf(carOrderNo, caller)).map((contract) => without(contract, 'contractPath')),
)

answer(advPriviewReplContract, (form, caller) => {
  // Runs the same checks as an application but starts no flow, so a preview leaves no agreement
  // behind. One on paper has no document address and is refused.
  const { documentUrl } = drawUp(orderOf(form.carOrderNo, caller), form)
  return { eqbFileDownloadUrl: documentUrl ? wholeLink(documentUrl) : refuse('线下合同不支持预览') }
})

answer(applyReplContract, (form, caller) => {
  const order = orderOf(form.carOrderNo, caller)
  applyFor(order, drawUp(order, form), caller)
})

answer(queryReplContracrtRecords, ({ carOrderNo, ordTaskType }, caller) => {
  // Without a type all agreements of the order are given, turned round so that the newest comes
  // first.
  const found = agreementsOf(orderOf(carOrderNo, caller))
  return {
    contractInfoList: found
      .filter(({ type }) => !ordTaskType || type === ordTaskType)
      .map(rowOf)
      .toReversed(),
  }
})

answer(queryReplContractDetail, ({ ordTaskId }, caller) => {
  const flow = ownAgreements(caller).find((one) => one.ordTaskId === ordTaskId) ?? refuse('合同不存在')
  return recordOf(flow, caller)
})

answer(cancelSign, ({ contractId }, caller) => {
  // The number may belong to an agreement or to a contract being signed again; what isn't found
  // here is left to cancelResigning.
  const flow = ownAgreements(caller).find((one) => agreementOf(one).contractId === contractId)
  // contractInSigning refuses one that is already signed, so the mark can't undo an effect that
  // has been carried out.
  if (flow) contractInSigning(flow.ordTaskId, caller).isCancelled = true
  else cancelResigning(contractId, caller)
})
