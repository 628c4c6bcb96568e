import type { SaleDrivenPurchaseRequest, WantedCar } from '@/api/salesRequest'
import { colorClass } from '@/dict/colors'
import { groupsFor } from '@/utils/files/fileGroups'
import { photoTypes } from './fields'

/** A car with the number by which its form stays with it. */
export type EnteredCar = Partial<WantedCar> & { formId: number }

/** A request on its page; a new one has neither number nor state. */
export type EnteredRequest = Partial<Omit<SaleDrivenPurchaseRequest, 'carList'>> & { carList: EnteredCar[] }

export const enteredRequest = ({
  carList,
  kvrsFileDtoList,
  ...request
}: Partial<SaleDrivenPurchaseRequest>): EnteredRequest => ({
  type: 'P',
  ...request,
  carList: (carList ?? [{}]).map((car, place) => ({ ...car, formId: place })),
  kvrsFileDtoList: groupsFor(photoTypes, kvrsFileDtoList),
})

export function wantedCar(entered: EnteredCar) {
  const { formId: _, ...car } = entered
  return { ...(car as WantedCar), colorIndex: colorClass.find(({ val }) => val === car.carColor)?.color ?? '' }
}
