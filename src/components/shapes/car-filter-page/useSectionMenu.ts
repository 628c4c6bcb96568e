import { ref, watch, type Ref } from 'vue'
import { sectionInView } from './filterSections'

/** Keeps a menu and the scrolling sections beside it in step. Both are given by their elements. */
export function useSectionMenu(menu: Ref<HTMLElement | null>, pane: Ref<HTMLElement | null>) {
  /** index of the marked section */
  const active = ref(0)
  /** Where a tap on the menu leads; what passes by on the way there isn't marked. */
  let target: HTMLElement | undefined

  const sections = () => [...pane.value!.children] as HTMLElement[]

  function goTo(index: number) {
    if (index === active.value) return
    active.value = index
    target = sections()[index]!
    pane.value!.scrollTo({ top: target.offsetTop, behavior: 'smooth' })
  }

  function follow() {
    // The last of a long way may be told when the page has gone.
    if (!pane.value) return
    const { scrollTop } = pane.value
    if (target && Math.abs(target.offsetTop - scrollTop) > 1) return
    target = undefined
    const tops = sections().map((section) => section.offsetTop)
    active.value = sectionInView(tops, scrollTop)
  }

  /** The user takes hold of the sections, so that they no longer move on their own. */
  const release = () => (target = undefined)

  function centre() {
    const entry = menu.value?.querySelector<HTMLElement>('[aria-current=true]')
    if (!entry) return
    const top = entry.offsetTop + entry.offsetHeight / 2 - menu.value!.clientHeight / 2
    menu.value!.scrollTo({ top, behavior: 'smooth' })
  }
  watch(active, centre, { flush: 'post' })

  return { active, goTo, follow, release }
}
