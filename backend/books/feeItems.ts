import type { BookkeepingFeeItem } from '@/api/bookkeeping'
import type { Caller } from '../core/sessions'
import { catalogued, feeItems } from '../sample/feeItems'
import type { Entry } from './entries'

/** What the back end writes by itself may have a name alone. */
export const itemIdOf = ({ feeId, feeNm }: Entry) => feeId ?? feeItems.find((item) => item.feeNm === feeNm)?.id ?? feeNm

/** The fees of a catalogue, with all others that stand in the books. */
export function itemsIn(
  entries: Entry[],
  kind: Pick<BookkeepingFeeItem, 'catalogTyp'> & Pick<Entry, 'feeTyp'>,
  caller: Caller,
) {
  const items = new Map(catalogued(kind, caller).map(({ id, feeNm }) => [id, feeNm]))
  const isDaily = kind.catalogTyp === 'DAILY_FEE'
  for (const entry of entries)
    if (entry.feeTyp === kind.feeTyp && (entry.catalogId === 'DAILY_FEE') === isDaily)
      items.set(itemIdOf(entry), entry.feeNm)
  return [...items].map(([id, feeNm]): BookkeepingFeeItem => ({ ...kind, id, feeNm }))
}
