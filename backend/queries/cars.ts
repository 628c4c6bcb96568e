import { orders } from '../cars/store'
import { modelOf, models, modelsOfVin, type SampleModel } from '../sample/carModels'
import type { QueryOrder } from './store'

/** What reports know of a car. */
export interface ReportedCar {
  model: SampleModel
  vinNo: string
  firstLicDt: string
  /** ten thousand kilometres */
  mileage: number
  color: string
  carNo: string
  engineNo: string
}

const withEngine = models.filter(({ engine }) => engine !== '纯电动')
const year = 365.25 * 86_400_000

const yearsSince = (date: string) => (Date.now() - Date.parse(date)) / year

/** The car of a query: one of the company's, or any other, whose model its VIN tells. */
export function carOf({ vinNo, compId }: Pick<QueryOrder, 'vinNo' | 'compId'>): ReportedCar {
  const own = orders.find((order) => order.compId === compId && order.vinNo === vinNo)
  const number = Number(vinNo.slice(-4)) || 0
  const model = modelOf(own?.carModelId) ?? modelsOfVin[vinNo]?.[0] ?? withEngine[number % withEngine.length]!
  const firstLicDt = own?.firstLicDt || `${model.modelYear}-06-18`
  return {
    model,
    vinNo,
    firstLicDt,
    mileage: Number(own?.mileage) || Number((yearsSince(firstLicDt) * (0.9 + (number % 8) / 10)).toFixed(1)),
    color: own?.carColor || '04',
    carNo: own?.carNo || `沪A${10_000 + number}`,
    engineNo: `${model.carModelId.slice(-3)}${(number * 7919).toString().padStart(6, '0').slice(0, 6)}`,
  }
}
