import { reactive, ref, watch } from 'vue'
import { valuesIn } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { useNewest } from '@/composables/useNewest'
import { usePageRecord, wanted } from '@/composables/usePageRecord'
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
  const holder: Holder = reactive(shownHolder(kind.start(), kind.fileTypes))
  /** counts the records, each of which needs a form of its own */
  const round = ref(0)
  const edits = ref<Edits>(id ? 'nothing' : 'all')

  /** What the user can enter: the letter changes by itself. */
  const entered = (holder: Holder) => ({
    ...valuesIn(kind.rows, holder),
    kvrsFileDtoList: holder.kvrsFileDtoList?.filter(({ fileType }) => fileType !== kind.letterPhotos),
  })

  const { begin, renew } = useNewest<Holder>({
    name: kind.name,
    record: holder,
    read: async () => shownHolder(await wanted(kind.read(id!)), kind.fileTypes),
    rows: kind.rows,
    edited: entered,
  })

  function take(stored: Holder) {
    void begin(shownHolder(stored, kind.fileTypes))
    round.value++
    // An account that could not be opened is corrected at once.
    if (kind.accountOf(stored) === '03') edits.value = 'all'
  }

  function takeLetter(stored: Holder) {
    const letter = groupOf(stored.kvrsFileDtoList, kind.letterPhotos).filePathVoList
    const kvrsFileDtoList = putFiles(holder.kvrsFileDtoList, kind.letterPhotos, letter)
    Object.assign(holder, letterOf(stored), { kvrsFileDtoList })
  }

  const { loaded, failed, load, reload } = usePageRecord(
    async () => (id ? kind.read(id) : {}),
    () => !id,
  )
  watch(loaded, (stored) => id && (edits.value === 'nothing' ? take(stored!) : takeLetter(stored!)))

  const unsent = () => edits.value !== 'nothing' && entered(holder)

  return { holder, round, edits, loaded, failed, load, reload, begin, renew, unsent }
}
