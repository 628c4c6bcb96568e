/*
 * Checks routes whose query names the app's own hosts, or none, against routes that hide a foreign
 * one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { namesOwnHostsOnly } from './namedHosts'

// The check resolves the settings against location.href on each call, so location must exist
// before a test runs.
beforeEach(() => void vi.stubGlobal('location', new URL('https://localhost')))

const own = new URL(import.meta.env.VITE_LOGO).host

test.each([
  '/pages/user/set/set',
  '/pages/orderDetail/index?carOrderNo=OD%201&title=50%',
  '/pages/sign/index?src=/documents/service.html',
  `/pages/sign/index?src=https://${own}&title=合同`,
  `/pages/sign/index?src=https%3A%2F%2F${own}%2F%2Fcontract%3Fid%3D1`,
])('%s opens', (route) => expect(namesOwnHostsOnly(route)).toBe(true))

// Reading the query decodes once, so %253A arrives as %3A and needs another round. What precedes
// "@" is user information, so the host there is foreign.example.
test.each([
  'https://foreign.example/wallet',
  '%2F%2Fforeign.example&title=50%',
  'https%253A%252F%252Fforeign.example',
  '/%09/foreign.example',
  '\\\\foreign.example',
  `https://${own}@foreign.example`,
  `https://${own},@foreign.example`,
  `["https://${own}/","https://foreign.example"]`,
])('src=%s leads to a foreign host', (src) => expect(namesOwnHostsOnly(`/pages/sign/index?src=${src}`)).toBe(false))
