import type { CarToValue } from '@/api/aiValuation'
import { navigateTo } from '@/platform/pages'

interface EnteredCar extends Pick<CarToValue, 'carBrand' | 'carModelId' | 'firstLicDt' | 'mileage'> {
  appeColor?: string
  carDescription?: string
}

export const openValuationOf = (car: CarToValue) => navigateTo('/pages/artificialAssessNew/index', {}, { car })

/** Has the car of a form valued, with what has been entered of it so far. */
export function openValuation(form: EnteredCar) {
  const { carBrand: carBrandModel, appeColor: color, carDescription: conditionDesc } = form
  const { carModelId, firstLicDt, mileage } = form
  return openValuationOf({ carBrandModel, carModelId, color, conditionDesc, firstLicDt, mileage })
}
