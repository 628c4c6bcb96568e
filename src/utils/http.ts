import type { EndpointOptions, Method, ResponseEnvelope } from '@/api/endpoint'
import { apiBaseUrl, appVersion } from '@/config'
import { sys } from '@/platform/device'
import { reLaunch } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { encodeQuery } from './query'
import { remove } from './store/cookie'

export interface RequestOptions extends EndpointOptions {
  /** false leaves out the headers of a session */
  login?: boolean
  headers?: Record<string, string>
  /** milliseconds until the request is given up */
  timeout?: number
}

/** What a refused call is rejected with; its message has been shown already. */
export interface RequestFailure {
  msg: string
  res?: Response
  data?: ResponseEnvelope
  /** the session has ended and the sign-in page is open */
  toLogin?: boolean
}

/** Where the two request clients differ. */
export interface ClientProfile {
  /** headers of a call with a session; nothing when the call can't be made */
  headers: (options: RequestOptions) => Record<string, string> | undefined
  succeeds: (code: unknown) => boolean
  /** milliseconds that the message of a refusal stays */
  toastTime: number
  networkMessage: string
  /** reacts to the code of a refusal; false keeps its message from being shown */
  onRefusal?: (code: unknown) => boolean
  readsXml?: boolean
}

interface Reply {
  res: Response
  text: string
}

const requestTimeout = 30_000
const toastDelay = 200

function commonParameters(inBody: boolean) {
  const { platform, brand } = sys()
  const plat = { android: '1', ios: '2' }[platform]
  if (!plat && inBody) console.debug(`platform ${platform} is not known, iOS is assumed`)
  return {
    pm: (plat && brand.toLowerCase()) || 'other',
    plat: plat ?? (inBody ? '2' : ''),
    ver: appVersion,
    timestamp: Date.now(),
  }
}

const toastLater = (message: string, duration: number) => setTimeout(() => toast(message, { duration }), toastDelay)

/** Headers and common parameters are for the configured back ends alone. */
const isForeign = (address: string) => ![apiBaseUrl(), apiBaseUrl(true)].some((base) => address.startsWith(`${base}/`))

/** Some back ends send their envelope as XML with a character set, so there the text itself decides. */
const isXml = (type: string, text: string) =>
  type === 'text/xml' || (/^(text|application)\/xml\b/.test(type) && text.trimStart().startsWith('<'))

function endSession() {
  remove('login_status')
  remove('userInfo')
  void reLaunch('/pages/login/index')
}

export function createClient(profile: ClientProfile) {
  return async function send<T = ResponseEnvelope>(
    method: Method,
    path: string,
    parameters: object = {},
    options: RequestOptions = {},
  ): Promise<T> {
    const hasBody = ['POST', 'PUT', 'PATCH'].includes(method)
    const address = /^https?:/.test(path) ? path : apiBaseUrl(options.isPC) + path
    const foreign = isForeign(address)
    const session = foreign ? {} : profile.headers(options)
    if (!session) return Promise.reject()

    const sent = foreign ? parameters : { ...commonParameters(hasBody), ...parameters }
    const query = hasBody ? '' : encodeQuery(sent)
    const init = {
      method,
      headers: {
        ...options.headers,
        ...(options.login !== false && session),
        ...(hasBody && { 'Content-Type': 'application/json' }),
      },
      body: hasBody ? JSON.stringify(sent) : undefined,
      signal: AbortSignal.timeout(options.timeout ?? requestTimeout),
    }
    const reply = await transfer(address + (query && (address.includes('?') ? '&' : '?') + query), init)
    return read(reply, options, session) as T
  }

  async function transfer(address: string, init: RequestInit & { signal: AbortSignal }) {
    const { signal } = init
    // A phone sends the request itself and knows no signal.
    const late = new Promise<never>((_, reject) => signal.addEventListener('abort', () => reject(signal.reason)))
    const answered = fetch(address, init).then(async (res) => ({ res, text: await res.text() }))
    const reply = await Promise.race([answered, late]).catch((error: Error) => {
      if (error.name !== 'TimeoutError') throw { msg: '未登录', toLogin: true } satisfies RequestFailure
      toastLater(profile.networkMessage, 2000)
      throw error
    })
    const { res } = reply
    if (res.status === 401) throw { msg: '未登录', toLogin: true } satisfies RequestFailure
    if (!res.ok) {
      toastLater(profile.networkMessage, 2000)
      throw new Error(`HTTP ${res.status}`)
    }
    return reply
  }

  function read({ res, text }: Reply, options: RequestOptions, session: Record<string, string>) {
    if (profile.readsXml && isXml(res.headers.get('Content-Type') ?? '', text)) return text
    const data: ResponseEnvelope = text ? JSON.parse(text) : {}
    const { code, msg } = data
    if (code == 401) {
      // A late reply to the token of an earlier session doesn't end the present one.
      if (profile.headers(options)?.Authorization === session.Authorization) endSession()
      throw { msg, res, data, toLogin: true } satisfies RequestFailure
    }
    if (profile.succeeds(code)) return data
    if (code === 0) {
      if (!options.isNoShowToast) toastLater(msg, 2000)
      throw data
    }
    if (profile.onRefusal?.(code) ?? true) toastLater(msg, profile.toastTime)
    throw { msg, res, data } satisfies RequestFailure
  }
}
