import { apiBaseUrl, documents, shareBaseUrl } from '@/config'

/** An address anywhere in a text, also without its scheme. */
const addresses = /(?:https?:|[\\/]{2})[^\s"'<>,]*/gi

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

/** Encoded once more, an address would only show itself to the page that opens it. */
function decoded(text: string): string {
  try {
    const plain = decodeURIComponent(text)
    return plain === text ? text : decoded(plain)
  } catch {
    return text
  }
}

/** The host as a browser reads it, which takes much for an address. */
function hostOf(address: string) {
  try {
    return new URL(address, location.href).host
  } catch {
    return undefined
  }
}

/** Whether the query of a route holds no address but those of hosts that the settings name. */
export function namesOwnHostsOnly(route: string) {
  const query = decoded(route.slice(route.indexOf('?') + 1).replaceAll('+', ' ')).replaceAll(/[\t\r\n]/g, '')
  const hosts = namedHosts()
  return (query.match(addresses) ?? []).every((address) => hosts.includes(hostOf(address) ?? ''))
}
