import { ref, shallowRef } from 'vue'
import { type FieldConfig, getFormConfig } from '@/api/appForm'
import { orNothing } from '@/api/refusal'
import { readJson } from '@/utils/json'

/**
 * What the company decides about the fields of a form. `configuredTemplate` and `ruledTemplate` lay it over the rows of
 * a form; single fields are asked with `isShow` and `isRequired`.
 * @param record the values of a form that isn't drawn from a template; its untouched fields take the company's defaults
 */
export function useFormConfig(formTyp: string, record: object = {}) {
  const values = record as Record<string, unknown>
  const before = { ...values }
  /** nothing until the answer comes, and when there is none */
  const configs = shallowRef<FieldConfig[]>()
  /** answered or failed: a form drawn from a template waits for it, so that it starts with the right fields */
  const ready = ref(false)

  async function load() {
    const answer = await orNothing(getFormConfig(formTyp))
    const entries = answer === undefined ? undefined : readJson<FieldConfig[] | null>(answer?.formJson || 'null')
    configs.value = entries === null ? [] : entries
    for (const { name, defaultValue } of configs.value ?? [])
      if (defaultValue && values[name] === before[name]) values[name] = defaultValue
    ready.value = true
  }

  /** Ends when the defaults are in: a stored record is laid over them afterwards. */
  const loaded = load()
  return { configs, ready, loaded }
}
