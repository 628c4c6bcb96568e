import { reactive, ref, shallowRef, watch } from 'vue'
import { usePageRecord } from '@/composables/usePageRecord'
import { groupOf, putFiles } from '@/utils/files/fileGroups'
import type { Edits, HolderKind } from './holderKinds'
import { type Holder, shownHolder } from './holderRecord'

/** What changes when the letter is signed, whatever is entered meanwhile. */
const letterOf = ({ contractSignStatus, contractSignUrl, authContractPath, autoSealContractPath }: Holder) => ({
  contractSignStatus,
  contractSignUrl,
  authContractPath,
  autoSealContractPath,
})

/** A company or person through whom the money flows: a new one, or the stored one of an id. */
export function useHolder(kind: HolderKind, id?: string) {
  const holder = shallowRef<Holder>(reactive(shownHolder(kind.start(), kind.fileTypes)))
  /** counts the records, each of which needs a form of its own */
  const round = ref(0)
  const edits = ref<Edits>(id ? 'nothing' : 'all')

  function take(stored: Holder) {
    holder.value = reactive(shownHolder(stored, kind.fileTypes))
    round.value++
    // An account that could not be opened is corrected at once.
    if (kind.accountOf(stored) === '03') edits.value = 'all'
  }

  function takeLetter(stored: Holder) {
    const letter = groupOf(stored.kvrsFileDtoList, kind.letterPhotos).filePathVoList
    const kvrsFileDtoList = putFiles(holder.value.kvrsFileDtoList, kind.letterPhotos, letter)
    Object.assign(holder.value, letterOf(stored), { kvrsFileDtoList })
  }

  const { loaded, failed, load, reload } = usePageRecord(
    async () => (id ? kind.read(id) : {}),
    () => !id,
  )
  watch(loaded, (stored) => id && (edits.value === 'nothing' ? take(stored!) : takeLetter(stored!)))

  return { holder, round, edits, loaded, failed, load, reload }
}
