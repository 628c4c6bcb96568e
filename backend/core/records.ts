const resets: (() => void)[] = []
const fills: (() => void)[] = []

/** Puts every record back to the sample company, for a new start or a new test. */
export const freshRecords = () => [...resets, ...fills].forEach((run) => run())

/** Does something at each fresh start once all records are there, for samples that one record alone can't hold. */
export const onFreshStart = (fill: () => void) => void fills.push(fill)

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

/** Tells the records that have all of these values; one that is missing or empty sets no condition. */
export const hasValues =
  <W extends object>(wanted: W) =>
  (record: { [field in keyof W]?: unknown }) =>
    Object.entries(wanted).every(([field, value]) => !value || record[field as keyof W] === value)

export const without = <T extends object, F extends string>(record: T, ...fields: F[]) =>
  Object.fromEntries(Object.entries(record).filter(([field]) => !fields.includes(field as F))) as Omit<T, F>

let last = 0

/** A number that no other record has, as back ends number their papers. */
export const newNumber = (prefix: string) => `${prefix}${Date.now()}${String(++last % 10_000).padStart(4, '0')}`

/** One page of a list, as list endpoints answer it. */
export function pageOf<T>(rows: T[], { pageNum = 1, pageSize = 10 }: { pageNum?: number; pageSize?: number }) {
  const from = (pageNum - 1) * pageSize
  return { content: rows.slice(from, from + pageSize), totalElements: rows.length }
}
