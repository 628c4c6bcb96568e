import { computed, reactive, shallowRef, watch } from 'vue'
import { bookJrnList, bookSumDetail, type JournalView, type LedgerSums } from '@/api/bookkeeping'
import { orNothing } from '@/api/refusal'
import { filterOn, useFilteredList } from '@/composables/useFilteredList'
import { emptyView } from './filter'
import { type JournalGroup, groupsOf } from './groups'

const pageSize = 20

/** What the listed entries were asked for with, and the sums of their groups by label; nothing for those on their way. */
const start = (view: JournalView) => ({ view, sums: reactive(new Map<string, Partial<LedgerSums> | undefined>()) })

/** The entries of the books, page by page, in groups with their sums. */
export function useJournal(view: JournalView) {
  let asked = view
  const listed = shallowRef(start(view))

  const journal = useFilteredList({
    fetch({ filter, search, page }) {
      asked = { ...filter, carInfo: search }
      const { byMonth: _, ...conditions } = asked
      return bookJrnList({ ...page, ...conditions })
    },
    key: 'id',
    pageSize,
    filter: emptyView(),
    given: view,
    filterPage: filterOn('/pages/accountMent/queryPages'),
  })
  // A further page adds to the rows, a new query replaces them.
  watch(
    () => journal.rows,
    () => (listed.value = start(asked)),
    { flush: 'sync' },
  )

  const groups = computed(() => groupsOf(journal.rows, listed.value.view))

  /** Failed sums are asked for again with the next page. */
  async function addSums({ label, filter }: JournalGroup) {
    const { sums } = listed.value
    if (sums.has(label)) return
    sums.set(label, undefined)
    const answer = await orNothing(bookSumDetail({ pageNum: 1, pageSize, ...filter }))
    if (answer) sums.set(label, answer)
    else sums.delete(label)
  }
  watch(groups, (all) => all.forEach(addSums))

  return { journal, groups, sumsOf: ({ label }: JournalGroup) => listed.value.sums.get(label) }
}
