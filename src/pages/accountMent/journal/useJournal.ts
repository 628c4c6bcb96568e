import { computed, reactive, shallowRef, watch } from 'vue'
import { bookJrnList, bookSumDetail, type JournalView, type LedgerSums } from '@/api/bookkeeping'
import { orNothing } from '@/api/refusal'
import { filterOn, useFilteredList } from '@/composables/useFilteredList'
import { isSame } from '@/utils/changes'
import { emptyView } from './filter'
import { type JournalGroup, groupsOf } from './groups'

const pageSize = 20

/** The entries of the books, page by page, in groups with their sums. */
export function useJournal(view: JournalView) {
  let asked = view
  /** what the listed entries were asked for with */
  const listed = shallowRef(view)
  /** of their groups, by label */
  const sums = reactive(new Map<string, Partial<LedgerSums>>())
  /** the groups whose sums have been asked for since the entries were read */
  let summed = new Set<string>()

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
  // A further page adds to the rows. Those of the same query that are read again keep their sums until new ones come.
  watch(
    () => journal.rows,
    () => {
      if (!isSame(listed.value, asked)) sums.clear()
      listed.value = asked
      summed = new Set()
    },
    { flush: 'sync' },
  )

  const groups = computed(() => groupsOf(journal.rows, listed.value))

  /** Failed sums are asked for again with the next page. */
  async function addSums({ label, filter }: JournalGroup) {
    const reading = summed
    if (reading.has(label)) return
    reading.add(label)
    const answer = await orNothing(bookSumDetail({ pageNum: 1, pageSize, ...filter }))
    // An entry may have been changed before it was read again.
    if (reading !== summed) return
    if (answer) sums.set(label, answer)
    else {
      sums.delete(label)
      reading.delete(label)
    }
  }
  watch(groups, (all) => all.forEach(addSums))

  return { journal, groups, sumsOf: ({ label }: JournalGroup) => sums.get(label) }
}
