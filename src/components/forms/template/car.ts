import type { Amount } from '@/api/amount'
import type { ModelEntry } from '@/api/carModel'
import type { Reading } from '@/composables/useRecognition'
import { carBodyTypeList, fuelTypClass } from '@/dict/general'
import type { Field } from './fieldTypes'
import { opens, select, text } from './fields'

/** What forms keep of a car's model. */
export interface CarModel {
  carBrand?: string
  carModelId?: string
  carGuidePrice?: Amount
  carBodyType?: string
}

/** What forms keep of a model that the user has picked. */
export const modelValues = ({ name, VehicleId, modelGuidePrice }: ModelEntry): CarModel => ({
  carBrand: name,
  carModelId: VehicleId,
  carGuidePrice: modelGuidePrice,
})

/** All that follows from the model, the body too, which is looked up. */
export const modelNames = ['carBrand', 'carModelId', 'carGuidePrice', 'carBodyType'] as const

/** Fields of a car that are the same wherever one is entered. */
export const modelAndColor: Field<CarModel & { appeColor?: string }>[] = [
  opens('carBrand', '品牌车型', '/pages/vehicle/index', {
    query: ({ carModelId }) => ({ carModelId }),
    takes: modelValues,
    together: modelNames,
  }),
  text('carGuidePrice', '新车指导价(万元)', { disabled: true, placeholder: '' }),
  { type: 'car-color', name: 'appeColor', label: '车辆颜色' },
]

export const fuelAndBody: Field<{ fuelTyp?: string; carBodyType?: string }>[] = [
  select('fuelTyp', '燃料类型', { options: fuelTypClass }),
  select('carBodyType', '车身类型', { options: carBodyTypeList }),
]

/** What a driving licence tells of a car. */
export interface LicensedCar {
  vinNo?: string
  carBrandModel?: string
  carNo?: string
  carVehicleType?: string
  engineNo?: string
  carProp?: string
  firstLicDt?: string
}

type LicenceReading<R> = Extract<Reading<R>, { document: 'vehicleLicenseVEH' }>

/** Reads a driving licence: what it tells of the car, and the values that `places` sends elsewhere. */
export const readsDrivingLicence = <R extends LicensedCar>(
  places?: LicenceReading<R>['fills'],
  mayRead?: LicenceReading<R>['mayRead'],
): Reading<R> => ({
  document: 'vehicleLicenseVEH',
  fills: {
    vinNo: 'vinNo',
    carBrand: 'carBrandModel',
    carNo: 'carNo',
    vehicleType: 'carVehicleType',
    engineNo: 'engineNo',
    carProp: 'carProp',
    registerDate: 'firstLicDt',
    ...places,
  } as LicenceReading<R>['fills'],
  mayRead,
})
