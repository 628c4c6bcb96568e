import { readJson } from './json'

interface MessageTarget {
  url?: string
  /** completes the route: the value of its last parameter, or a query of its own */
  jno?: string
}

/** The route that a message opens. Its target is a record or the JSON text of one; anything else opens nothing. */
export function messageRoute(target: unknown) {
  const { url, jno } = targetOf(target)
  if (!url || !jno) return url ?? ''
  if (url.endsWith('=')) return url + valueText(String(jno))
  if (!String(jno).includes('=')) return url
  return `${url}${url.includes('?') ? '&' : '?'}${jno}`
}

/** The value is encoded; further parameters may follow it, as in 42&type=sell. */
function valueText(text: string) {
  const [value = '', ...further] = text.split(/&(?=[^&=]+=)/)
  return [encodeURIComponent(value), ...further].join('&')
}

const targetOf = (target: unknown) =>
  (typeof target === 'string' ? readJson<MessageTarget>(target) : (target as MessageTarget)) ?? {}

/** The route of a message that arrived while the app was closed: its payload is {url:ROUTE,jno:VALUE} as bare text. */
export function offlineRoute(payload: unknown) {
  const text = typeof payload === 'string' ? payload : JSON.stringify(payload)
  const [url, jno] = ['url:', 'jno:'].map((name) =>
    text
      .split(name)[1]
      ?.match(/^[^,}]*/)?.[0]
      .trim(),
  )
  return url && jno ? messageRoute({ url, jno }) : ''
}
