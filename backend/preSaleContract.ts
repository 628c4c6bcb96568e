/*
 * Lets a buyer's pre-sale contract be previewed, applied for, listed, signed and called off. A
 * contract is carried by an approval flow, and its ordTaskId is the key for the later calls. What
 * the lists show as signing status is worked out from the flow by signingState.
 */
import {
  replContractApply,
  replContractCancelSign,
  replContractFielUpload,
  replContractQryDetail,
  replContractQryList,
  replContractView,
} from '@/api/preSaleContract'
import {
  contractInSigning,
  contractOf,
  inSigning,
  shownContract,
  signingState,
  signWithPaper,
} from './cars/appliedContracts'
import { answer, refuse } from './core/answer'
import { wholeLink } from './core/links'
import { newestFirst } from './core/lists'
import { allOwn } from './core/records'
import { signByLink } from './core/signing'
import type { Flow } from './core/workflow'
import { applyFor, checkRuns, contractsOf, drawUp, preSaleContracts } from './preSales/contracts'
import { preSaleOf } from './preSales/store'

// A function is passed, so the contracts in signing are looked up when needed and not once at
// loading.
signByLink(() => inSigning(preSaleContracts()))

answer(replContractView, (form, caller) => {
  // The result isn't used; the call refuses a pre-sale that the caller can't reach.
  preSaleOf(form.carBookOrdNo, caller)
  // A contract without a document to show is refused here and not answered with an empty link.
  return { ossFilePath: wholeLink(drawUp(form).documentUrl ?? refuse('线下合同不支持预览')) }
})

answer(replContractApply, (form, caller) => {
  const preSale = preSaleOf(form.carBookOrdNo, caller)
  // This check comes before the contract is drawn up, so an ended pre-sale, such as one that was
  // replaced, starts no flow.
  checkRuns(preSale)
  applyFor(preSale, drawUp(form), caller)
})

answer(replContractQryList, ({ carBookOrdNo }, caller) => {
  const found = contractsOf(preSaleOf(carBookOrdNo, caller))
  return newestFirst(found, 'createTime').map((flow) => ({
    ordTaskId: flow.ordTaskId,
    carBookOrdNo,
    signMethod: contractOf(flow).signMethod,
    contractTitle: contractOf(flow).contractName,
    carBookContSignStatus: signingState(flow),
  }))
})

answer(replContractQryDetail, ({ ordTaskId }, caller) => {
  const isIt = (flow: Flow) => flow.ordTaskId === ordTaskId
  // The search covers only the caller's own flows, so a foreign number is answered like an unknown
  // one.
  return shownContract(allOwn(preSaleContracts(), caller).find(isIt) ?? refuse('合同不存在'))
})

answer(replContractCancelSign, ({ ordTaskId }, caller) => {
  // The flow is kept and only marked. Contracts that aren't in signing are refused by the lookup.
  contractInSigning(ordTaskId, caller).isCancelled = true
})

answer(replContractFielUpload, ({ ordTaskId, kvrsFileDtoList }, caller) =>
  signWithPaper(ordTaskId, kvrsFileDtoList, caller),
)
