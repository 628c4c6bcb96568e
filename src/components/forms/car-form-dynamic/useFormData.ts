import { computed, reactive, watch, type Ref } from 'vue'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { watchContent } from '../watchContent'
import { defaultValues, spelling, type FormValues } from './formDynamicUtils'

/**
 * The values of a form: the template's defaults, and over them whatever record the page gives.
 * @param own the page's record, if it is edited in place
 */
export function useFormData(
  fields: Ref<FormTemplateField[]>,
  given: () => FormValues | null | undefined,
  own?: FormValues,
) {
  const formData = own ?? reactive<FormValues>({ selectBankProCity: '' })
  const setFormDataValue = (values: FormValues) => void Object.assign(formData, values)

  const written = computed(() => fields.value.filter(({ name, inputType }) => name && inputType && spelling[inputType]))

  /** Calls back now and once after each round of changes. */
  function onChange(react: () => void) {
    function check() {
      const corrected = written.value.flatMap(({ name, inputType }) => {
        const value = formData[name!]
        const text = typeof value === 'string' ? spelling[inputType!]!(value) : value
        return text === value ? [] : [[name!, text]]
      })
      if (corrected.length) setFormDataValue(Object.fromEntries(corrected))
      else react()
    }
    setFormDataValue(defaultValues(fields.value, formData))
    watch(formData, check)
    check()
    watchContent(given, setFormDataValue)
  }

  return { formData, setFormDataValue, onChange }
}
