import { getStorage } from '@/platform/storage'

export const appVersion = '3.5.7'
export const brandId = 'vmko'

/** Each setting is named in full: a copy of `import.meta.env` would put all of them into the build. */
const environments: Record<string, { merchant: string; management: string; share?: string }> = {
  sc: {
    merchant: import.meta.env.VITE_MERCHANT_SC,
    management: import.meta.env.VITE_MANAGEMENT_SC,
    share: import.meta.env.VITE_SHARE_SC,
  },
  cs: {
    merchant: import.meta.env.VITE_MERCHANT_CS,
    management: import.meta.env.VITE_MANAGEMENT_CS,
    share: import.meta.env.VITE_SHARE_CS,
  },
  rc: {
    merchant: import.meta.env.VITE_MERCHANT_RC,
    management: import.meta.env.VITE_MANAGEMENT_RC,
    share: import.meta.env.VITE_SHARE_RC,
  },
  dev: { merchant: import.meta.env.VITE_MERCHANT_DEV, management: import.meta.env.VITE_MANAGEMENT_DEV },
}

export const isProd = () => import.meta.env.MODE === 'production'

/** The environment chosen on the sign-in page, else the build's own. */
function environment() {
  const stored = getStorage('API_ENV')
  if (stored && Object.hasOwn(environments, stored)) return stored
  return isProd() ? 'sc' : 'cs'
}

/** An address without a host lies where the app itself was loaded from. Paths that follow begin with a slash. */
const absolute = (address: string) =>
  new URL(address, globalThis.location?.origin ?? 'http://localhost').href.replace(/\/$/, '')

/** Base address of the current environment, of the management back end with `isPC`. */
export const apiBaseUrl = (isPC = false) => absolute(environments[environment()]![isPC ? 'management' : 'merchant'])

export const uploadBaseUrl = () => `${apiBaseUrl()}/`

/** Host of shared car and store pages; the development environment has none. */
export function shareBaseUrl() {
  const { share } = environments[environment()]!
  return share ? absolute(share) : ''
}

const addressOf = (name: string) => absolute(`${import.meta.env.VITE_DOCUMENTS}/${name}.html`)

/** Legal documents that pages open by address. */
export const documents = {
  service: addressOf('service'),
  privacy: addressOf('privacy'),
  relevance: addressOf('relevance'),
  SDKcata: addressOf('sdk-catalogue'),
  agreeChekuang: addressOf('consent-car-condition'),
  agreeChuxian: addressOf('consent-insurance-claims'),
  agreeWeibao: addressOf('consent-maintenance'),
}
