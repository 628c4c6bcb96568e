/*
 * Lets partners' contracts be previewed, applied for, listed, signed and cancelled. A contract
 * lives inside an approval flow: applying starts the flow, and the later handlers find the
 * contract again by the flow's `ordTaskId`. Preview and application draw it up in the same way
 * from the order and the form, but only the application stores anything.
 */
import {
  bizContractApply,
  qryBizContractList,
  replContractCancelSign,
  replContractFielUpload,
  replContractQryDetail,
  replContractView,
} from '@/api/partnerContract'
import { approvals } from '@/dict/approval'
import {
  contractInSigning,
  contractOf,
  inSigning,
  shownContract,
  signingState,
  signWithPaper,
  submission,
} from './cars/appliedContracts'
import { drawUp, partnerContracts } from './cars/partnerContracts'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { withWholeLinks } from './core/links'
import { allOwn } from './core/records'
import type { Caller } from './core/sessions'
import { signByLink } from './core/signing'
import { flowType, startFlow } from './core/workflow'
import { samplePartnerContracts } from './sample/partnerContracts'

flowType({ code: approvals.partnerContract, samples: samplePartnerContracts })

// Passes a function and not a list, so contracts that enter or leave signing later are taken into
// account.
signByLink(() => inSigning(partnerContracts()))

answer(replContractView, (form, caller) => {
  const { documentUrl } = withWholeLinks(drawUp(orderOf(form.carOrderNo, caller), form))
  // A contract without a document, such as one signed offline, has nothing to preview; `refuse`
  // throws, so no empty address is answered.
  return { eqbFileDownloadUrl: documentUrl ?? refuse('线下合同不支持预览') }
})

answer(bizContractApply, (form, caller) => {
  const order = orderOf(form.carOrderNo, caller)
  startFlow(approvals.partnerContract, caller, submission(order, drawUp(order, form)))
})

answer(qryBizContractList, ({ carOrderNo }, caller) => {
  // The result is dropped: the call is there to refuse an order that is not the caller's before
  // its contracts are listed.
  orderOf(carOrderNo, caller)
  // The flow added last comes first in the answer. `toReversed` turns a copy around and leaves the
  // array it is called on as it was.
  return partnerContracts()
    .filter(({ record }) => record.carOrderNo === carOrderNo)
    .map((flow) => {
      const { signMethod, contractName = '', signers } = contractOf(flow)
      return {
        ordTaskId: flow.ordTaskId,
        signMethod,
        contractTitle: contractName,
        carBookContSignStatus: signingState(flow),
        signerNameList: signers.map(({ authName }) => authName),
      }
    })
    .toReversed()
})

/**
 * Searches only what belongs to the caller, so a foreign contract and an unknown number end in the
 * same refusal.
 */
const find = (id: string, caller: Caller) =>
  allOwn(partnerContracts(), caller).find(({ ordTaskId }) => ordTaskId === id) ?? refuse('合同不存在')

answer(replContractQryDetail, ({ ordTaskId }, caller) => shownContract(find(ordTaskId, caller)))

answer(replContractCancelSign, ({ ordTaskId }, caller) => {
  // Works only while the contract is being signed; before the approval or after an earlier
  // cancellation the lookup refuses. The contract is marked, not removed, and stays in the list.
  contractInSigning(ordTaskId, caller).isCancelled = true
})

answer(replContractFielUpload, ({ ordTaskId, kvrsFileDtoList }, caller) =>
  signWithPaper(ordTaskId, kvrsFileDtoList, caller),
)
