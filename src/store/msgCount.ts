/*
 * Holds three reactive badge counts, all zero at first; `setCounts` merges, so a count left out
 * keeps its value.
 */
import { defineStore } from 'pinia'
import { reactive } from 'vue'

/** Badge numbers of the tab bar. */
export const useMsgCountStore = defineStore('msgCount', () => {
  const counts = reactive({ home: 0, msg: 0, mine: 0 })
  const setCounts = (changed: Partial<typeof counts>) => Object.assign(counts, changed)
  return { counts, setCounts }
})
