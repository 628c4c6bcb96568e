/*
 * Turns a car of the list into the shapes that its openers take. A car chosen alone carries its
 * trader's id as payeeId, one of several carries it as traderId and brings its fee type along.
 */
import type { FeeCar } from '@/api/feeApplication'
import type { PickerAnswer } from '@/utils/pickerAnswers'
import type { PickedCar } from '../application/filing'

/**
 * An empty brand falls back to the VIN just as a missing one does, which ?? wouldn't do.
 */
export const nameOf = ({ carBrand, vinNo }: FeeCar) => carBrand || vinNo

/** A car that is chosen alone. */
export const pickedCar = (car: FeeCar): PickedCar => ({
  carBrand: nameOf(car),
  carOrderNo: car.carOrderNo,
  vinNo: car.vinNo,
  payeeId: car.traderId,
  traderName: car.traderName,
  traderTyp: car.traderTyp,
})

/** One of several cars that get the same fee. */
export const carOfSeveral = (car: FeeCar) => ({
  carBrand: nameOf(car),
  carOrderNo: car.carOrderNo,
  vinNo: car.vinNo,
  traderId: car.traderId,
  traderName: car.traderName,
  traderTyp: car.traderTyp,
  catalogTyp: 'CAR_FEE',
  feeTyp: 'CAR_EXPENSES',
})

export const answers: PickerAnswer<FeeCar>[] = [
  { when: { toPageKey: true }, toField: pickedCar },
  { write: (car) => ({ formData: { carBrand: nameOf(car), carOrderNo: car.carOrderNo } }) },
]
