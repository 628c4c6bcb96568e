import type { EndpointOptions, Method, ResponseEnvelope } from '@/api/endpoint'
import { Refusal } from '@/api/refusal'
import { apiBaseUrl, appVersion } from '@/config'
import { sys } from '@/platform/device'
import { reLaunch, topPage } from '@/platform/pages'
import { removeStorage } from '@/platform/storage'
import { toast } from '@/platform/toast'
import { readJson } from './json'
import { encodeQuery } from './query'
import { inTime } from './time'

export interface RequestOptions extends EndpointOptions {
  /** false leaves out the headers of a session */
  login?: boolean
  headers?: Record<string, string>
  /** milliseconds until the request is given up */
  timeout?: number
}

/** Where the two request clients differ. */
export interface ClientProfile {
  /** headers of a call with a session; nothing when the call can't be made */
  headers: (options: RequestOptions) => Record<string, string> | undefined
  succeeds: (code: unknown) => boolean
  /** milliseconds that the message of a refusal stays */
  toastTime: number
  networkMessage: string
  /** reacts to the code of a refusal */
  onRefusal?: (code: unknown) => void
  readsXml?: boolean
}

interface Reply {
  res: Response
  text: string
}

const requestTimeout = 30_000
const toastDelay = 200
const loginPage = '/pages/login/index'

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

/** A caller who knows more may complete the message until it is shown. */
function tell(refusal: Refusal, duration: number, { quiet }: RequestOptions) {
  refusal.duration = duration
  if (!quiet)
    setTimeout(() => toast(refusal.message || '系统繁忙，请稍后再试', { duration: refusal.duration }), toastDelay)
  return refusal
}

/** Headers and common parameters are for the configured back ends alone. */
const isForeign = (address: string) => ![apiBaseUrl(), apiBaseUrl(true)].some((base) => address.startsWith(`${base}/`))

/** Some back ends send their envelope as XML with a character set, so there the text itself decides. */
const isXml = (type: string, text: string) =>
  type === 'text/xml' || (/^(text|application)\/xml\b/.test(type) && text.trimStart().startsWith('<'))

/** Many calls may learn of it, some late: what is typed into the sign-in page stays. */
function endSession() {
  removeStorage('login_status')
  removeStorage('login_token')
  if (`/${topPage.value?.route.route}` !== loginPage) void reLaunch(loginPage)
}

export function createClient(profile: ClientProfile) {
  const lost = (options: RequestOptions, isSent = true) =>
    tell(new Refusal(profile.networkMessage, { lost: isSent }), 2000, options)

  return async function send<T = ResponseEnvelope>(
    method: Method,
    path: string,
    parameters: object = {},
    options: RequestOptions = {},
  ): Promise<T> {
    const hasBody = ['POST', 'PUT', 'PATCH'].includes(method)
    const address = /^https?:/.test(path) ? path : apiBaseUrl(options.isPC) + path
    const foreign = isForeign(address)
    const session = foreign || options.login === false ? {} : profile.headers(options)
    if (!session) throw new Refusal()

    const sent = foreign ? parameters : { ...commonParameters(hasBody), ...parameters }
    const query = hasBody ? '' : encodeQuery(sent)
    const init = {
      method,
      headers: {
        ...options.headers,
        ...session,
        ...(hasBody && { 'Content-Type': 'application/json' }),
      },
      body: hasBody ? JSON.stringify(sent) : undefined,
    }
    const reply = await transfer(address + (query && (address.includes('?') ? '&' : '?') + query), init, options)
    return read(reply, options, session) as T
  }

  async function transfer(address: string, init: RequestInit, options: RequestOptions): Promise<Reply> {
    const isSent = globalThis.navigator?.onLine !== false
    const answered = fetch(address, init).then(async (res) => ({ res, text: await res.text() }))
    const reply = await inTime(answered, options.timeout ?? requestTimeout).catch(() =>
      Promise.reject(lost(options, isSent)),
    )
    const { status, ok } = reply.res
    if (status === 401) throw new Refusal('未登录', { toLogin: true })
    if (!ok) throw lost(options)
    return reply
  }

  function read({ res, text }: Reply, options: RequestOptions, session: Record<string, string>) {
    const isOfSession = profile.headers(options)?.Authorization === session.Authorization
    // It answers whoever was signed in before.
    if (session.Authorization && !isOfSession) throw new Refusal()
    if (profile.readsXml && isXml(res.headers.get('Content-Type') ?? '', text)) return text
    const data = text ? readJson<ResponseEnvelope>(text) : ({} as ResponseEnvelope)
    // Somebody on the way has answered, the sign-in page of a hotel's network for example.
    if (!data) throw lost(options)
    const { code, msg } = data
    if (code == 401) {
      if (isOfSession) endSession()
      const refusal = new Refusal(msg, { data, toLogin: true })
      // Nobody was signed in whose session could have ended.
      throw session.Authorization ? refusal : tell(refusal, profile.toastTime, options)
    }
    if (profile.succeeds(code)) return data
    const refusal = new Refusal(msg, { data })
    if (code === 0) throw options.isNoShowToast ? refusal : tell(refusal, 2000, options)
    profile.onRefusal?.(code)
    throw options.answered?.includes(String(code)) ? refusal : tell(refusal, profile.toastTime, options)
  }
}
