import { computed } from 'vue'
import type { PurchaseApplication } from '@/api/purchase'
import { readServerForm } from '@/components/forms/car-form/readServerForm'
import { asksForSomething, type ServerForm } from '@/components/forms/car-form/serverForm'
import { useLoaded } from '@/composables/useLoaded'

type Occasion = Parameters<typeof readServerForm>[0]

const none: ServerForm = {}

/** The form that the company has designed for an occasion, if it has one. */
export function useDesignedForm(occasion: () => Occasion | undefined) {
  const { loaded: form } = useLoaded(
    async () => {
      const wanted = occasion()
      return wanted ? readServerForm(wanted) : none
    },
    () => JSON.stringify(occasion()),
  )
  return {
    /** undefined until that is known */
    exists: computed(() => form.value && Boolean(form.value.fields?.length)),
    /** some of it must be filled in */
    isRequired: computed(() => Boolean(form.value && asksForSomething(form.value))),
  }
}

/** The fields of its own that the chosen contract template may have. */
export const useContractFields = (record: PurchaseApplication) =>
  useDesignedForm(() =>
    record.templateCode ? { bizSceneCode: 'LOAN_CONTRACT_PARM', templateCode: record.templateCode } : undefined,
  )
