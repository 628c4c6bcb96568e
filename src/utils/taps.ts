/** Passes a call on only when `delay` ms have passed since the last one, counted from the moment it is made. */
export function throttle<A extends unknown[]>(handler: (...args: A) => unknown, delay = 1000) {
  let last = Date.now()
  return (...args: A) => {
    if (Date.now() - last < (delay || 1000)) return console.debug('重复点击，阻断')
    handler(...args)
    last = Date.now()
  }
}

/** Runs the handler once, `wait` ms after the last of a burst of calls; `cancel` drops the one that waits. */
export function debounce<A extends unknown[]>(handler: (...args: A) => unknown, wait: number) {
  let timer: ReturnType<typeof setTimeout>
  const cancel = () => clearTimeout(timer)
  const call = (...args: A) => {
    cancel()
    timer = setTimeout(() => handler(...args), wait)
  }
  return Object.assign(call, { cancel })
}

/** A gate for the taps of one page or component: it runs a handler at most once in two seconds. */
export function useNotMoreTap() {
  let noClick = true
  return function notMoreTap<T>(handler: (argument?: T) => unknown, argument?: T | null) {
    if (!noClick) return
    noClick = false
    setTimeout(() => (noClick = true), 2000)
    if (argument === undefined || argument === null) handler()
    else handler(argument)
  }
}
