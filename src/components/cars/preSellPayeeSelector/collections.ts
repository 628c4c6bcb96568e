import type { PreSaleCollection } from '@/api/preSale'
import { sumOf } from '@/utils/format'

export const isPartlyReceived = ({ status }: PreSaleCollection) => status === 'PART_REC_SUCC'

/** Whether a sale can deduct it. What has come in only partly must be marked as received first. */
export const isDeductible = (collection: PreSaleCollection) =>
  collection.isDeduct === 'Y' || isPartlyReceived(collection)

export const received = (collections: PreSaleCollection[]) => sumOf(collections.map(({ netRecAmount }) => netRecAmount))

/** What hasn't come in yet, or isn't confirmed. A service fee never goes off the price. */
export function stillToCome(collections: PreSaleCollection[]) {
  const open = collections.filter(
    (collection) => collection.recTyp !== 'SERVICE' && (collection.status === 'TO_REC' || isPartlyReceived(collection)),
  )
  return sumOf([...open.map(({ recAmount }) => recAmount), -received(open)])
}
