/*
 * Checks `unsafeSettings` with the real `.env` files, so a change of these files can fail the
 * tests as well as a change of the code. Each test spoils one setting of a good set and expects
 * exactly one sentence that names it.
 */
import { generateKeyPairSync } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { parseEnv } from 'node:util'
import { expect, test } from 'vitest'
import { unsafeSettings } from './safe-settings'

const read = (file: string) => parseEnv(readFileSync(file, 'utf8')) as Record<string, string>
const development = read('.env')
const { publicKey } = generateKeyPairSync('rsa', { modulusLength: 1024 })
const key = publicKey.export({ type: 'spki', format: 'pem' }) as string
/**
 * Later entries win: production over development, and the fresh key over both.
 */
const production = { ...development, ...read('.env.production'), VITE_RSA_KEY: key }

test('the build for users refuses the password key whose private half is known', () => {
  expect(unsafeSettings(production)).toEqual([])
  for (const known of [development.VITE_RSA_KEY, ''])
    expect(unsafeSettings({ ...production, VITE_RSA_KEY: known })).toEqual([expect.stringContaining('VITE_RSA_KEY')])
})

test('the build for users refuses each address without encryption', () => {
  const ofOtherBuilds = /_(CS|RC|DEV)$/
  const names = Object.keys(development).filter((name) => !ofOtherBuilds.test(name))
  const addresses = names.filter((name) => /^(\/|https?:)/.test(development[name]!))
  // Guards the filter above: with an empty list the loop would prove little.
  expect(addresses).toContain('VITE_MERCHANT_SC')
  for (const name of [...addresses, 'VITE_WEIXIN_UNIVERSAL_LINK'])
    expect(unsafeSettings({ ...production, [name]: 'http://merchant.example' })).toEqual([
      expect.stringContaining(name),
    ])
})
