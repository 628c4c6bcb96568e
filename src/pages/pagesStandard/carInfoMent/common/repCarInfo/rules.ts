/*
 * Turns a table of messages into the rules of the form, keyed by field name. A field added to the
 * table becomes required with its message, and vinNo also gets the check of its length.
 */
import { optional, vinLength } from '@/components/forms/rules/rules'

/** All of these must be there, although the form marks none. */
const messages = {
  vinNo: '请输入VIN码',
  carNo: '请输入车牌号码',
  carBrand: '请选择品牌车型',
  mileage: '请输入表显里程',
  firstLicDt: '请选择首次上牌日期',
  appeColor: '请选择车辆颜色',
  fuelTyp: '请选择燃料类型',
  trimColor: '请选择内饰颜色',
  engineNo: '请选择发动机号',
  carBrandModel: '请选择品牌型号',
  carVehicleType: '请选择车辆类型',
  carProp: '请选择使用性质',
}

export const rules = Object.fromEntries(
  Object.entries(messages).map(([name, errorMessage]) => [
    name,
    optional(errorMessage, { required: true, errorMessage }, ...(name === 'vinNo' ? [vinLength] : [])),
  ]),
)
