import type { FeeApplication } from '@/api/feeApplication'
import { money, sumOf } from '@/utils/format'
import { readJson } from '@/utils/json'

/** What a half filled fee application is about; nothing when it is damaged. */
export function feeSummary(jsonStr: string) {
  const form = readJson<FeeApplication>(jsonStr)
  if (!form?.feeApplyInfoList) return undefined
  const { feeTyp, feeApplyInfoList: entries } = form
  const fees = entries.map(({ expFeeItemVos }) => expFeeItemVos)
  return {
    names: fees.map((items) => items.map(({ feeName }) => feeName).join('、')).join('、'),
    lines: feeTyp === 'DAILY_EXPENSES' ? ['日常费用'] : carsOf(entries),
    amount: money(sumOf(fees.flat().map(({ feeAmount }) => feeAmount))),
  }
}

function carsOf(entries: FeeApplication['feeApplyInfoList']) {
  if (entries.length !== 1) return [`车辆数量：${entries.length}辆`]
  const { vinNo, carBrand } = entries[0]!
  return [vinNo, carBrand].filter(Boolean)
}
