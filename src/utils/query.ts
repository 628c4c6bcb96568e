const isEmpty = (value: unknown) => value === undefined || value === null || value === ''

/** Half a character (a cut emoji) can't be encoded and would fail the whole request. */
const encode = (value: unknown) => encodeURIComponent(String(value).replace(/\p{Surrogate}/gu, '\ufffd'))

/** Query text of a record: empty values are left out, a record or list inside it is spread one level deep. */
export function encodeQuery(record: object) {
  const pairs = Object.entries(record).flatMap(([name, value]): [string, unknown][] =>
    typeof value === 'object' && value !== null
      ? Object.entries(value).map(([key, inner]) => [`${name}[${key}]`, inner])
      : [[name, value]],
  )
  return pairs
    .filter(([, value]) => !isEmpty(value))
    .map((pair) => pair.map(encode).join('='))
    .join('&')
}
