import { formatMoment } from '@/utils/format'

const isId = (name: string) => /^id$|Id(s|List)?$/.test(name)
const isCode = (name: string) => /^typ|^status|(Typ|Type|Sts|Status)$|^(contractV|v)alidFlg$/.test(name)
const isDayOfCar = (name: string) => /(Lic|Due)Dt$/.test(name)

function inOneForm(value: string | number, name: string) {
  if (isDayOfCar(name)) return value && formatMoment(value)
  // An id of 0 is none.
  return isCode(name) || (value && isId(name)) ? String(value) : value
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
