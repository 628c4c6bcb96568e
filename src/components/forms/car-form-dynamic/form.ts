import { computed, inject, type InjectionKey, onScopeDispose, type Ref } from 'vue'
import type { FileRecord } from '@/api/files'
import type { DocumentSlot } from '@/composables/useRecognition'
import type { KeyOf } from '@/utils/keys'
import type { WeixinFile } from '@/utils/files/weixinFile'
import { type AnyField, type FormValues, getRequiredStatus } from './formDynamicUtils'
import type { useOptions } from './useOptions'
import type { useVinLookup } from './useVinLookup'

/** A form as its page holds it: `useTemplateRef<FormOf<Customer>>('form')`. */
export interface FormOf<R> {
  /** The record to send. It fails once it has told the user what is missing or wrong. */
  submit: () => Promise<R>
  /** the record to send, unchecked */
  noSubmit: () => R
  /** the same, once every document has been read and every row knows what it asks for */
  submitMistakeValidate: () => Promise<R>
  /** the values as they are, unchecked */
  handleClick: () => Promise<R>
  setFormDataValue: (values: Partial<R>) => void
  changeValue: (name: KeyOf<R>, value: unknown) => void
  /** reads a document into the form */
  useOCR: (file: { filePath: string }, slot: DocumentSlot<R>) => Promise<void>
  /** takes a document that the user fetched from a WeChat chat */
  addWxFile: (file: WeixinFile) => void
  /** another kind of record begins: its fields haven't been tried yet */
  forgetMistakes: () => void
  /** the page's own record, where the form edits one */
  record?: R
  /** scrolls to a row, or to the end of the form */
  scrollTo: (name?: string) => void
}

/** What the fields of a form share. */
interface DynamicForm {
  formData: FormValues
  setFormDataValue: (values: FormValues) => void
  /** all fields, those of groups in the place of their group */
  fields: Ref<AnyField[]>
  options: ReturnType<typeof useOptions>
  files: Ref<FileRecord[]>
  useOCR: (file: { filePath: string }, slot: DocumentSlot) => Promise<void>
  vinNoChanged: ReturnType<typeof useVinLookup>
  /** tells the page of a choice that the user has made */
  chose: (name: string, value: unknown) => void
  /** what is wrong with a field, an empty text when nothing is */
  mistakeOf: (field: AnyField) => string
  /** what the page itself has found once the user has tried to send the form */
  mistakesTold: Ref<Record<string, string>>
  /** the user has tried to send the form, so that every mistake may be shown */
  tried: Ref<boolean>
  /** what rows have to ask the back end; each fails while there is no answer */
  questions: Set<() => Promise<unknown>>
}

export const formKey: InjectionKey<DynamicForm> = Symbol('form')

export const useForm = () => inject(formKey)!

/** The form around a component isn't sent before this question has its answer. */
export function useQuestion(question: () => Promise<unknown>) {
  const questions = inject(formKey, undefined)?.questions
  questions?.add(question)
  onScopeDispose(() => questions?.delete(question))
}

/** What every control is given. */
export interface ControlProps<Field = AnyField> {
  field: Field
  disabled?: boolean
}

/** What every row is given. */
export interface RowProps extends ControlProps {
  labelWidth: string
}

/** Whether a choice may be taken back, unless the field says so itself. */
export function useClearable(field: () => AnyField & { clear?: boolean; defaultValue?: unknown }) {
  const { formData } = useForm()
  return computed(() => field().clear ?? (field().defaultValue === undefined && !getRequiredStatus(field(), formData)))
}

/** The value of a field, to be read and written. */
export function useFieldValue<T>(name: () => string) {
  const { formData } = useForm()
  return computed({
    get: () => formData[name()] as T | null | undefined,
    set: (value) => (formData[name()] = value),
  })
}
