/*
 * Turns the JSON text of a draft into fee names, lines about its cars and a formatted total, with
 * fees of single entries and of the group taken together.
 */
import { draftedFees, type EnteredFees, type FeeApplication } from '@/api/feeApplication'
import { money, sumOf } from '@/utils/format'
import { readJson } from '@/utils/json'

/** What a half filled fee application is about; nothing when it is damaged. */
export function feeSummary(jsonStr: string) {
  const draft = readJson<EnteredFees>(jsonStr)
  if (!draft) return undefined
  const form = draftedFees(draft)
  const { feeTyp, feeApplyInfoList: entries, feeItemGroupFeeReqVoList: ofGroup = [] } = form
  // Empty lists go first, or joining them would leave a stray separator.
  const fees = [...entries.map(({ expFeeItemVos }) => expFeeItemVos), ofGroup].filter(({ length }) => length)
  return {
    names: fees.map((items) => items.map(({ feeName }) => feeName).join('、')).join('、'),
    lines: feeTyp === 'DAILY_EXPENSES' ? ['日常费用'] : carsOf(form),
    amount: money(sumOf(fees.flat().map(({ feeAmount }) => feeAmount))),
  }
}

function carsOf({ feeApplyInfoList: entries, feeItemGroupCarReqVoList: group = [] }: FeeApplication) {
  // A sole entry shows its VIN and brand. Otherwise cars are counted, from the group when there
  // are no entries.
  if (entries.length !== 1) return [`车辆数量：${entries.length || group.length}辆`]
  const { vinNo, carBrand } = entries[0]!
  return [vinNo, carBrand].filter(Boolean)
}
