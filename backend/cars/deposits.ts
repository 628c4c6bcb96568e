import type { OrderKey } from '@/api/order'
import { endFlow, flows, moved } from '../core/workflow'
import { applications, paymentsOf } from '../fees/applications'
import { dropWaiting } from '../payments/purchasePayments'
import { deposits } from '../sample/prePurchases'

/** Nobody approves or pays a deposit any more whose car isn't bought after all. */
export function endDeposits({ carOrderNo }: OrderKey) {
  for (const { procInsId = '', feeBatchNo } of deposits.filter((deposit) => deposit.carOrderNo === carOrderNo)) {
    const flow = flows.get(procInsId)
    if (flow?.state === 'TO_AUDIT') {
      endFlow(flow, 'C')
      moved(flow)
    }
    const application = applications.get(feeBatchNo)
    if (application) dropWaiting(paymentsOf(application))
  }
}
