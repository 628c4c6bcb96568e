import { JSEncrypt } from 'jsencrypt'
import { developmentKey } from './developmentKey'

/** Decrypts what the app encrypted in blocks. */
export function decrypt(text: string) {
  const rsa = new JSEncrypt()
  rsa.setPrivateKey(developmentKey)
  const blocks = atob(text).match(/[^]{128}/g) ?? []
  return blocks.map((block) => rsa.decrypt(btoa(block))).join('')
}

const encoder = new TextEncoder()
const hex = (bytes: ArrayBuffer) =>
  [...new Uint8Array(bytes)].map((byte) => byte.toString(16).padStart(2, '0')).join('')

/** Hash under which a password is kept. */
export async function hashPassword(password: string, salt: string) {
  const key = await crypto.subtle.importKey('raw', encoder.encode(password), 'PBKDF2', false, ['deriveBits'])
  const settings = { name: 'PBKDF2', hash: 'SHA-256', salt: encoder.encode(salt), iterations: 10_000 }
  return hex(await crypto.subtle.deriveBits(settings, key, 256))
}
