import { emptyTexts } from '@/utils/emptyTexts'
import { formatTime } from '@/utils/format'
import type { Reading, Values } from './useRecognition'

/** Forms write "CUF 012345" as "CUF012345", and days with dashes. People type other brackets than licences have. */
const lettersOf = (value: unknown) =>
  String(value ?? '')
    .replace(/[^\p{L}\p{N}]/gu, '')
    .toUpperCase()
export const isAlike = (one: unknown, other: unknown) => lettersOf(one) === lettersOf(other)

/** What tells one document from another, even if the rest of it is read otherwise. */
const numbers = ['vinNo', 'idCardNo', 'socialCreditCode']

const pick = (values: Values, isPicked: (key: string) => unknown) =>
  Object.fromEntries(Object.entries(values).filter(([key]) => isPicked(key)))

/**
 * Gives what a record takes of a document, which held other values `before` the picture was read. What was typed in the
 * meantime stays, and so does what a picture has told that was taken later. A picture of another document takes the place
 * of the one before: nothing of that stays.
 */
export function recognisedValues(record: Values, isDate: (key: string) => boolean) {
  /** what the pictures of each place have told, under the keys of the record */
  const told = new Map<string, Values>()
  /** what of it the record didn't hold already */
  const brought: Values = {}
  /** the picture that has told each value last, by its number */
  const tellers: Record<string, number> = {}
  const isBrought = (key: string) => isAlike(brought[key], record[key])

  function written(value: unknown, key: string) {
    if (!isDate(key)) return value
    if (value === '无') return ''
    return typeof value === 'string' && value.length === 8 ? formatTime(value) : value
  }

  return function valuesOf(
    { document, fills, fillsEmpty }: Reading,
    place: string,
    read: Values,
    before: Values,
    picture: number,
  ): Values {
    /** What was read, under the keys of the record. Of an invoice an empty value counts too: it describes the new one. */
    function tells(places: Record<string, string | string[]> = {}) {
      const values = Object.entries(places).flatMap(([name, keys]) =>
        [keys].flat().map((key) => [key, written(read[name], key), name in read] as const),
      )
      return Object.fromEntries(values.filter(([, value, isRead]) => value || (isRead && document === 'invoiceOcr')))
    }

    const former = told.get(place) ?? {}
    const [always, ifEmpty] = [tells(fills), tells(fillsEmpty)]
    const now = { ...ifEmpty, ...always }
    const places: Record<string, string | string[]> = { ...fillsEmpty, ...fills }
    const isSame = numbers
      .flatMap((name) => places[name] ?? [])
      .some((key) => now[key] && isAlike(now[key], former[key]))
    const isAnother =
      !isSame && Object.keys(now).some((key) => now[key] && former[key] && !isAlike(now[key], former[key]))

    const isToldLater = (key: string) => tellers[key]! > picture
    const isTyped = (key: string) => record[key] && record[key] !== before[key] && !isBrought(key)
    const others = [...told].filter(([other]) => other !== place)
    const isOwn = (key: string) => isBrought(key) && !others.some(([, values]) => isAlike(values[key], record[key]))
    const taken = {
      ...(isAnother && emptyTexts(Object.keys(pick(former, isOwn)))),
      ...pick(ifEmpty, (key) => !record[key] || isOwn(key)),
      ...pick(always, (key) => !isTyped(key)),
    }
    const values = pick(taken, (key) => !isToldLater(key))
    for (const key in values) tellers[key] = picture
    Object.assign(
      brought,
      pick(values, (key) => !isAlike(values[key], record[key])),
    )
    told.set(place, isAnother ? now : { ...former, ...now })
    return values
  }
}
