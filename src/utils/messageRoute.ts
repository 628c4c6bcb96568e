export interface MessageTarget {
  url?: string
  /** completes the route: the value of its last parameter, or a query of its own */
  jno?: string
}

/** The route that a message opens. */
export function messageRoute({ url = '', jno = '' }: MessageTarget) {
  if (!jno) return url
  if (url.endsWith('=')) return url + encodeURIComponent(jno)
  return String(jno).includes('=') ? `${url}?${jno}` : url
}

/** The route of a message that arrived while the app was closed: its payload is {url:ROUTE,jno:VALUE} as bare text. */
export function offlineRoute(payload: unknown) {
  const text = typeof payload === 'string' ? payload : JSON.stringify(payload)
  const [route, value] = ['url:', 'jno:'].map((name) =>
    text
      .split(name)[1]
      ?.match(/^[^,}]*/)?.[0]
      .trim(),
  )
  return route && value ? route + encodeURIComponent(value) : ''
}
