import { recList } from '@/api/groupPurchase'
import { orNothing } from '@/api/refusal'

/** The payees of a purchase, which the back end keeps by themselves; nothing when they can't be had. */
export const payeeIds = async (bizNo: string) =>
  (await orNothing(recList({ bizNo, type: 'CTRL_PURC' })))?.map(({ id }) => id)
