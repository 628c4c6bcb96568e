import { computed, reactive, watch, type Ref } from 'vue'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { defaultValues, type FormValues } from './formDynamicUtils'

/** The values of a form: the template's defaults, and over them whatever record the page gives. */
export function useFormData(fields: Ref<FormTemplateField[]>, given: () => FormValues | null | undefined) {
  const formData = reactive<FormValues>({ selectBankProCity: '' })
  const setFormDataValue = (values: FormValues) => void Object.assign(formData, values)

  const vinField = computed(() => fields.value.find(({ type, inputType }) => type === 'text' && inputType === 'vinNo'))

  /** Calls back now and once after each round of changes. */
  function onChange(react: () => void) {
    function check() {
      const name = vinField.value?.name ?? ''
      const vinNo = String(formData[name] ?? '')
      if (vinNo === vinNo.toUpperCase()) react()
      else formData[name] = vinNo.toUpperCase()
    }
    setFormDataValue(defaultValues(fields.value, formData))
    watch(formData, check)
    check()
    watch(given, (record) => record && setFormDataValue(record), { immediate: true })
  }

  return { formData, setFormDataValue, onChange }
}
