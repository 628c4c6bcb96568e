import { reactive, ref, shallowRef, watch } from 'vue'
import { useLoaded } from '@/composables/useLoaded'
import { useSlotLists } from '@/composables/useSlotLists'
import { onShow } from '@/platform/pages'
import { withLoading } from '@/platform/toast'
import type { Edits, Holder, HolderKind } from './holderKinds'
import { shownHolder } from './holderRecord'

/** What changes when the letter is signed, whatever is entered meanwhile. */
const letterOf = ({ contractSignStatus, contractSignUrl, authContractPath, autoSealContractPath }: Holder) => ({
  contractSignStatus,
  contractSignUrl,
  authContractPath,
  autoSealContractPath,
})

/**
 * A company or person through whom the money flows: a new one, or the stored one of an id.
 * @param isShown a stored one is looked at first
 */
export function useHolder(kind: HolderKind, id: string | undefined, isShown: boolean) {
  const holder = shallowRef<Holder>(reactive(kind.start()))
  /** counts the records, each of which needs a form of its own */
  const round = ref(0)
  const edits = ref<Edits>(isShown ? 'nothing' : 'all')
  const files = useSlotLists(kind.fileTypes, { keepsOthers: true })

  const { loaded, failed, load } = useLoaded(async () => (id ? kind.read(id) : {}))

  function take(stored: Holder) {
    holder.value = reactive(shownHolder(stored))
    round.value++
    void files.load(stored.kvrsFileDtoList)
    // An account that could not be opened is corrected at once.
    if (kind.accountOf(stored) === '03') edits.value = 'all'
  }

  watch(loaded, (stored, before) => {
    if (before && edits.value !== 'nothing') Object.assign(holder.value, letterOf(stored!))
    else if (id) take(stored!)
  })

  /** What was signed or opened elsewhere shows when the user comes back. */
  const reload = () => withLoading('加载中', load())
  onShow(() => id && loaded.value && reload())

  return { holder, round, edits, files, loaded, failed, load, reload }
}
