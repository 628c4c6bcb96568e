import { defineStore } from 'pinia'

type Kind = 'bar' | 'menu' | 'title' | 'button' | 'remove' | 'call'

/** When a tap last counted. All widgets of a kind share one window, wherever they stand. */
export const useLastTaps = defineStore('lastTaps', {
  state: (): Record<Kind, number> => ({
    bar: -Infinity,
    menu: -Infinity,
    title: -Infinity,
    button: -Infinity,
    remove: -Infinity,
    call: -Infinity,
  }),
})

/** Tells whether a tap counts: one that comes less than `delay` ms after the last that did is to be dropped. */
export function useTapWindow(kind: Kind, delay = 1000) {
  const last = useLastTaps()
  return function counts() {
    const now = performance.now()
    if (now - last[kind] < delay) return false
    last[kind] = now
    return true
  }
}
