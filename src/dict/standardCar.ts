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
