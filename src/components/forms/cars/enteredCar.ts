type Values = Record<string, unknown>

const isTold = (value: unknown) => value != null && value !== '' && !(Array.isArray(value) && !value.length)
const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/** What a car that was entered before tells. */
export const toldBy = (entry: object): Values =>
  Object.fromEntries(Object.entries(entry).filter(([, value]) => isTold(value)))

/**
 * What becomes of a form that is given another car: nothing stays of the car before.
 * @param told what that car has told
 * @param fresh the form before any car
 */
export const withoutCar = (form: object, told: Values, fresh: object): Values =>
  Object.fromEntries(
    Object.keys(told)
      .filter((name) => isSame((form as Values)[name], told[name]))
      .map((name) => [name, (fresh as Values)[name] ?? '']),
  )
