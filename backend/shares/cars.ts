import type { SharedCar } from '@/api/share'
import { dataOf } from '../cars/data'
import type { Order } from '../cars/record'
import { only } from '../core/records'
import type { Caller } from '../core/sessions'
import { configOf, factsOf } from '../sample/carConfigs'
import { modelOf } from '../sample/carModels'
import { storeOf } from './stores'

const described = [
  'carDescription',
  'carDescriptionOut',
  'carOpention',
  'carAnnualInspectDueDt',
  'carCompulsoryInsureDueDt',
] as const

/** A car as visitors learn of it, with whom to ask. */
export function sharedCar(order: Order, caller: Caller): SharedCar {
  const { applyNm, mobileNo, carMercAddress } = storeOf(caller)
  const model = modelOf(order.carModelId)
  const facts = model && factsOf(model)
  return {
    ...only(order, 'carBrand', 'vinNo', 'firstLicDt', 'mileage', 'carColor'),
    ...only(dataOf(order), ...described),
    engineType: model && (configOf(model).engine?.engineType ?? model.engine),
    engineExhaustForFloat: facts?.engineExhaustForFloat,
    engineEnvirStandard: facts?.engineEnvirStandard,
    gearboxNumType: facts?.gearboxType,
    carSize: facts?.size,
    modelGuidePrice: model?.modelGuidePrice,
    carMercNm: caller.company.name,
    mercAddress: carMercAddress,
    applyNm,
    mobileNo,
  }
}

/**
 * Texts for the price of a car that tell it more or less exactly, beginning with the exact one. A car without a price
 * has none.
 */
export function priceTexts({ networkPrice }: Order) {
  if (!Number(networkPrice)) return undefined
  const [whole = ''] = networkPrice!.split('.')
  return { exact: `${networkPrice}万`, tens: `${whole}.X万`, hidden: `${whole.slice(0, -1)}X万` }
}
