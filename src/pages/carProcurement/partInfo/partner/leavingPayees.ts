import type { CarPartner } from '@/api/orderPartner'
import { onAnswer } from '@/platform/pages'

/** The back end writes some ids as numbers. */
export const without = (ids: string[], id: string) => ids.filter((one) => one != id)

/** A payee who has been deleted leaves these partners at once, whether or not anything else is confirmed. */
export const dropDeletedPayees = (partners: () => CarPartner[]) =>
  onAnswer<string>('payeeDeleted', (id) => {
    for (const partner of partners())
      if (partner.recInfoIdList) partner.recInfoIdList = without(partner.recInfoIdList, id)
  })
