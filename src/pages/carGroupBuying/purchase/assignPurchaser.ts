import { updatePurc } from '@/api/staff'
import { reassign } from '@/composables/reassign'
import type { Submit } from '@/composables/useSubmit'

/** Gives a stored group purchase to another purchaser. */
export const assignPurchaser = (submit: Submit, carCtrlOrdNo: string, after: () => unknown) =>
  reassign(submit, {
    role: '集采采购员',
    send: ({ carUsrId: purcUserId }) => updatePurc({ carCtrlOrdNo, purcUserId }),
    after,
  })
