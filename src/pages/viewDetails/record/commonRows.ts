import type { Amount } from '@/api/amount'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { navigateTo } from '@/platform/pages'
import { money } from '@/utils/format'

type Field<R> = Extract<keyof R, string>

/** Whether the user may see a field; one that he may not holds "-1". */
export const maySee =
  <F extends string>(field: F) =>
  (record: { [Name in F]?: unknown }) =>
    String(record[field]) !== '-1'

/** An amount that counts as nothing while there is none. */
export const amount = <R extends object>(label: string, field: Field<R>): RecordRow<R> => ({
  label,
  value: (record) => money(record[field] as Amount),
})

/** As `amount`, for who may see it. */
export const seenAmount = <R extends object>(label: string, field: Field<R>): RecordRow<R> => ({
  ...amount<R>(label, field),
  shown: maySee(field),
})

/** An amount that is only told where there is one. */
export const someAmount = <R extends object>(label: string, field: Field<R>): RecordRow<R> => ({
  label,
  value: field,
  money: true,
  optional: true,
})

/** A signed document, there as soon as it has an address, be it an empty one. */
export const documentRow = <R>(label: string, addressOf: (record: R) => string | null | undefined): RecordRow<R> => ({
  label,
  link: true,
  icon: '',
  shown: (record) => typeof addressOf(record) === 'string',
  tap: (record) => navigateTo('/pages/agreement/index', { url: addressOf(record) ?? '' }),
})
