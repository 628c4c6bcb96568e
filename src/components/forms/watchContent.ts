import { watch } from 'vue'

/**
 * Takes a record now, and again when its content differs from the last one: a record that is written in a page's markup
 * is a new one each time the page is drawn.
 */
export function watchContent<T extends object>(record: () => T | null | undefined, take: (record: T) => unknown) {
  let last = ''
  return watch(
    record,
    (given) => {
      const content = given ? JSON.stringify(given) : last
      if (content === last) return
      last = content
      take(given!)
    },
    { immediate: true },
  )
}
