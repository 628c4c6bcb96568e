export const isSame = (one: unknown, other: unknown) => JSON.stringify(one ?? '') === JSON.stringify(other ?? '')

/** The values that the user has changed since he found them. The others may have been changed by somebody else. */
export const changesSince = <Values extends object>(found: Values, edited: Values) =>
  Object.fromEntries(
    Object.entries(edited).filter(([name, value]) => !isSame(value, found[name as keyof Values])),
  ) as Partial<Values>
