/*
 * Lists the form fields from which a car is valued, with the checks that each must pass. The model
 * is chosen on a page of its own, and what that page returns fills several values at once.
 */
import type { CarToValue } from '@/api/aiValuation'
import { cityNameListQuery } from '@/api/region'
import { modelValues } from '@/components/forms/template/car'
import type { Field } from '@/components/forms/template/fieldTypes'
import { asks, date, opens, select, text } from '@/components/forms/template/fields'

/** What a valuation is made from. */
export const fields: Field<CarToValue>[] = [
  opens('carModelId', '品牌车型', '/pages/vehicle/index', {
    // Hands the present model to the page that chooses one.
    query: ({ carModelId }) => ({ carModelId }),
    showValueKey: 'carBrandModel',
    // The form stores carModelId but shows carBrandModel, so the name has to be set along with it.
    takes: (model) => ({ ...modelValues(model), carBrandModel: model.name }),
    required: true,
    errorMsg: '请选择品牌车型',
  }),
  select('province', '车辆所在地', {
    options: asks(cityNameListQuery, ['provinceName', 'provinceName']),
    required: true,
  }),
  date('firstLicDt', '首次上牌日期', { required: true, errorMsg: '请输入首次上牌日期', past: true }),
  text('mileage', '表显里程(万公里)', {
    inputType: 'figure',
    decimalPlaces: 4,
    required: true,
    // The form that it comes from may take any text.
    regExp: '^\\d+(\\.\\d+)?$',
    errorMsg: '请输入表显里程',
  }),
  { type: 'car-color', name: 'color', label: '车辆颜色', required: true, errorMsg: '请选择车辆颜色' },
]
