import { computed } from 'vue'
import { useLoadedFor } from '@/composables/useLoadedFor'
import { readServerForm } from './readServerForm'
import { asksForSomething, type ServerForm } from './serverForm'

type Occasion = Parameters<typeof readServerForm>[0]

const none: ServerForm = {}

/** The form that the company has designed for an occasion, if it has one. */
export function useDesignedForm(occasion: () => Occasion | undefined) {
  const { found: form, isKnown } = useLoadedFor('补充字段', occasion, async (wanted) =>
    wanted ? readServerForm(wanted) : none,
  )

  return {
    isKnown,
    /** undefined until that is known */
    exists: computed(() => form.value && Boolean(form.value.fields?.length)),
    /** some of it must be filled in */
    isRequired: computed(() => Boolean(form.value && asksForSomething(form.value))),
  }
}

/** The fields of its own that a contract template may have. */
export const useContractFields = (bizSceneCode: string | undefined, templateCode: () => string | undefined) =>
  useDesignedForm(() => (templateCode() ? { bizSceneCode, templateCode: templateCode() } : undefined))
