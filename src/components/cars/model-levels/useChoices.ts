import { shallowReactive } from 'vue'
import { orNothing } from '@/api/refusal'
import type { Group } from '@/components/shapes/letter-index/groups'

/** The choices that belong to an entry: the series of a brand, the models of a series. */
export function useChoices<Entry extends { name: string }, T>(load: (entry: Entry) => Promise<Group<T>[]>) {
  const panel = shallowReactive({ open: false, title: '', groups: [] as Group<T>[], loading: false })
  let newest = 0

  /** Opens at once and fills when the choices have come. Answers none when the user has gone on meanwhile. */
  async function show(entry: Entry) {
    const turn = ++newest
    Object.assign(panel, { open: true, title: entry.name, groups: [], loading: true })
    const groups = (await orNothing(load(entry))) ?? []
    if (turn !== newest) return []
    Object.assign(panel, { groups, loading: false })
    return panel.open ? groups : []
  }

  return { panel, show }
}
