import { endFlow, flows, moved } from '../core/workflow'
import { type Application, paymentsOf } from '../fees/applications'
import { dropWaiting } from '../payments/purchasePayments'

/** Nobody approves or pays any more what was applied for. What the bank has already goes on. */
export function endFee(procInsId = '', application?: Application) {
  const flow = flows.get(procInsId)
  if (flow?.state === 'TO_AUDIT') {
    endFlow(flow, 'C')
    moved(flow)
  }
  if (application) dropWaiting(paymentsOf(application))
}
