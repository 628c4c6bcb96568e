import { computed } from 'vue'
import { useLoaded } from '@/composables/useLoaded'
import { allMet } from '@/utils/accountRules'
import { readServerForm } from './readServerForm'
import { asksForSomething, type ServerForm } from './serverForm'

type Occasion = Parameters<typeof readServerForm>[0]

const none: ServerForm = {}

/** The form that the company has designed for an occasion, if it has one. */
export function useDesignedForm(occasion: () => Occasion | undefined) {
  const asked = () => JSON.stringify(occasion())
  const { loaded, failed, load } = useLoaded(async () => {
    const [wanted, key] = [occasion(), asked()]
    return { key, form: wanted ? await readServerForm(wanted) : none }
  }, asked)
  /** nothing while that of another occasion is still there */
  const form = computed(() => (loaded.value?.key === asked() ? loaded.value?.form : undefined))

  /** Tells the user to wait while it isn't; after a failure it is read again. */
  function isKnown() {
    if (failed.value) void load()
    return allMet([form.value, '补充字段加载中，请稍后再试'])
  }

  return {
    isKnown,
    /** undefined until that is known */
    exists: computed(() => form.value && Boolean(form.value.fields?.length)),
    /** some of it must be filled in */
    isRequired: computed(() => Boolean(form.value && asksForSomething(form.value))),
  }
}

/** The fields of its own that a contract template may have. */
export const useContractFields = (bizSceneCode: string, templateCode: () => string) =>
  useDesignedForm(() => (templateCode() ? { bizSceneCode, templateCode: templateCode() } : undefined))
