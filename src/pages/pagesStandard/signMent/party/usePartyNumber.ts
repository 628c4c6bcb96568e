import { orNothing } from '@/api/refusal'
import type { PartyQuery, Side } from '@/components/forms/parties/side'

/**
 * Gives the number of the party that a page has opened to be changed. Contracts keep the one that they were signed with,
 * so who corrects him stores him anew, and the order has another number from then on.
 */
export function usePartyNumber({ ofOrder }: Side, { carOrderNo, traderPersonId, id, disable }: PartyQuery) {
  const isOfOrder = carOrderNo && traderPersonId && !id && !disable
  let number = traderPersonId
  let known: Promise<string | undefined> | undefined

  return async () => {
    if (!isOfOrder) return number
    const before = known
    known = orNothing(ofOrder({ carOrderNo })).then((party) => party?.id)
    if (before && (await before) === number) number = (await known) ?? number
    return number
  }
}
