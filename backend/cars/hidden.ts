/** Fields that say nothing, or that the user may not see, as the back end sends them. */
export const hidden = <Field extends string>(...fields: Field[]) =>
  Object.fromEntries(fields.map((field) => [field, '-1'])) as Record<Field, string>
