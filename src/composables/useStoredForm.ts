import { reactive } from 'vue'
import { useLoaded } from './useLoaded'
import { type NewestOptions, useNewest } from './useNewest'

interface Options<Form> extends Omit<NewestOptions<Form>, 'record' | 'read'> {
  /** gives what the form begins with, as the record is stored now */
  read: () => Promise<Partial<Form>>
}

/**
 * What a page changes in one form: loaded at once, then edited in place. Give `renew` to the submission, so that nothing
 * newer is undone. A new record, which `read` answers without asking anybody, needs no case of its own.
 */
export function useStoredForm<Form extends object>({ read, ...options }: Options<Form>) {
  const record = reactive({}) as Form
  const { begin, renew, stored } = useNewest({ ...options, record, read: read as () => Promise<Form> })
  const page = useLoaded(async () => {
    await begin()
    return record
  })
  return { ...page, renew, stored }
}
