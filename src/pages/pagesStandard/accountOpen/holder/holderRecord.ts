import { cityText } from '@/components/forms/template/accountKeys'
import type { FileRecord } from '@/api/files'
import { dayInDigits, dayWithDashes } from '@/utils/format'
import type { Holder, HolderForm } from './holderKinds'

/** The record as the form words it. Of a person that is the account alone. */
export function shownHolder(stored: Holder): Holder {
  const { accountProvince, accountCity, compProvince, compCity, compDistrict } = stored
  const place = { selectBankProCity: cityText(accountProvince, accountCity) }
  if (!('tradeBodyId' in stored)) return { ...stored, ...place }
  return {
    ...stored,
    ...place,
    businessTermSt: dayWithDashes(stored.businessTermSt),
    businessTermEd: dayWithDashes(stored.businessTermEd),
    proCity: [compProvince, compCity, compDistrict].filter(Boolean).join('-'),
  }
}

/** A copy of the record as it travels. */
export const sentHolder = (holder: Holder, kvrsFileDtoList: FileRecord[]) =>
  ({
    ...holder,
    ...('businessTermSt' in holder && {
      businessTermSt: dayInDigits(holder.businessTermSt),
      businessTermEd: dayInDigits(holder.businessTermEd),
    }),
    kvrsFileDtoList,
  }) as HolderForm
