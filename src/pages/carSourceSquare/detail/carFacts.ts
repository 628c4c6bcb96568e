/*
 * Describes, as data, the rows that tell about a car and its model on the detail page. A row takes
 * its value from a field or a function, may translate it through codes, and may carry a condition
 * on the model. The order of modelFacts matters to its test, which cuts rows off by position.
 */
import type { CarSourceDetail } from '@/api/carMarket'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { carColorClass } from '@/dict/colors'
import { fuelTypClass } from '@/dict/general'

type Car = NonNullable<CarSourceDetail['carBaseInfo']>
type Model = NonNullable<CarSourceDetail['vehicleModel']>

export const carFacts: RecordRow<Car>[] = [
  { label: '车辆颜色', value: 'carColor', codes: carColorClass },
  { label: '表显里程', value: ({ mileage }) => mileage && `${mileage}万公里` },
  { label: '首次上牌', value: 'firstLicDt' },
  { label: '车辆性质', value: 'carProp' },
  { label: '燃料类型', value: 'fuelTyp', codes: fuelTypClass },
  { label: '使用性质', value: 'cnlCarUseType', codes: { 0: '非货运', 1: '货运' } },
]

/**
 * Only the string '0' counts as burning fuel. A model without a type is therefore treated as
 * electric and shows the battery rows, because isElectric is the plain opposite.
 */
const burnsFuel = ({ carType }: Model) => carType === '0'
const isElectric = (model: Model) => !burnsFuel(model)

export const modelFacts: RecordRow<Model>[] = [
  { label: '车辆级别', value: 'classType' },
  { label: '车身结构', value: 'struct' },
  { label: '变速箱', value: 'gearboxType' },
  { label: '长/宽/高', value: 'size' },
  { label: '发动机', value: 'engine', shown: burnsFuel },
  { label: '排放标准', value: 'engineEnvirStandard', shown: burnsFuel },
  { label: '排量', value: 'engineExhaustForFloat', shown: burnsFuel },
  { label: '电池容量', value: 'electricCapacity', shown: isElectric },
  { label: '百公里耗电', value: 'electricPowerConsume', shown: isElectric },
  { label: '电池组质保', value: 'batteryWarranty', shown: isElectric },
  { label: '续航里程', value: 'electricMiles' },
]
