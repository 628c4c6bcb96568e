/** Entries under a heading: a letter, a maker or a year. */
export interface Group<T> {
  letter: string
  data: T[]
}

export interface Entry {
  name: string
  id?: string
  VehicleId?: string
}

export const idOf = ({ id, VehicleId }: Entry) => id ?? VehicleId

/** The rows as entries, under headings in the order in which these first occur. */
export function grouped<Row, T>(rows: Row[], letterOf: (row: Row) => string, entryOf: (row: Row) => T) {
  const groups = new Map<string, Group<T>>()
  for (const row of rows) {
    const letter = letterOf(row)
    if (!groups.has(letter)) groups.set(letter, { letter, data: [] })
    groups.get(letter)!.data.push(entryOf(row))
  }
  return [...groups.values()]
}
