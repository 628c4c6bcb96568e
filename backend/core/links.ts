let host = ''

/** Keeps where callers reach the back end. */
export const reachedAt = (address: string) => void (host = address)

export const wholeLink = (address: string) => new URL(address, host).href

/** A record whose fields named "…Url" hold whole addresses: a phone that scans one knows nothing of this host. */
export const withWholeLinks = <T extends object>(record: T): T =>
  JSON.parse(JSON.stringify(record), (name, value) => (value && name.endsWith('Url') ? wholeLink(value) : value))
