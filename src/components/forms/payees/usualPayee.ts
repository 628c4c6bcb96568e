import type { Ref } from 'vue'
import { type FeePayee, queryDefaultRec } from '@/api/feePayee'
import { orNothing } from '@/api/refusal'

/** Takes whom the company usually pays, unless somebody has been chosen meanwhile. */
export async function payUsualPayee(payee: Ref<Partial<FeePayee> | undefined>) {
  const usual = await orNothing(queryDefaultRec())
  if (usual) payee.value ??= usual
}
