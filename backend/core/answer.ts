import type { Endpoint } from '@/api/endpoint'
import { sessionOf, type Context } from './sessions'

interface AnswerOptions {
  /** a sign-in that isn't finished may call it too */
  unfinished?: boolean
}

type Handler = (input: never, context: Context) => unknown

const answers = new Map<string, { handler: Handler; endpoint: Endpoint<never, unknown>; options: AnswerOptions }>()

const keyOf = (isPC: boolean, method: string, path: string) => `${isPC ? 'management' : 'merchant'} ${method} ${path}`

/** Answers an endpoint of the app. What the handler returns becomes the reply's data. */
export function answer<In, Out>(
  endpoint: Endpoint<In, Out>,
  handler: (input: In, context: Context) => NoInfer<Out> | Promise<NoInfer<Out>>,
  options: AnswerOptions = {},
) {
  answers.set(keyOf(Boolean(endpoint.options.isPC), endpoint.method, endpoint.path), {
    handler: handler as Handler,
    endpoint: endpoint as Endpoint<never, unknown>,
    options,
  })
}

class Refusal extends Error {
  constructor(
    message: string,
    readonly code: string,
  ) {
    super(message)
  }
}

/** Ends the call with a message for the user. */
export function refuse(message: string, code = 'APP99999'): never {
  throw new Refusal(message, code)
}

/** Looks an endpoint up and answers with the envelope that all calls share. */
export async function reply(isPC: boolean, method: string, path: string, input: object, token: string) {
  const folder = path.slice(0, path.lastIndexOf('/') + 1)
  const exact = answers.get(keyOf(isPC, method, path))
  const found = exact ?? answers.get(keyOf(isPC, method, folder))
  if (!found) return { code: 'APP00404', msg: `后端未实现：${method} ${path}`, data: null }
  const { endpoint, handler, options } = found
  const session = sessionOf(token, isPC)
  if (!endpoint.options.notoken && (!session || (session.unfinished && !options.unfinished)))
    return { code: '401', msg: '登录已失效，请重新登录', data: null }
  try {
    const value = exact ? input : decodeURIComponent(path.slice(folder.length))
    const data = await handler(value as never, session as Context)
    const ok = isPC ? { code: 200, msg: '操作成功' } : { code: '000000', msg: '操作成功' }
    return endpoint.options.whole ? { ...ok, ...(data as object) } : { ...ok, data: data ?? null }
  } catch (error) {
    if (error instanceof Refusal) return { code: error.code, msg: error.message, data: null }
    console.error(error)
    return { code: 'APP99999', msg: '系统繁忙，请稍后再试', data: null }
  }
}
