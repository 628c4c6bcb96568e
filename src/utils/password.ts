import type { Signature } from '@/api/account'
import { Refusal } from '@/api/refusal'
import { toast } from '@/platform/toast'

const blockSize = 117

/** Only signing in and changing passwords need these libraries, which load on their first use. */
const load = <Library>(library: Promise<Library>) =>
  library.catch(() => {
    void toast('请检查您的手机网络连接是否正常')
    throw new Refusal()
  })

/** Encrypts a text with the build's public key. A text longer than one block is cut into blocks. */
export async function resPassWd(text: string) {
  const { JSEncrypt } = await load(import('jsencrypt'))
  const rsa = new JSEncrypt()
  rsa.setPublicKey(import.meta.env.VITE_RSA_KEY)
  const blocks = text.match(new RegExp(`.{1,${blockSize}}`, 'gs')) ?? ['']
  const bytes = blocks.map((block) => atob(rsa.encrypt(block) as string)).join('')
  return btoa(bytes)
}

/** A password as account requests send it: salted, hashed and encrypted. */
export async function preparePassword(password: string) {
  const { md5 } = await load(import('js-md5'))
  return resPassWd(md5(password + import.meta.env.VITE_PASSWORD_SALT))
}

/** Signs an account request: its fields in the order given, then the moment. */
export async function sign(...fields: (string | number)[]): Promise<Signature> {
  const { md5 } = await load(import('js-md5'))
  const timestamp = Date.now()
  return { timestamp, sign: md5([...fields, timestamp].join('') + import.meta.env.VITE_SIGN_SUFFIX) }
}
