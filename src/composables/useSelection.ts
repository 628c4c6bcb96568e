import { computed, ref, type Ref, watch } from 'vue'
import { toast } from '@/platform/toast'

interface Options<T> {
  /** field that tells the rows apart */
  key: keyof T
  /** the most rows that may be chosen; with 1 another choice replaces the first */
  max?: number
  /** choosing all, or none, leaves alone what isn't listed */
  keepsOthers?: boolean
  /** what has left the list is chosen no more */
  onlyListed?: boolean
}

/**
 * The rows that the user has chosen from a list, in the order of choosing. They stay chosen when the list reloads, and
 * are then what it says of them now.
 */
export function useSelection<T extends object>(
  listed: () => T[],
  { key, max = Infinity, keepsOthers, onlyListed }: Options<T>,
) {
  const chosen = ref([]) as Ref<T[]>

  watch(listed, (rows) => {
    chosen.value = chosen.value.flatMap(
      (row) => rows.find((other) => other[key] === row[key]) ?? (onlyListed ? [] : row),
    )
  })

  const has = (row: T) => chosen.value.some((other) => other[key] === row[key])
  const choosable = () => listed().slice(0, max)
  const all = computed(() => choosable().length > 0 && choosable().every(has))

  function toggle(row: T) {
    if (has(row)) chosen.value = chosen.value.filter((other) => other[key] !== row[key])
    else if (max === 1) chosen.value = [row]
    else if (chosen.value.length < max) chosen.value = [...chosen.value, row]
    else toast(`最多选择${max}个`)
  }

  /** Chooses the listed rows and no others, or none when all of them are chosen. */
  function toggleAll() {
    const isListed = (row: T) => listed().some((other) => other[key] === row[key])
    if (!keepsOthers) chosen.value = all.value ? [] : choosable()
    else if (all.value) chosen.value = chosen.value.filter((row) => !isListed(row))
    else chosen.value = [...chosen.value, ...choosable().filter((row) => !has(row))]
  }

  const clear = () => (chosen.value = [])

  return { chosen, all, has, toggle, toggleAll, clear }
}
