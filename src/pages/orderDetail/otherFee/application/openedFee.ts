import type { EnteredFees, FeeApplication, FeeEntry, FeeItem } from '@/api/feeApplication'
import { feesFor } from '@/dict/feeKinds'

/** What the page of a fee is told: what is settled about it, and over that all that was entered before. */
type OpenedFee = Partial<FeeItem>

/**
 * A fee of an entry.
 * @param feeIndex its place; without it the fee is a new one
 */
export function feeOfEntry(entries: FeeEntry[], carIndex: number, feeIndex?: number): OpenedFee {
  const entry = entries[carIndex]!
  const { carBrand, carOrderNo, catalogTyp, feeTyp, feeCode, mtCompNm = null } = entry
  const feeAmount = feeCode ? entry.feeAmount : ''
  const settled = { carBrand, carOrderNo, catalogTyp, feeTyp, feeCode, feeAmount, mtCompNm }
  if (feeIndex === undefined) {
    const { expenseGroupName = '', expenseGroupId = '' } = entry
    return { ...settled, expenseGroupName, expenseGroupId }
  }
  const item = entry.expFeeItemVos[feeIndex]!
  const { showExpenseGroupName: expenseGroupName = '', showExpenseGroupId: expenseGroupId = '' } = item
  return { ...settled, expenseGroupName, expenseGroupId, ...item, carIndex, feeIndex }
}

export const groupCars = ({ feeItemGroupCarReqVoList }: Partial<FeeApplication>) =>
  `共${feeItemGroupCarReqVoList?.length ?? 0}辆`

/** A fee that the cars of a group purchase share. */
export function feeOfGroup(application: Partial<FeeApplication>, feeIndex?: number): OpenedFee {
  const shared = { carBrand: groupCars(application), sceneTyp: feesFor.groupPurchase }
  if (feeIndex === undefined) return { ...shared, feeTyp: application.feeTyp }
  return { ...application.feeItemGroupFeeReqVoList![feeIndex], ...shared, feeIndex, feeTyp: 'CAR_EXPENSES' }
}

const ofOneCar = ['carOrderNo', 'carBrand', 'feeAmount', 'mtCompNm'] as const
const ofOneGroup = ['expenseGroup', 'expenseGroupId', 'expenseGroupName'] as const

/** A fee of any car, or of none. From now on the application isn't about the one car that it was opened for. */
export function newFee(application: EnteredFees): OpenedFee {
  const { feeTyp, feeApplyInfoList } = application
  const [first] = feeApplyInfoList
  for (const name of [...ofOneCar, ...ofOneGroup]) delete application[name]
  if (!first) return { feeTyp }
  const { mtCompNm, expenseGroupName, expenseGroupId } = first
  const shared = feeTyp === 'DAILY_EXPENSES' ? { expenseGroupName, expenseGroupId } : { mtCompNm }
  Object.assign(application, shared)
  return { feeTyp, ...shared }
}
