import type { TradePerson, TradingBody } from '@/api/tradingBody'
import { cityText } from '@/components/forms/template/accountKeys'
import { groupsFor, joinGroups } from '@/utils/files/fileGroups'
import { dayInDigits, dayWithDashes } from '@/utils/format'

/** A body or a person, with the fields of its own kind. */
export type Holder = Partial<TradingBody & TradePerson>
export type HolderForm = TradingBody & TradePerson

/**
 * The record as the form words it. Of a person that is the account alone.
 * @param papers types of files that the form has places for; others stay with the record
 */
export function shownHolder(stored: Holder, papers: string[]): Holder {
  const { accountProvince, accountCity, compProvince, compCity, compDistrict } = stored
  const holder = {
    ...stored,
    selectBankProCity: cityText(accountProvince, accountCity),
    kvrsFileDtoList: joinGroups(groupsFor(papers, []), stored.kvrsFileDtoList),
  }
  if (!('tradeBodyId' in stored)) return holder
  return {
    ...holder,
    businessTermSt: dayWithDashes(stored.businessTermSt),
    businessTermEd: dayWithDashes(stored.businessTermEd),
    proCity: [compProvince, compCity, compDistrict].filter(Boolean).join('-'),
  }
}

/** A copy of the record as it travels. */
export const sentHolder = (holder: Holder) =>
  ({
    ...holder,
    ...('businessTermSt' in holder && {
      businessTermSt: dayInDigits(holder.businessTermSt),
      businessTermEd: dayInDigits(holder.businessTermEd),
    }),
  }) as HolderForm
