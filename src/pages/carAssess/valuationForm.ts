import type { ReadLicence } from '@/api/recognition'
import type { ConditionValuation, ValuationInfo } from '@/api/valuation'
import { required, vinLength } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { date, select, text } from '@/components/forms/template/fields'
import { carUses } from '@/dict/general'
import { emptyTexts } from '@/utils/emptyTexts'
import { dayWithDashes } from '@/utils/format'
import { photoFields } from './valuationPhotos'

/** The product that is sold for each kind of valuation (`estTyp`). */
export const products: Record<string, string> = { '02': '02', '03': '05', '04': '06' }

/** An appraiser values the car, from photos. */
export const isManual = (estTyp: string) => estTyp !== '02'
export const isFull = (estTyp: string) => estTyp === '04'

/** A car to be valued, as its form holds it. */
type Valuation = Omit<ConditionValuation, 'estTyp' | 'couponCode'>

export const newValuation = (): Valuation =>
  emptyTexts([
    ...(['vinNo', 'cityNm', 'cityId', 'firstLicDt', 'mileage', 'carProp'] as const),
    ...(['transNum', 'cnlAppeColor', 'cnlAppeColorDesc', 'appeOpt'] as const),
    ...(['interiorOpt', 'elecEuip', 'engineTms', 'accidentCdt'] as const),
  ])

/** What a licence tells about the car; what can't be read on it is left out. */
export function toldBy({ vinNo, registerDate, carProp }: ReadLicence) {
  const use = Object.keys(carUses).find((code) => carUses[code] === carProp)
  return {
    ...(vinNo && { vinNo }),
    ...(registerDate && { firstLicDt: dayWithDashes(registerDate) }),
    ...(use && { carProp: use }),
  }
}

const vin: Field<Pick<Valuation, 'vinNo'>> = text('vinNo', 'VIN码', {
  inputType: 'vinNo',
  placeholder: '请识别VIN码',
  rule: required('请输入VIN码', vinLength),
})

const carFields: Field<Valuation>[] = [
  vin,
  { type: 'own', name: 'cityNm', rule: required('请选择所在城市') },
  date('firstLicDt', '首次上牌日期', { rule: required('请选择首次上牌日期'), past: true, clear: false }),
  text('mileage', '表显里程(万公里)', {
    inputType: 'figure',
    decimalPlaces: 4,
    rule: required('请输入表显里程'),
  }),
  select('carProp', '使用性质', { options: carUses, rule: required('请选择使用性质'), clear: false }),
]

export const fieldsOf = (estTyp: string): Field<Valuation>[] =>
  isManual(estTyp) ? [...photoFields(isFull(estTyp), [vin]), { type: 'own', name: 'info' }] : carFields

const infoKeys = [
  ...(['stockPlace', 'engineNo', 'carNo', 'carFactoryDate'] as const),
  ...(['carRegDate', 'blowdown', 'gearboxType'] as const),
]

/** What an order tells the appraiser besides the photos. */
export const infoOf = (order: ValuationInfo): ValuationInfo =>
  Object.fromEntries(infoKeys.flatMap((key) => (order[key] ? [[key, order[key]]] : [])))
