import { optional, required, vinLength } from '@/components/forms/rules/rules'

/** Rules of the car entry form. */
export const rules = {
  purcPrice: optional('请输入采购价'),
  carCustomCode: optional(),
  vinNo: required('请输入VIN码', vinLength),
  carNo: optional('请输入车牌号码'),
  carBrand: required('请选择品牌车型'),
  inventorySts: optional('请选择库存状态'),
  inventoryLocation: optional('请选择库位'),
}
