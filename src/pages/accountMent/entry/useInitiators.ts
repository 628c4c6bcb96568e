import { ref } from 'vue'
import { applyList } from '@/api/bookkeeping'
import { orNothing } from '@/api/refusal'
import type { OptionItem } from '@/dict/types'
import { onShow } from '@/platform/pages'

/** The company's people, any of whom can have caused an entry. */
export function useInitiators() {
  const people = ref<OptionItem[]>([])
  async function read() {
    return (people.value = (await applyList()).map(({ id: value, name: label }) => ({ value, label })))
  }
  onShow(() => orNothing(read()))

  return { people, read }
}

/** Title of the page on which one of them is chosen. */
export const choosesInitiator = { title: '选择费用发起人' }
