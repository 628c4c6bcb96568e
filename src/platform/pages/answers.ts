import { getCurrentScope, onScopeDispose } from 'vue'

type Listener = (answer: never) => unknown

const listeners = new Map<string, Listener[]>()

/**
 * Waits for answers under a name. Only the newest listener of a name gets them; it goes with its component.
 * Outside of a component it stays until it is taken back by the returned function.
 */
export function onAnswer<T = unknown>(name: string, listener: (answer: T) => unknown) {
  listeners.set(name, [...(listeners.get(name) ?? []), listener])
  const stop = () => {
    const others = listeners.get(name)?.filter((known) => known !== listener)
    if (others?.length) listeners.set(name, others)
    else listeners.delete(name)
  }
  if (getCurrentScope()) onScopeDispose(stop)
  return stop
}

/** Sends a page's result to whoever waits for it. */
export function sendAnswer(name: string, answer?: unknown) {
  listeners.get(name)?.at(-1)?.(answer as never)
}
