import { computed, inject, type InjectionKey, type Ref } from 'vue'
import type { FileRecord } from '@/api/files'
import type { DocumentSlot } from '@/composables/useRecognition'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { getRequiredStatus, type FormValues } from './formDynamicUtils'
import type { useOptions } from './useOptions'
import type { useVinLookup } from './useVinLookup'

/** What the fields of a form share. */
interface DynamicForm {
  formData: FormValues
  setFormDataValue: (values: FormValues) => void
  /** all fields, those of groups in the place of their group */
  fields: Ref<FormTemplateField[]>
  options: ReturnType<typeof useOptions>
  files: Ref<FileRecord[]>
  useOCR: (file: { filePath: string }, slot: DocumentSlot) => Promise<void>
  vinNoChanged: ReturnType<typeof useVinLookup>
  /** tells the page of a choice that the user has made */
  chose: (name: string, value: unknown) => void
  /** the user has tried to send the form, so that every mistake may be shown */
  tried: Ref<boolean>
}

export const formKey: InjectionKey<DynamicForm> = Symbol('form')

export const useForm = () => inject(formKey)!

/** What every control is given. */
export interface ControlProps {
  field: FormTemplateField
  disabled?: boolean
}

/** What every row is given. */
export interface RowProps extends ControlProps {
  labelWidth: string
}

/** Whether a choice may be taken back, unless the field says so itself. */
export function useClearable(field: () => FormTemplateField) {
  const { formData } = useForm()
  return computed(() => field().clear ?? (field().defaultValue === undefined && !getRequiredStatus(field(), formData)))
}

/** The value of a field, to be read and written. */
export function useFieldValue<T>(name: () => string | undefined) {
  const { formData } = useForm()
  return computed({
    get: () => formData[name() ?? ''] as T | null | undefined,
    set: (value) => (formData[name() ?? ''] = value),
  })
}
