import { watch } from 'vue'
import { isAnother, type Party, type Side } from '@/components/forms/parties/side'
import { isSame } from '@/utils/changes'

/**
 * The papers of somebody else put him in the place of the party that the form was filled with: what it still has of that
 * one goes with him. Whoever merely corrects name and number by typing leaves the papers as they are.
 * @param stored gives the party as it is stored
 * @returns to be called once the form has been filled with another one
 */
export function useReplacement(side: Side, party: Party, stored: () => Party) {
  let filled: Party | undefined
  const isFilled = () => void (filled = JSON.parse(JSON.stringify(party)) as Party)

  function forget(former: Party) {
    const isKept = (name: string) => isSame(party[name as keyof Party], former[name as keyof Party])
    const kept = Object.entries(side.own).filter(([name]) => name !== side.type && isKept(name))
    const kvrsFileDtoList = party.kvrsFileDtoList?.map((group) =>
      former.kvrsFileDtoList?.some((one) => isSame(one, group)) ? { ...group, filePathVoList: [] } : group,
    )
    Object.assign(party, Object.fromEntries(kept), { kvrsFileDtoList })
  }

  watch([() => side.identity(party), () => party.kvrsFileDtoList], ([, papers]) => {
    const former = filled ?? stored()
    if (!isAnother(side, party, former) || isSame(papers, former.kvrsFileDtoList)) return
    forget(former)
    isFilled()
  })

  return isFilled
}
