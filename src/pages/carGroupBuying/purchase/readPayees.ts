import { recList } from '@/api/groupPurchase'
import { orNothing } from '@/api/refusal'

/** The payees of a purchase, which the back end keeps by themselves, as its form has them; nothing when they can't be had. */
export async function readPayees(bizNo: string) {
  const payees = await orNothing(recList({ bizNo, type: 'CTRL_PURC' }))
  if (!payees) return undefined
  const names = payees.flatMap(({ name }) => name || [])
  return { recInfoIdList: payees.map(({ id }) => id), payeeNames: [...new Set(names)].join('、') }
}
