import type { Endpoint, Method } from '@/api/endpoint'
import type { PageOf } from '@/api/paging'
import type { User } from '../sample/people'
import { sessionOf, type Session } from './sessions'

interface AnswerOptions {
  /** a sign-in that isn't finished may call it too */
  unfinished?: boolean
}

type Handler = (input: never, caller: Session) => unknown
type AnyEndpoint = Pick<Endpoint<never, unknown>, 'method' | 'path' | 'options'>

const answers = new Map<string, { handler: Handler; endpoint: AnyEndpoint; options: AnswerOptions }>()

const keyOf = (isPC: boolean, method: string, path: string) => `${isPC ? 'management' : 'merchant'} ${method} ${path}`
const keyOfEndpoint = ({ method, path, options }: AnyEndpoint) => keyOf(Boolean(options.isPC), method, path)

/** An endpoint with the function that answers it. */
export type Answering<In, Out> = [
  endpoint: AnyEndpoint & Pick<Endpoint<never, unknown, In, Out>, 'wire'>,
  handler: (input: In, caller: Session) => NoInfer<Out> | Promise<NoInfer<Out>>,
  options?: AnswerOptions,
]

/** Answers an endpoint of the app. What the handler returns becomes the reply's data. */
export function answer<In, Out>(...[endpoint, handler, options = {}]: Answering<In, Out>) {
  const key = keyOfEndpoint(endpoint)
  if (answers.has(key)) throw new Error(`${key} is answered twice`)
  answers.set(key, { handler: handler as Handler, endpoint, options })
}

/** An `answer` for endpoints that not everybody may call. */
export const answerFor =
  (mayCall: (user: User) => boolean) =>
  <In, Out>(...[endpoint, handler]: Answering<In, Out>) =>
    answer(endpoint, (input, caller) => (mayCall(caller.user) ? handler(input, caller) : refuse('您没有该操作权限')))

/** Answers an endpoint in another way, until the function that it gives is called. Tests say `answerInstead`. */
export function replaceAnswer<In, Out>(...answering: Answering<In, Out>) {
  const key = keyOfEndpoint(answering[0])
  const usual = answers.get(key)
  answers.delete(key)
  answer(...answering)
  return () => void (usual ? answers.set(key, usual) : answers.delete(key))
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

const tables = import.meta.glob<Record<string, Partial<AnyEndpoint>>>(['/src/api/*.ts', '!/src/api/*.test.ts'])

/** Whether the app knows an endpoint, so that one without an answer isn't taken for the id behind another. */
async function isKnown(key: string) {
  const loaded = await Promise.all(Object.values(tables).map((load) => load()))
  const isIt = (entry?: Partial<AnyEndpoint>) => entry?.method && keyOfEndpoint(entry as AnyEndpoint) === key
  return loaded.some((table) => Object.values(table).some(isIt))
}

/** The answer to an address, with the id that may end it. */
async function find(isPC: boolean, method: Method, path: string) {
  const key = keyOf(isPC, method, path)
  const folder = path.slice(0, path.lastIndexOf('/') + 1)
  const byId = answers.get(keyOf(isPC, method, folder))
  if (answers.has(key) || !byId || (await isKnown(key))) return { found: answers.get(key) }
  return { found: byId, id: decodeURIComponent(path.slice(folder.length)) }
}

/** Rows as real back ends send them, which leave an empty list out. */
function sentRows(rows: unknown[] | PageOf<unknown>) {
  if (Array.isArray(rows)) return rows.length ? rows : null
  return rows.content.length ? rows : { ...rows, content: undefined }
}

/** Looks an endpoint up and answers with the envelope that all calls share. */
export async function reply(isPC: boolean, method: Method, path: string, input: object, token: string) {
  const { found, id } = await find(isPC, method, path)
  if (!found) return { code: 'APP00404', msg: `后端未实现：${method} ${path}`, data: null }
  const { endpoint, handler, options } = found
  const session = sessionOf(token, isPC)
  if (!endpoint.options.notoken && (!session || (session.unfinished && !options.unfinished)))
    return { code: '401', msg: '登录已失效，请重新登录', data: null }
  try {
    const answered = await handler((id ?? input) as never, session as Session)
    const data = endpoint.options.rows ? sentRows(answered as never) : answered
    const ok = isPC ? { code: 200, msg: '操作成功' } : { code: '000000', msg: '操作成功', isSuccess: true }
    return endpoint.options.whole ? { ...ok, ...(data as object) } : { ...ok, data: data ?? null }
  } catch (error) {
    if (error instanceof Refusal) return { code: error.code, msg: error.message, data: null }
    console.error(error)
    return { code: 'APP99999', msg: '系统繁忙，请稍后再试', data: null }
  }
}
