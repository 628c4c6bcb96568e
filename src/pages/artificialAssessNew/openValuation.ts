import type { ValuedCar } from '@/api/aiValuation'
import { navigateTo } from '@/platform/pages'

type Field = 'carBrand' | 'carModelId' | 'appeColor' | 'carDescription' | 'firstLicDt' | 'mileage'

/** What is handed over to a new valuation, as far as it is known. */
export type CarToValue = { [K in keyof ValuedCar | 'conditionDesc']?: unknown }

export const openValuationOf = (data: CarToValue) =>
  navigateTo('/pages/artificialAssessNew/index', {}, { aiData: { data } })

/** Has the car of a form valued, with what has been entered of it so far. */
export function openValuation(form: Partial<Record<Field, unknown>>) {
  const { carBrand: carBrandModel, appeColor: color, carDescription: conditionDesc } = form
  const { carModelId, firstLicDt, mileage } = form
  return openValuationOf({ carBrandModel, carModelId, color, conditionDesc, firstLicDt, mileage })
}
