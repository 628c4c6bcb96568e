import { reactive } from 'vue'
import { useLoaded } from './useLoaded'
import { type NewestOptions, useNewest } from './useNewest'

interface Options<Form> extends Omit<NewestOptions<Form>, 'record' | 'read'> {
  /** the page's own, where that needs to know it */
  record?: Form
  /** gives what the form begins with, as the record is stored now */
  read: () => Promise<Partial<Form>>
}

/**
 * What a page changes in one form: loaded at once, then edited in place. Give `renew` to the submission, so that nothing
 * newer is undone. A new record, which `read` answers without asking anybody, needs no case of its own.
 */
export function useStoredForm<Form extends object>({ record = reactive({}) as Form, read, ...options }: Options<Form>) {
  const { begin, renew, base } = useNewest({ ...options, record, read: read as () => Promise<Form> })
  const page = useLoaded(async () => {
    await begin()
    return record
  })
  return { ...page, renew, base }
}
