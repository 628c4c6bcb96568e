import { computed, ref } from 'vue'
import { usePageRecord } from './usePageRecord'

interface Options<R, Form> {
  /** number of the stored record; without one a new one is entered */
  number?: string
  read: (number: string) => Promise<R>
  /** what the form holds of the record, or what it begins with for a new one, which is empty */
  values?: (record: Partial<R>) => Form
  /** a stored record is edited from the start */
  edits?: boolean
}

/**
 * A record that is shown, edited on the same page and read again. Nothing reads it by itself while it is edited.
 * `form` is bound to the form; its value `editMode`, "Y" or "N", can show fields.
 */
export function useEditedRecord<R extends object, Form extends object = Partial<R>>({
  number,
  read,
  values = (record) => record as Form,
  edits = !number,
}: Options<R, Form>) {
  const editing = ref(edits)
  const { loaded, failed, load, reload } = usePageRecord<Partial<R>>(
    async () => (number ? read(number) : {}),
    () => editing.value,
  )

  const form = computed(() => ({
    // What was entered goes with the form.
    key: String(editing.value),
    defaultFormData: { ...values(loaded.value ?? {}), editMode: editing.value ? 'Y' : 'N' },
    previewMode: !editing.value,
  }))

  /** Ends the editing and shows what is stored. */
  async function show() {
    await reload()
    // What it was before would look as if nothing had been stored.
    if (failed.value) loaded.value = undefined
    editing.value = false
  }

  return { record: loaded, failed, load, reload, editing, form, show }
}
