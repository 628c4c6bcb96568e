/** A record in which each of these fields holds an empty text. */
export const emptyTexts = <Name extends string>(names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, ''])) as Record<Name, string>
