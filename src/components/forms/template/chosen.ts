import type { BatchSaleCar } from '@/api/batchSale'
import type { FeeCar } from '@/api/feeApplication'
import { money, sumOf } from '@/utils/format'
import type { StorePosition } from '@/api/storePosition'

// What forms keep of the records that are chosen for them.

/** An item of the company's income. */
export const incomeItem = <Id>({ id: feeId, feeNm }: { id: Id; feeNm: string }) => ({ feeNm, feeId })

export const nameOfCar = ({ carBrand, vinNo }: FeeCar) => carBrand || vinNo

/** A car that fees or money are for; `payeeId` is the number of its trader. */
export const chosenCar = (car: FeeCar) => ({
  carBrand: nameOfCar(car),
  carOrderNo: car.carOrderNo,
  vinNo: car.vinNo,
  payeeId: car.traderId,
  traderName: car.traderName,
  traderTyp: car.traderTyp,
})

/** One of several cars that are sold or paid for together. */
export const carOfSeveral = (car: FeeCar) => ({
  carBrand: nameOfCar(car),
  carOrderNo: car.carOrderNo,
  vinNo: car.vinNo,
  traderId: car.traderId,
  traderName: car.traderName,
  traderTyp: car.traderTyp,
  catalogTyp: 'CAR_FEE',
  feeTyp: 'CAR_EXPENSES' as const,
})

/** The place of a car, and the names under which forms keep it. */
export const placeNames = ['carPositionId', 'inventoryLocation'] as const
export const placeOf = ({ id, positionNm }: StorePosition) => ({ carPositionId: id, inventoryLocation: positionNm })

/** Several cars with an amount for each, and what they come to. */
export function chosenCars(batchSellCarVoList: BatchSaleCar[]) {
  const { length } = batchSellCarVoList
  const sellTotalAmt = sumOf(batchSellCarVoList.map(({ sellAmt }) => sellAmt))
  const showValue = length ? `共${length}辆·¥${money(sellTotalAmt)}` : '未完善'
  return { batchSellCarVoList, sellTotalAmt, showValue }
}
