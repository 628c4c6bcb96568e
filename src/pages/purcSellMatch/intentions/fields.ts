/*
 * Describes the form for a buyer's wish as a list of fields. Ranges are built from one stem, so
 * that 'Price' becomes startPrice and endPrice, the keys under which the wish stores its two ends.
 */
import type { Wish } from '@/api/intention'
import type { Field, RangeField } from '@/components/forms/template/fieldTypes'
import { date, opens, select, text, title } from '@/components/forms/template/fields'
import { fuelTypClass } from '@/dict/general'

/** A field for two numbers, whose keys end alike. */
const range = (name: 'Mileage' | 'VehicleAge' | 'Price', label: string): RangeField<Partial<Wish>> => ({
  type: 'section',
  label,
  frontName: `start${name}`,
  queenName: `end${name}`,
})

/** What a buyer looks for. */
export const wishFields: Field<Partial<Wish>>[] = [
  title('意向信息'),
  opens('carSeriesId', '意向车型', '/pages/vehicle/index', {
    query: { type: 'carSeries' },
    showValueKey: 'carSeriesName',
    // Renames what the opened page hands back: VehicleId becomes carSeriesId, and the name goes
    // along, so that the text shown and the id stay a pair.
    takes: ({ name, VehicleId }) => ({ carSeriesName: name, carSeriesId: VehicleId }),
    together: ['carSeriesName', 'carSeriesId'],
    required: true,
  }),
  { type: 'car-color', name: 'carColor', label: '车辆颜色' },
  range('Mileage', '表显里程(万公里)'),
  range('VehicleAge', '车龄(年)'),
  date('expireDate', '有效期至'),
  { ...range('Price', '意向价格(元)'), inputType: 'money' },
  select('fuelTyp', '燃料类型', { options: fuelTypClass }),
  text('remark', '备注', { inputType: 'textarea' }),
]
