/** Lays stored values over a record. What isn't known doesn't take away what is there. */
export function lay(stored: object | null | undefined, over: object) {
  const values = over as Record<string, unknown>
  for (const [name, value] of Object.entries(stored ?? {})) values[name] = value ?? values[name] ?? value
}

/** Puts another record in the place of what one holds. Forms edit the record itself, so that it stays the same object. */
export function replaceBy(record: object, other: object) {
  for (const name of Object.keys(record)) if (!(name in other)) delete record[name as never]
  Object.assign(record, other)
}
