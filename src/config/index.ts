import { getStorage } from '@/platform/storage'

export const appVersion = '3.5.7'
export const brandId = 'vmko'

interface Environment {
  merchant: string
  management: string
  share?: string
}

export const isProd = () => import.meta.env.MODE === 'production'

/** Each setting is named in full: a copy of `import.meta.env` would put all of them into the build. */
const production: Environment = {
  merchant: import.meta.env.VITE_MERCHANT_SC,
  management: import.meta.env.VITE_MANAGEMENT_SC,
  share: import.meta.env.VITE_SHARE_SC,
}

const environments: Record<string, Environment> = {
  sc: production,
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

/**
 * The environment chosen on the sign-in page, else the test one. A phone may still hold a choice that was made in a
 * build for testing, so the build for users knows its own only.
 */
function environment() {
  if (isProd()) return production
  const stored = getStorage('API_ENV') ?? ''
  return environments[Object.hasOwn(environments, stored) ? stored : 'cs']!
}

/** An address without a host lies where the app itself was loaded from. Paths that follow begin with a slash. */
const absolute = (address: string) =>
  new URL(address, globalThis.location?.origin ?? 'http://localhost').href.replace(/\/$/, '')

/** Base address of the current environment, of the management back end with `isPC`. */
export const apiBaseUrl = (isPC = false) => absolute(environment()[isPC ? 'management' : 'merchant'])

export const uploadBaseUrl = () => `${apiBaseUrl()}/`

/** Host of shared car and store pages; the development environment has none. */
export function shareBaseUrl() {
  const { share } = environment()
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
