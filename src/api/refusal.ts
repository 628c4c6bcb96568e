import type { ResponseEnvelope } from './endpoint'

interface Reason {
  /** the back end's reply, where there was one */
  data?: ResponseEnvelope
  /** the session has ended */
  toLogin?: boolean
  /** no reply came, though the back end may have done what it was asked for */
  lost?: boolean
}

/** Why a call gave nothing. The user has been told, unless the code is one that the calling page answers itself. */
export class Refusal extends Error {
  // Merely declared, the fields load no helper for older phones before the first screen.
  declare readonly reason: Reason
  /** milliseconds that its message stays */
  declare duration?: number

  constructor(message?: string | null, reason: Reason = {}) {
    super(message ?? '')
    this.reason = reason
  }

  get code() {
    return String(this.reason.data?.code ?? '')
  }
}

/** A refusal needs no further word. Faults of the app itself would go unseen. */
export function reportFault(error: unknown) {
  if (!(error instanceof Refusal)) console.error(error)
}

/** Why something can't be shown, in the words of the back end; true where it gave none, as after a lost connection. */
export function whyFailed(error: unknown) {
  reportFault(error)
  return (error instanceof Refusal && error.reason.data?.msg) || true
}

/** Whether a call was taken, for callers that need nothing of its answer. */
export const succeeds = (call: Promise<unknown>) =>
  call.then(
    () => true,
    (error: unknown) => {
      reportFault(error)
      return false
    },
  )

/** For callers that go on without an answer: undefined when the call was refused. */
export const orNothing = <T>(call: Promise<T>): Promise<T | undefined> =>
  call.catch((error: unknown) => void reportFault(error))

/** A record on which something depends: null where there is none, undefined as long as that isn't known. */
export type Known<T> = T | null | undefined

/** For callers that must not take a refusal for "there is none". */
export const orUnknown = <T>(call: Promise<T>): Promise<Known<NonNullable<T>>> =>
  orNothing(call.then((record) => record ?? null))
