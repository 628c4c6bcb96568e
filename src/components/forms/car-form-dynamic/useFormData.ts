import { computed, reactive, watch, type Ref } from 'vue'
import { watchContent } from '../watchContent'
import { type AnyField, defaultValues, type FormValues, spelling } from './formDynamicUtils'

/**
 * The values of a form: the template's defaults, and over them whatever record the page gives.
 * @param own the page's record, if it is edited in place
 */
export function useFormData(fields: Ref<AnyField[]>, given: () => FormValues | null | undefined, own?: FormValues) {
  const formData = own ?? reactive<FormValues>({ selectBankProCity: '' })
  const setFormDataValue = (values: FormValues) => void Object.assign(formData, values)

  const written = computed(() =>
    fields.value.flatMap((field) => {
      const spell = field.type === 'text' && field.inputType && spelling[field.inputType]
      return spell ? [{ name: field.name, spell }] : []
    }),
  )

  /** Calls back now and once after each round of changes. */
  function onChange(react: () => void) {
    function check() {
      const corrected = written.value.flatMap(({ name, spell }) => {
        const value = formData[name]
        const text = typeof value === 'string' ? spell(value) : value
        return text === value ? [] : [[name, text]]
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
