import { reactive, ref, shallowRef, watch } from 'vue'
import { usePageRecord } from '@/composables/usePageRecord'
import { useSlotLists } from '@/composables/useSlotLists'
import { filesOf } from '@/api/files'
import { groupOf } from '@/utils/files/fileGroups'
import { putStored } from '@/utils/files/slotLists'
import type { Edits, Holder, HolderKind } from './holderKinds'
import { shownHolder } from './holderRecord'

/** What changes when the letter is signed, whatever is entered meanwhile. */
const letterOf = ({ contractSignStatus, contractSignUrl, authContractPath, autoSealContractPath }: Holder) => ({
  contractSignStatus,
  contractSignUrl,
  authContractPath,
  autoSealContractPath,
})

/** A company or person through whom the money flows: a new one, or the stored one of an id. */
export function useHolder(kind: HolderKind, id?: string) {
  const holder = shallowRef<Holder>(reactive(kind.start()))
  /** counts the records, each of which needs a form of its own */
  const round = ref(0)
  const edits = ref<Edits>(id ? 'nothing' : 'all')
  const files = useSlotLists(kind.fileTypes, { keepsOthers: true })

  function take(stored: Holder) {
    holder.value = reactive(shownHolder(stored))
    round.value++
    void files.load(stored.kvrsFileDtoList)
    // An account that could not be opened is corrected at once.
    if (kind.accountOf(stored) === '03') edits.value = 'all'
  }

  function takeLetter(stored: Holder) {
    Object.assign(holder.value, letterOf(stored))
    putStored(kind.letterPhotos, filesOf(groupOf(stored.kvrsFileDtoList, kind.letterPhotos)))
  }

  const { loaded, failed, load, reload } = usePageRecord(
    async () => (id ? kind.read(id) : {}),
    () => !id,
  )
  watch(loaded, (stored) => id && (edits.value === 'nothing' ? take(stored!) : takeLetter(stored!)))

  return { holder, round, edits, files, loaded, failed, load, reload }
}
