import { ref } from 'vue'
import { applyList } from '@/api/bookkeeping'
import { orNothing } from '@/api/refusal'
import type { OptionItem } from '@/dict/types'
import { onShow } from '@/platform/pages'

/** The company's people, any of whom can have caused an entry. */
export function useInitiators() {
  const people = ref<OptionItem[]>([])
  async function read() {
    people.value = (await applyList()).map(({ id: value, name: label }) => ({ value, label }))
    return people.value.map(({ value, label: text }) => ({ value, text }))
  }
  onShow(() => orNothing(read()))

  /** What the page is handed that has one of them chosen. */
  const picker = { list: read, title: '选择费用发起人', name: 'applyId', isVal: true }
  return { people, picker }
}

export type Initiators = ReturnType<typeof useInitiators>
