/** The nearest element that scrolls what it holds; nothing when that is the window. */
export function scrollerOf(element: Element): Element | null {
  const { parentElement: parent } = element
  if (!parent || /auto|scroll/.test(getComputedStyle(parent).overflowY)) return parent
  return scrollerOf(parent)
}
