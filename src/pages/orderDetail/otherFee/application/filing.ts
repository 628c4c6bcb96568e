import type { EnteredFees, FeeApplication, FeeCar, FeeEntry, FeeItem } from '@/api/feeApplication'
import { carOfSeveral, chosenCar, nameOfCar } from '@/components/forms/template/chosen'
import { feesFor } from '@/dict/feeKinds'
import { emptyTexts } from '@/utils/emptyTexts'

const isAt = (place?: number): place is number => place !== undefined && place >= 0

const newEntry = (item: FeeItem): FeeEntry => ({
  ...(item as Partial<FeeItem> as Partial<FeeEntry>),
  expFeeItemVos: [item],
})

/**
 * Puts a fee into the application that it was entered for: back in its old place, or to the others of its car. Fees of
 * a group purchase stand apart from any car, daily ones all together.
 * @param sharedBy what the fees of an entry have in common
 */
export function fileItem(
  application: FeeApplication,
  item: FeeItem,
  sharedBy: 'carOrderNo' | 'mtCompNm' = 'carOrderNo',
) {
  const { feeTyp, sceneTyp, feeApplyInfoList: entries } = application
  const { carIndex, feeIndex } = item
  if (sceneTyp === feesFor.groupPurchase) {
    const items = (application.feeItemGroupFeeReqVoList ??= [])
    return void items.splice(isAt(feeIndex) ? feeIndex : items.length, 1, item)
  }
  if (isAt(carIndex) && isAt(feeIndex)) return void entries[carIndex]?.expFeeItemVos.splice(feeIndex, 1, item)

  const entry =
    feeTyp === 'DAILY_EXPENSES'
      ? entries[0]
      : entries.find((other) => (other[sharedBy] || '') === (item[sharedBy] || ''))
  if (!entry) return void entries.push(newEntry(item))
  entry.expFeeItemVos.push(item)
  if (feeTyp === 'DAILY_EXPENSES') return
  const { expenseGroup, expenseGroupId, expenseGroupName, mtCompNm } = item
  Object.assign(entry, { expenseGroup, expenseGroupId, expenseGroupName, mtCompNm })
}

/** Gives each of several cars a fee of its own. */
export const fileForCars = (application: FeeApplication, cars: FeeCar[], item: FeeItem) =>
  application.feeApplyInfoList.push(
    ...cars.map((car) => ({
      ...carOfSeveral(car),
      expFeeItemVos: [{ ...item, feeTyp: 'CAR_EXPENSES' as const, carBrand: nameOfCar(car) }],
    })),
  )

/** An application that was opened for one car names it beside its entries. */
const isNamed = ({ carOrderNo }: EnteredFees, entry: FeeEntry) => carOrderNo && carOrderNo === entry.carOrderNo

/** Gives the fees of an entry another car. */
export function changeCar(application: EnteredFees, index: number, chosen: FeeCar) {
  const entry = application.feeApplyInfoList[index]!
  const car = chosenCar(chosen)
  const { carOrderNo, carBrand } = car
  if (isNamed(application, entry)) Object.assign(application, { carOrderNo, carBrand })
  delete entry.traderId
  for (const record of [entry, ...entry.expFeeItemVos]) Object.assign(record, car)
}

export function removeCar(application: EnteredFees, index: number) {
  const [entry] = application.feeApplyInfoList.splice(index, 1)
  if (entry && isNamed(application, entry)) Object.assign(application, emptyTexts(['carOrderNo', 'carBrand']))
}
