/** Length of the browser's history when the shown page came; pages of other hosts inside it add steps of their own. */
let lengthAtPage = 0

export const pageShown = () => void (lengthAtPage = history.length)

/** Goes down so many pages, past whatever steps lie between them. */
export function goDown(count: number) {
  // Not every phone's web view has the newer interface, which knows the steps of this app alone.
  if (!('navigation' in window)) return history.go(-count - Math.max(0, history.length - lengthAtPage))
  const below = navigation.entries()[navigation.currentEntry!.index - count]!
  navigation.traverseTo(below.key).committed?.catch(() => undefined)
}

export const historyMoved = () =>
  new Promise<unknown>((resolve) => addEventListener('popstate', resolve, { once: true }))
