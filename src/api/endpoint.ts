import { asSent } from './files'
import type { PageOf } from './paging'
import { asRead } from './asRead'

/** The reply of every back-end call. */
export interface ResponseEnvelope<T = unknown> {
  code: string | number
  msg?: string | null
  data: T
}

export type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE' | 'HEAD'

export interface EndpointOptions {
  /** the management back end answers */
  isPC?: boolean
  /** called without a session, through the token-free client */
  notoken?: boolean
  /** no toast for a reply whose code is the number 0 */
  isNoShowToast?: boolean
  /** a failure is told to nobody, since nothing depends on the call */
  quiet?: boolean
  /** codes of refusals that the calling page answers with a dialog of its own */
  answered?: string[]
  /** gives the whole reply in place of its `data`, for the few whose fields stand beside the code */
  whole?: boolean
  /** under this name the value that ends the path travels in the query, too */
  named?: string
  /** it gives rows, as `listEndpoint` and `pageEndpoint` say by themselves */
  rows?: boolean
}

/**
 * Called with its parameters it gives what the back end answers; the stand-in back end answers the same object. `Sent`
 * and `Answered` are what travels, where the app has words of its own for it.
 */
export interface Endpoint<In, Out, Sent = In, Answered = Out> {
  (input: In): Promise<Out>
  method: Method
  path: string
  options: EndpointOptions
  /** how the app's record becomes that of the back end */
  sends<Own>(written: (own: Own) => In): Endpoint<Own, Out, Sent, Answered>
  /** how the back end's answer becomes a record of the app; an empty one stays empty */
  reads<Own>(read: (answered: NonNullable<Out>) => Own): Endpoint<In, Own | Exclude<Out, {}>, Sent, Answered>
  /** tells the compiler what travels; never there */
  wire?: (sent: Sent) => Answered
}

export type Sender = (method: Method, path: string, parameters: object, options: EndpointOptions) => Promise<unknown>

let send: Sender = () => Promise.reject(new Error('no request client yet'))

/** Start-up hands over the request clients, so that this folder loads without them. */
export function sendWith(sender: Sender) {
  send = sender
}

/**
 * One operation of a back end, for example `endpoint<{ carOrderNo: string }, CarOrder>('POST /kvrs/pur/ord/detail')`.
 * The input travels as the body or the query; for a path that ends with "/" or "=" it is a single value that ends it.
 * A call fails with a `Refusal` when there is no answer.
 */
export function endpoint<In = void, Out = unknown>(
  route: `${Method} ${string}`,
  options: EndpointOptions = {},
): Endpoint<In, Out> {
  const [method, path] = route.split(' ') as [Method, string]
  async function call(input: In) {
    const { named, whole } = options
    const reply = /[/=]$/.test(path)
      ? await send(method, path + encodeURIComponent(String(input)), named ? { [named]: input } : {}, options)
      : await send(method, path, asSent((input ?? {}) as object), options)
    return asRead(whole ? reply : (reply as ResponseEnvelope).data) as Out
  }
  return defined(call, { method, path, options })
}

/** Gives rows. Back ends may leave an empty list out, or send null for it. */
export function listEndpoint<In = void, Row = unknown>(route: `${Method} ${string}`, options?: EndpointOptions) {
  const asked = endpoint<In, Row[] | undefined>(route, { ...options, rows: true })
  return defined<In, Row[], In, Row[]>(async (input) => (await asked(input)) ?? [], asked)
}

/** Gives a page of rows, where the same holds. */
export function pageEndpoint<In = void, Row = unknown>(route: `${Method} ${string}`, options?: EndpointOptions) {
  const asked = endpoint<In, PageOf<Row> | undefined>(route, { ...options, rows: true })
  return defined<In, PageOf<Row>, In, PageOf<Row>>(async (input) => ({ content: [], ...(await asked(input)) }), asked)
}

/** Gives a record that the back end may not have, as settings that nobody has saved yet: an empty one then. */
export function optionalEndpoint<In = void, Out extends object = {}>(
  route: `${Method} ${string}`,
  options?: EndpointOptions,
) {
  const asked = endpoint<In, Out | undefined>(route, options)
  return defined<In, Partial<Out>, In, Partial<Out> | undefined>(async (input) => (await asked(input)) ?? {}, asked)
}

type Operation = Pick<Endpoint<never, unknown>, 'method' | 'path' | 'options'>

const defined = <In, Out, Sent, Answered>(
  call: (input: In) => Promise<Out>,
  operation: Operation,
): Endpoint<In, Out, Sent, Answered> =>
  Object.assign(call, operation, {
    sends: <Own>(written: (own: Own) => In) =>
      defined<Own, Out, Sent, Answered>(async (own) => call(written(own)), operation),
    reads: <Own>(read: (answered: NonNullable<Out>) => Own) =>
      defined<In, Own | Exclude<Out, {}>, Sent, Answered>(async (input) => {
        const answered = await call(input)
        return answered == null ? (answered as Exclude<Out, {}>) : read(answered)
      }, operation),
  })
