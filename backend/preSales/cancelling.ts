/*
 * Cancels a pre-sale by way of an approval. Applying stores the reason and files and starts a
 * flow; the car, contracts and status are touched only when that flow ends with S. Until then the
 * stored status stays as it was, and the running flow is what marks the cancellation.
 */
import type { FileRecord } from '@/api/files'
import { cardOf } from '../cars/shown'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import type { Caller } from '../core/sessions'
import { flowType, startFlow } from '../core/workflow'
import { carOf, release } from './cars'
import { endContracts } from './contracts'
import { cancellation, checkBooked } from './state'
import { type PreSale, preSaleOf, preSales } from './store'

/** What the approver is told. */
const submission = (preSale: PreSale) => ({
  ...cardOf(carOf(preSale)),
  carBookOrdNo: preSale.carBookOrdNo,
  taskSummarize: preSale.cancelReason ?? '',
})

flowType({
  code: cancellation,
  effect({ record }, result) {
    // After a refusal there is nothing to restore, because applying changed neither the car nor
    // the status.
    if (result !== 'S') return
    // The flow's record carries only the number, so the pre-sale is fetched as it stands at the
    // decision.
    const preSale = preSales.get(record.carBookOrdNo as string)!
    release(preSale)
    endContracts(preSale)
    preSale.status = 'CANCELED'
  },
  // One of the samples has told its reason and still keeps its car.
  samples: {
    state: ({ carBookOrdNo = '' }) => (preSales.get(carBookOrdNo)?.cancelReason ? 'TO_AUDIT' : undefined),
    record: ({ carBookOrdNo = '' }) => submission(preSales.get(carBookOrdNo)!),
  },
})

interface Application {
  carBookOrdNo: string
  cancelReason: string
  cancelFileList: FileRecord[]
}

export function applyForCancellation({ carBookOrdNo, cancelReason, cancelFileList }: Application, caller: Caller) {
  const preSale = preSaleOf(carBookOrdNo, caller)
  // This keeps a second application from starting while the first is under approval.
  checkBooked(preSale)
  if (!cancelReason) refuse('请输入取消原因')
  Object.assign(preSale, { cancelReason, cancelFileRespVoList: readGroups(cancelFileList) })
  // The reason must be stored by now, since the submission copies it into the summary.
  startFlow(cancellation, caller, submission(preSale))
}
