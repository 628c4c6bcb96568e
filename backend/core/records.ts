type Reset = () => void

const resets: Reset[] = []

/** Puts every record back to the sample company, for a new start or a new test. */
export const freshRecords = () => resets.forEach((reset) => reset())

/** Does something now and at each fresh start, for samples that one record alone can't hold. */
export function onFreshStart(fill: Reset) {
  resets.push(fill)
  fill()
}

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

let last = 0

/** A number that no other record has, as back ends number their papers. */
export const newNumber = (prefix: string) => `${prefix}${Date.now()}${String(++last % 1000).padStart(3, '0')}`

/** One page of a list, as list endpoints answer it. */
export function pageOf<T>(rows: T[], { pageNum = 1, pageSize = 10 }: { pageNum?: number; pageSize?: number }) {
  const from = (Number(pageNum) - 1) * Number(pageSize)
  return { content: rows.slice(from, from + Number(pageSize)), totalElements: rows.length }
}
