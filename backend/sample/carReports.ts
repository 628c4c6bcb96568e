import type { Order } from '../cars/record'

/** The cars that have reports of every kind and origin, one of each company. */
export const isFullyReported = ({ carId }: Pick<Order, 'carId'>) => /^CAR.015$/.test(carId)

/** The cars that somebody is inspecting just now, one of each company. */
export const isBeingInspected = ({ carId }: Pick<Order, 'carId'>) => /^CAR.029$/.test(carId)

/** Which reports a sample car has, by product: those that were queried, and those that somebody has uploaded. */
export function knownOf({ carId }: Pick<Order, 'carId'>) {
  const number = Number(carId.slice(3))
  if (isFullyReported({ carId })) return { queried: ['03', '04', '07'], uploaded: [] }
  const known = [
    ...(number % 3 ? ['03'] : []),
    ...(number % 4 === 2 ? ['04'] : []),
    ...(number % 5 === 3 ? ['07'] : []),
  ]
  return number % 2 ? { queried: [], uploaded: known } : { queried: known, uploaded: [] }
}
