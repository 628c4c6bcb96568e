/*
 * Holds the one reactive application that a form edits and fills it from what the opener gave,
 * from a stored application or from a draft. Each of them goes through begin, which lays the
 * values over the same object, so that whatever is bound to it stays bound, and then works out
 * anew whether the owner is fixed. The form calls load for a stored application and openDraft for
 * a draft.
 */
import { reactive, ref, toRef } from 'vue'
import { draftedFees, type EnteredFees, ordFeeApplyDetail } from '@/api/feeApplication'
import { payUsualPayee } from '@/components/forms/payees/usualPayee'
import { useFormConfig } from '@/composables/useFormConfig'
import { useLoaded } from '@/composables/useLoaded'
import { feesFor, kindOf } from '@/dict/feeKinds'
import { usePage } from '@/platform/pages'
import { useUserStore } from '@/store/user'
import { lay } from '@/utils/lay'
import { updateOssFilePaths } from './contents'
import { applicationAgain, newApplication, openedFor, reopenedApplication } from './record'
import { withoutPaid } from './unpaid'

/** The application that a form edits: a new one as its opener began it, a draft, or one that is made once more. */
export function useApplication() {
  const { query, handedOver } = usePage<'pages/orderDetail/otherFee/addFeeApply'>()
  const { ordTaskId, flowInstanceId, useDraft: isDraft } = query
  const application = reactive({ ...newApplication(), deptId: useUserStore().deptId })

  /** The share of a partner is borne by whoever was named. */
  const isOwnerFixed = ref(false)
  function begin(begun: Partial<EnteredFees>) {
    lay(begun, application)
    isOwnerFixed.value = application.sceneTyp === feesFor.partnerShare && Boolean(application.traderName)
  }
  // What the opener hands over as begun goes before anything that could be derived from the query.
  begin(handedOver.begun ?? openedFor(query, handedOver.groupCars))

  const { configs, loaded: configured } = useFormConfig('feeApplyForm')
  const { loaded, failed, load } = useLoaded(async () => {
    await configured
    // Entries that are paid are dropped before the rest becomes a new application, so that their
    // payees aren't paid twice.
    if (ordTaskId) begin(applicationAgain(await withoutPaid(await ordFeeApplyDetail({ ordTaskId, flowInstanceId }))))
    return true
  })

  // Stored applications and drafts are left out, as they bring values of their own; the form
  // doesn't wait for the payee.
  if (!ordTaskId && !isDraft && kindOf(application).paysUsualPayee) void payUsualPayee(toRef(application, 'payee'))

  function openDraft(draft: EnteredFees) {
    begin(reopenedApplication(draftedFees(draft)))
    return updateOssFilePaths(application)
  }

  return { application, isOwnerFixed, configs, loaded, failed, load, openDraft }
}
