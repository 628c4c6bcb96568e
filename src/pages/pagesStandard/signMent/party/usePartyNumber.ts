import type { PartyQuery, Side } from '@/components/forms/parties/side'

/**
 * Gives the number of the party that a page has opened to be changed. Contracts keep the one that they were signed with,
 * so who corrects him stores him anew, and the order has another number from then on.
 */
export function usePartyNumber({ ofOrder }: Side, { carOrderNo, traderPersonId, id, disable }: PartyQuery) {
  let number = traderPersonId
  /** the page was opened for the one whom the order had, not for that of an earlier contract */
  let isOfOrder: boolean | undefined

  return async () => {
    if (!carOrderNo || !traderPersonId || id || disable) return number
    const party = await ofOrder({ carOrderNo })
    isOfOrder ??= party?.id === number
    if (isOfOrder) number = party?.id ?? number
    return number
  }
}
