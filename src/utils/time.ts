/** Rejects when a promise takes longer. Older web views can't end a request by themselves. */
export function inTime<T>(promise: Promise<T>, milliseconds: number) {
  let timer: ReturnType<typeof setTimeout>
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('timeout')), milliseconds)
  })
  return Promise.race([promise, late]).finally(() => clearTimeout(timer))
}
