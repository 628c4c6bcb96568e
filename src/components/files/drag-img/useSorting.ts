import SortableList from 'sortablejs'
import { onBeforeUnmount, onMounted, watchEffect, type Ref } from 'vue'

interface Sorting {
  /** which children can be moved; they come before all others */
  items: string
  /** what in an item never starts to move it */
  except: string
  locked: () => boolean
  onMoved: (from: number, to: number) => void
  /** an item was held and let go where it was */
  onHeld: (index: number) => void
}

/** Time after which a finger moves an item instead of the page. */
const holdTime = 350

/** Lets the user change the order of a list's children, by touch after a long press. */
export function useSorting(list: Ref<HTMLElement | null>, { items, except, locked, onMoved, onHeld }: Sorting) {
  let sortable: SortableList | undefined
  let isHeld = false

  onMounted(() => {
    sortable = SortableList.create(list.value!, {
      draggable: items,
      filter: except,
      preventOnFilter: false,
      delay: holdTime,
      delayOnTouchOnly: true,
      touchStartThreshold: 6,
      forceFallback: true,
      fallbackTolerance: 4,
      animation: 150,
      chosenClass: 'held',
      ghostClass: 'place',
      onMove: (_, event) => Boolean((event as Event & { target: Element }).target.closest(items)),
      onChoose: () => (isHeld = true),
      // It comes after a swipe as well, which has held nothing.
      onUnchoose({ oldDraggableIndex }) {
        if (isHeld && !SortableList.active) onHeld(oldDraggableIndex!)
        isHeld = false
      },
      onUpdate({ item, from, oldDraggableIndex: before, newDraggableIndex: after }) {
        // The list is drawn by Vue, which must find the item where it left it.
        item.remove()
        if (before) from.children[before - 1]!.after(item)
        else from.children[0]!.before(item)
        onMoved(before!, after!)
      },
    })
    watchEffect(() => sortable!.option('disabled', locked()))
  })
  onBeforeUnmount(() => sortable?.destroy())
}
