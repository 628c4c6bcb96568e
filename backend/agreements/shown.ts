/*
 * Turns the flow of an agreement into what the pages show: a short row for the lists and a full
 * record for a single agreement. The record contains the row and adds the order's purchase data,
 * whole links to the documents and the state of the application for fees.
 */
import type { AgreementRow, SupplementaryContract } from '@/api/agreement'
import { signingStatus } from '../cars/appliedContracts'
import { purchaseInfoOf } from '../cars/purchaseInfo'
import { orderOfFlow } from '../cars/store'
import { wholeLink, withWholeLinks } from '../core/links'
import { allOwn, without } from '../core/records'
import type { Caller } from '../core/sessions'
import type { Flow } from '../core/workflow'
import { applications, statesOf } from '../fees/applications'
import { categoryOf } from '../fees/progress'
import { users } from '../sample/people'
import { endedContracts } from './ending'
import { agreementOf } from './store'

/** An agreement as its lists show it. */
export function rowOf(flow: Flow): AgreementRow {
  const { ordTaskId, createTime, state, starterId } = flow
  const { contractId, contractName } = agreementOf(flow)
  const contractStatus = signingStatus(flow)
  // One agreement can end another, so this one's own number is looked up among the ended contracts
  // of its order.
  const isEnded = endedContracts(orderOfFlow(flow)).some((contract) => contract.contractId === contractId)
  // The number is left undefined until the flow reaches 'S'. The validity flag turns '0' when the
  // signing was cancelled or the contract was ended, and is '1' otherwise, even while signatures
  // are awaited.
  return {
    ordTaskId,
    contractId: state === 'S' ? contractId : undefined,
    contractTitle: contractName,
    startUserName: users.get(starterId)!.name,
    createTime,
    carAssessResult: state === 'C' ? 'CANCEL' : state,
    contractStatus,
    contractValidFlg: contractStatus === 'CANCEL' || isEnded ? '0' : '1',
  }
}

/** The application for the fees of an agreement. Once it has been withdrawn, another one can be made. */
function feeOf(contractId: string, caller: Caller) {
  // Withdrawn applications may leave several for one contract, so the last valid one counts.
  const application = allOwn(applications, caller)
    .filter(({ replContractId, validFlg }) => replContractId === contractId && validFlg === '1')
    .at(-1)
  const states = application && statesOf(application)
  // An empty object adds no fields when recordOf spreads it.
  if (!states || states.carAssessResult === 'C') return {}
  return { feeTaskId: states.ordTaskId, feeProcInsId: states.flowInstanceId, feeStatus: categoryOf(application) }
}

export function recordOf(flow: Flow, caller: Caller): SupplementaryContract {
  // These four are taken out because they are returned below under other names or in another
  // shape.
  const { signers, documentUrl, ended, terminateReason, ...agreement } = agreementOf(flow)
  const { contractName } = agreement
  const contractPath = documentUrl && wholeLink(documentUrl)
  const order = orderOfFlow(flow)
  // The order of the spreads matters: rowOf follows the agreement, so its undefined contractId
  // hides the number until the flow is in 'S'. feeOf still gets the real number from the agreement
  // itself.
  return {
    carOrderNo: order.carOrderNo,
    carPic: order.carPic,
    ...purchaseInfoOf(order),
    ...without(agreement, 'isOnlineOnly', 'isCancelled', 'signSuccTime'),
    ...rowOf(flow),
    contractBusiTypeName: contractName,
    procInsId: flow.procInsId,
    contractPath,
    auditContractVoList: contractPath ? [{ contractName, contractPath }] : [],
    terminateContractRspVo: ended && {
      contractName: ended.contractName,
      contractPath: ended.contractPath && wholeLink(ended.contractPath),
      terminateReason,
    },
    signerUrlList: withWholeLinks(signers),
    ...feeOf(agreement.contractId, caller),
  }
}
