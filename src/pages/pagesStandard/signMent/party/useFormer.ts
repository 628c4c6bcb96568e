import type { FileRecord } from '@/api/files'
import { isAnother, type Party, type Side } from '@/components/forms/parties/side'
import { isSame } from '@/utils/changes'

/**
 * Keeps whom a form was filled with, until a photo puts somebody else in his place: what the form still holds of him goes
 * then. Typing alone takes nothing away.
 * @param stored gives the party as it is stored
 */
export function useFormer(side: Side, party: Party, stored: () => Party) {
  let former: () => Party | undefined = stored
  /** the photos that the form held when one of them told who the party is */
  let known: FileRecord[] = []
  const isKnown = (photos: FileRecord) =>
    [...(former()?.kvrsFileDtoList ?? []), ...known].some((one) => isSame(one, photos))

  function makeWayFor(next: Party) {
    const before = former()
    if (!before || !isAnother(side, next, before)) return
    const isLeft = (name: string) => isSame(party[name as keyof Party], before[name as keyof Party])
    // Whoever has named another owner still says that there is one.
    const isOver = (name: string) => isLeft(name) && (name !== 'ownerFlg' || isLeft('ownerNm'))
    const left = Object.entries(side.own).filter(([name]) => name !== side.type && isOver(name))
    const kvrsFileDtoList = party.kvrsFileDtoList?.map((photos) =>
      isKnown(photos) ? { ...photos, filePathVoList: [] } : photos,
    )
    Object.assign(party, Object.fromEntries(left), { kvrsFileDtoList })
    former = () => undefined
  }

  return {
    /** The form has been filled with a frequent client. */
    filledWith: (client: Party) => void (former = () => client),

    /** The form is about to take what a photo has told. The papers of other people don't say who the party is. */
    read(told: Party) {
      const next = { [side.type]: party[side.type], ...told }
      if (!side.identity(next).some(Boolean)) return
      makeWayFor(next)
      known = party.kvrsFileDtoList ?? []
    },

    /** All has been typed: also who is on a photo that couldn't be read. */
    typed() {
      const { idCardPos, businessLicense } = side.papers
      const isTelling = ({ fileType }: FileRecord) => [idCardPos, businessLicense].includes(fileType)
      if (party.kvrsFileDtoList?.some((photos) => isTelling(photos) && !isKnown(photos))) makeWayFor(party)
    },
  }
}
