import { apiBaseUrl, documents, shareBaseUrl } from '@/config'

/**
 * An address anywhere in a text, also without its scheme. What stands for its host ends where browsers end it; then
 * other addresses may follow.
 */
const addresses = /(?:https?:|[\\/]{2})[\\/]*([^\\/?#]*)[^\s"'<>,=]*/gi

/** The settings are read when they are needed: the environment may change. */
const namedHosts = () =>
  [
    location.href,
    apiBaseUrl(),
    apiBaseUrl(true),
    shareBaseUrl(),
    documents.service,
    import.meta.env.VITE_AUTHORISATION_LETTER,
    import.meta.env.VITE_LOGO,
    import.meta.env.VITE_DOWNLOAD,
  ].flatMap((address) => (address ? new URL(address, location.href).host : []))

/** Encoded once more, an address would only show itself to the page that opens it. Letters don't matter here. */
function decoded(text: string): string {
  const plain = text.replace(/%([0-9a-f]{2})/gi, (_, code: string) => String.fromCharCode(parseInt(code, 16)))
  return plain === text ? text : decoded(plain)
}

/** The host as a browser reads it, which takes much for one. */
function hostOf(text: string) {
  try {
    return new URL(`https://${text}`).host
  } catch {
    return undefined
  }
}

/** Whether the query of a route holds no address but those of hosts that the settings name. */
export function namesOwnHostsOnly(route: string) {
  const values = [...new URLSearchParams(route.split(/\?(.*)/s)[1]).values()]
  const found = values.flatMap((value) => [
    ...decoded(value)
      .replaceAll(/[\t\r\n]/g, '')
      .matchAll(addresses),
  ])
  const hosts = namedHosts()
  return found.every(([, host = '']) => hosts.includes(hostOf(host) ?? ''))
}
