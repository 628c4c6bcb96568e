import type { ModelEntry } from '@/api/carModel'
import { carBodyTypeList, fuelTypClass } from '@/dict/general'
import type { FormTemplateField } from './formTemplate'
import { fills, opens, select, text } from './templateFields'

/** What forms keep of a model that the user has picked. */
export const modelValues = ({ name, VehicleId, modelGuidePrice }: ModelEntry) => ({
  carBrand: name,
  carModelId: VehicleId,
  carGuidePrice: modelGuidePrice,
})

/** Fields of a car that are the same wherever one is entered. */
export const modelAndColor: FormTemplateField[] = [
  opens('carBrand', '品牌车型', '/pages/vehicle/index', {
    params: [{ name: 'carModelId', valueKey: 'carModelId' }],
    takes: modelValues,
  }),
  text('carGuidePrice', '新车指导价(万元)', { disabled: true, placeholder: '' }),
  { type: 'car-color', name: 'appeColor', label: '车辆颜色' },
]

export const fuelAndBody = [
  select('fuelTyp', '燃料类型', { options: fuelTypClass }),
  select('carBodyType', '车身类型', { options: carBodyTypeList }),
]

/** Reads a driving licence: what it tells of the car, and the values that `keys` sends elsewhere. */
export const readsDrivingLicence = (keys: Record<string, string>) => ({
  ocrType: 'vehicleLicenseVEH',
  orcMap: fills({
    vinNo: 'vinNo',
    carBrand: 'carBrandModel',
    carNo: 'carNo',
    vehicleType: 'carVehicleType',
    engineNo: 'engineNo',
    carProp: 'carProp',
    registerDate: 'firstLicDt',
    ...keys,
  }),
})
