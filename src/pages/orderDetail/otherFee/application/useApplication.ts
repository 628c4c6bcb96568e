import { reactive, ref, toRef } from 'vue'
import { ordFeeApplyDetail } from '@/api/feeApplication'
import type { OrderKey } from '@/api/order'
import { useFormConfig } from '@/composables/useFormConfig'
import { useLoaded } from '@/composables/useLoaded'
import { takeHandedOver } from '@/platform/pages'
import type { QueryOf } from '@/routes'
import { useUserStore } from '@/store/user'
import { lay } from '@/utils/lay'
import { payUsualPayee } from '../payee/usualPayee'
import { updateOssFilePaths } from './contents'
import { applicationAgain, type EnteredFees, newApplication, openedFor } from './record'
import { withoutPaid } from './unpaid'

/** The application that a form edits: a new one as its opener began it, a draft, or one that is made once more. */
export function useApplication(query: Partial<QueryOf<'pages/orderDetail/otherFee/addFeeApply'>>) {
  const { ordTaskId, flowInstanceId, useDraft: isDraft } = query
  const application = reactive({ ...newApplication(), deptId: useUserStore().deptId })
  const groupCars = takeHandedOver<{ data: OrderKey[] }>('carGroupList')?.data

  /** The share of a partner is borne by whoever was named. */
  const isOwnerFixed = ref(false)
  function begin(begun: Partial<EnteredFees>) {
    lay(begun, application)
    isOwnerFixed.value = application.sceneTyp === 'INNER_COP' && Boolean(application.traderName)
  }
  begin(takeHandedOver<Partial<EnteredFees>>('formData') ?? openedFor(query, groupCars))

  const { configs, loaded: configured } = useFormConfig('feeApplyForm')
  const { loaded, failed, load } = useLoaded(async () => {
    await configured
    if (ordTaskId) begin(applicationAgain(await withoutPaid(await ordFeeApplyDetail({ ordTaskId, flowInstanceId }))))
    return true
  })

  if (!ordTaskId && !isDraft) void payUsualPayee(toRef(application, 'collInfo'))

  function openDraft(draft: EnteredFees) {
    begin(draft)
    return updateOssFilePaths(application)
  }

  return { application, isOwnerFixed, configs, loaded, failed, load, openDraft }
}
