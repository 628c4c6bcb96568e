import { computed, reactive, watch, type Ref } from 'vue'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { watchContent } from '../watchContent'
import { defaultValues, type FormValues } from './formDynamicUtils'

const inCapitals = (value: unknown) => (typeof value === 'string' ? value.toUpperCase() : value)

/** The values of a form: the template's defaults, and over them whatever record the page gives. */
export function useFormData(fields: Ref<FormTemplateField[]>, given: () => FormValues | null | undefined) {
  const formData = reactive<FormValues>({ selectBankProCity: '' })
  const setFormDataValue = (values: FormValues) => void Object.assign(formData, values)

  const vinNames = computed(() => fields.value.flatMap(({ inputType, name }) => (inputType === 'vinNo' && name) || []))

  /** Calls back now and once after each round of changes. */
  function onChange(react: () => void) {
    function check() {
      const small = vinNames.value.filter((name) => formData[name] !== inCapitals(formData[name]))
      for (const name of small) formData[name] = inCapitals(formData[name])
      if (!small.length) react()
    }
    setFormDataValue(defaultValues(fields.value, formData))
    watch(formData, check)
    check()
    watchContent(given, setFormDataValue)
  }

  return { formData, setFormDataValue, onChange }
}
