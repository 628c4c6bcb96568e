import { createPublicKey } from 'node:crypto'
import type { Plugin } from 'vite'
import { developmentKey } from '../backend/core/developmentKey.ts'

/** What the build for users opens or calls; the back ends of the other environments aren't among it. */
const addresses = [
  'VITE_MERCHANT_SC',
  'VITE_MANAGEMENT_SC',
  'VITE_SHARE_SC',
  'VITE_DOCUMENTS',
  'VITE_ID_EXAMPLE',
  'VITE_ID_EXAMPLE_PORTRAIT',
  'VITE_ID_EXAMPLE_EMBLEM',
  'VITE_AUTHORISATION_LETTER',
  'VITE_LOGO',
  'VITE_DOWNLOAD',
]

const bodyOf = (key = '') => key.replace(/-----[^-]+-----|\s/g, '')

/** What of the settings must not reach users, in one sentence each. */
export function unsafeSettings(settings: Record<string, string | undefined>) {
  const published = createPublicKey(developmentKey).export({ type: 'spki', format: 'pem' })
  const key = bodyOf(settings.VITE_RSA_KEY)
  const link = settings.VITE_WEIXIN_UNIVERSAL_LINK ? ['VITE_WEIXIN_UNIVERSAL_LINK'] : []
  return [
    ...(!key || key === bodyOf(String(published))
      ? ['VITE_RSA_KEY is the key of development, with which everybody can read the passwords.']
      : []),
    ...[...addresses, ...link]
      .filter((name) => !settings[name]?.startsWith('https://'))
      .map((name) => `${name} doesn't begin with https://.`),
  ]
}

/** Stops a build for users that would carry passwords in the open. */
export const safeSettings = (): Plugin => ({
  name: 'safe-settings',
  apply: (_, { command, mode }) => command === 'build' && mode === 'production',
  configResolved({ env }) {
    const faults = unsafeSettings(env)
    if (faults.length) throw new Error(`This build can't go to users; see .env.production:\n  ${faults.join('\n  ')}`)
  },
})
