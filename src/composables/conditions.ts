/** Values that leave nothing out. */
const noConditions: unknown[] = [undefined, null, '', false, 'ALL']
const valuesOf = (condition: unknown) => [condition].flat().filter((value) => !noConditions.includes(value))

/** Whether a filter has conditions that differ from those which a list holds by itself. */
export function narrows(filter: object, own: object) {
  const usual = own as Record<string, unknown>
  return Object.entries(filter).some(([name, condition]) => {
    const values = valuesOf(condition)
    const known = valuesOf(usual[name])
    return values.length && (values.length !== known.length || values.some((value) => !known.includes(value)))
  })
}
