import { type Ref, watch } from 'vue'
import { isAnother, type Party, type Side } from '@/components/forms/parties/side'
import { isSame } from '@/utils/changes'

interface Replaced {
  party: Party
  /** gives the party as it is stored */
  base: () => Party
  /** changes with each one that is picked, who brings all that is his */
  round: Ref<number>
}

/**
 * A picture puts somebody else in the place of the stored party: what the form still has of that one goes with him. It
 * tells name and number at once, unlike who corrects them by typing.
 */
export function useReplacement(side: Side, { party, base, round }: Replaced) {
  function forget(former: Party) {
    const isKept = (name: string) => isSame(party[name as keyof Party], former[name as keyof Party])
    const kept = Object.entries(side.own).filter(([name]) => name !== side.type && isKept(name))
    const kvrsFileDtoList = party.kvrsFileDtoList?.map((group) =>
      former.kvrsFileDtoList?.some((one) => isSame(one, group)) ? { ...group, filePathVoList: [] } : group,
    )
    Object.assign(party, Object.fromEntries(kept), { kvrsFileDtoList })
  }

  watch([() => [round.value, party[side.type]], () => side.identity(party)], ([now, identity], [before, former]) => {
    const isRead = isSame(now, before) && identity.every((value, place) => !isSame(value, former[place]))
    if (isRead && isAnother(side, party, base())) forget(base())
  })
}
