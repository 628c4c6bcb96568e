import { optional, required, vinLength } from '../components/forms/rules/rules'
import type { Codes } from './types'

/** Colour of the interior. Pickers list "10" and "11" first. */
export const trimColorClass: Codes = {
  10: '白色/黑色',
  11: '其他颜色',
  '01': '米黄',
  '02': '米灰',
  '03': '红色',
  '04': '黑色',
  '05': '棕色',
  '06': '米色/黑色',
  '07': '红色/黑色',
  '08': '米灰/黑色',
  '09': '棕色/黑色',
}

/** State of a car in the dealer's online store. */
export const microStoreStsClass: Codes = { PUTAWAY: '已上架', SOLDOUT: '已下架' }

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
