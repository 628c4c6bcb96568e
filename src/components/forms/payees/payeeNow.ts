import { type FeePayee, feeRecDetailQuery } from '@/api/feePayee'
import { Refusal, reportFault } from '@/api/refusal'

/**
 * A payee who was chosen before, as he is by now. A stored application names him as he was then, and payees can be changed
 * where they are chosen: he may have another account, or be gone.
 */
export async function payeeNow<Known extends Partial<FeePayee>>(payee: Known) {
  if (!payee.id) return payee
  return feeRecDetailQuery({ id: payee.id }).catch((error: unknown) => {
    reportFault(error)
    const isAnswered = error instanceof Refusal && error.reason.data
    return isAnswered ? undefined : payee
  })
}
