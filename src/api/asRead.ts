import { formatMoment } from '@/utils/moment'

const ids = /^id$|Id(s|List)?$/
const codes = /^(typ|status)|(Type?|Sts|Status|[vV]alidFlg)$/
const daysOfCar = /(Lic|Due)Dt$/

function inOneForm(value: string | number, name: string) {
  if (daysOfCar.test(name)) return value && formatMoment(value)
  // An id of 0 is none.
  return codes.test(name) || (value && ids.test(name)) ? String(value) : value
}

/**
 * Brings what a back end answers into the one form that the app knows. Ids and codes come now as numbers, now as texts,
 * and the days of a car with dashes or without. Fields without a value may hold null; defaults and types know only
 * undefined.
 */
export function asRead<T>(value: T, name?: string): T
export function asRead(value: unknown, name = ''): unknown {
  if (typeof value === 'string' || typeof value === 'number') return inOneForm(value, name)
  if (Array.isArray(value)) return value.map((entry) => asRead(entry, name))
  if (value === null || typeof value !== 'object') return value
  const fields = Object.entries(value).filter(([, field]) => field !== null)
  return Object.fromEntries(fields.map(([field, held]) => [field, asRead(held, field)]))
}
