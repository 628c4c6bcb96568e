import { computed, reactive, ref, watch } from 'vue'
import { type NewestOptions, useNewest } from './useNewest'
import { usePageRecord, wanted } from './usePageRecord'

interface Options<R, Form> extends Pick<NewestOptions<Form>, 'name' | 'rows'> {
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
 * `form` is bound to the form; its value `editMode`, "Y" or "N", can show fields. `renew` goes to the submission, so that
 * nothing newer is undone.
 */
export function useEditedRecord<R extends object, Form extends object = Partial<R>>({
  number,
  read,
  values = (record) => record as Form,
  edits = !number,
  ...compared
}: Options<R, Form>) {
  const editing = ref(edits)
  const readStored = async (): Promise<Partial<R>> => (number ? read(number) : {})
  const { loaded, failed, load, reload } = usePageRecord(readStored, () => editing.value)
  const shown = () => ({ ...values(loaded.value ?? {}), editMode: editing.value ? 'Y' : 'N' })

  const record = reactive({}) as Form
  const { begin, renew } = useNewest<Form>({
    ...compared,
    record,
    async read() {
      loaded.value = await wanted(readStored())
      return shown()
    },
  })
  watch(
    () => editing.value && Boolean(loaded.value),
    (begins) => begins && begin(shown()),
    { flush: 'sync' },
  )

  const form = computed(() => ({
    // What was entered goes with the form.
    key: String(editing.value),
    ...(editing.value ? { record } : { defaultFormData: shown() }),
    previewMode: !editing.value,
  }))

  /** Ends the editing and shows what is stored. */
  async function show() {
    await reload()
    // What it was before would look as if nothing had been stored.
    if (failed.value) loaded.value = undefined
    editing.value = false
  }

  return { record: loaded, failed, load, reload, editing, form, renew, show }
}
