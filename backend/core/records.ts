import type { OfCompany } from './sessions'

const resets: (() => void)[] = []
let layOut = () => {}

/** Puts every record back to the sample company, for a new start or a new test. */
export function freshRecords() {
  for (const reset of resets) reset()
  layOut()
}

/** Tells what is done at each fresh start once all records are there: the samples that one record alone can't hold. */
export const layOutWith = (fill: () => void) => void (layOut = fill)

/** Records of one kind by their key, filled from the sample at each fresh start. */
export class Records<T extends object> extends Map<string, T> {
  constructor(
    private readonly key: keyof T & string,
    sample: () => T[] = () => [],
  ) {
    super()
    const reset = () => {
      this.clear()
      structuredClone(sample()).forEach((record) => this.add(record))
    }
    resets.push(reset)
    reset()
  }

  add(record: T) {
    this.set(String(record[this.key]), record)
    return record
  }

  find = (matches: (record: T) => boolean) => [...this.values()].find(matches)

  filter = (matches: (record: T) => boolean) => [...this.values()].filter(matches)
}

/** What belongs to one company. For all others it doesn't exist. */
export interface Owned {
  compId: string
}

/** The records of the caller's company. */
export const allOwn = <T extends Owned>(records: Pick<Records<T>, 'filter'>, { company }: OfCompany) =>
  records.filter(({ compId }) => compId === company.id)

/** One of them by its key. */
export function findOwn<T extends Owned>(records: Records<T>, key: string | null | undefined, { company }: OfCompany) {
  const record = records.get(key ?? '')
  return record?.compId === company.id ? record : undefined
}

/** Some fields of a record. */
export const only = <T extends object, F extends keyof T>(record: T, ...fields: F[]) =>
  Object.fromEntries(fields.map((field) => [field, record[field]])) as Pick<T, F>

export const without = <T extends object, F extends string>(record: T, ...fields: F[]) =>
  Object.fromEntries(Object.entries(record).filter(([field]) => !fields.includes(field as F))) as Omit<T, F>

/** Fields of a record under other names: `renamed(form, { buyerNm: 'perName' })`. */
export const renamed = <R extends object, Names extends Record<string, keyof R>>(record: R, names: Names) =>
  Object.fromEntries(Object.entries(names).map(([name, field]) => [name, record[field]])) as {
    [Name in keyof Names]: R[Names[Name]]
  }

let last = 0

/** A number that no other record has, as back ends number their papers. */
export const newNumber = (prefix: string) => `${prefix}${Date.now()}${String(++last % 10_000).padStart(4, '0')}`
