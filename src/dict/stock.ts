import type { Codes } from './types'

/** Where a car stands (`inventorySts`). Screens name those that they offer: `stockStatuses('ON_ROAD STORAGE')`. */
export const inventoryStsClass: Codes = {
  ON_ROAD: '车辆在途',
  STORAGE: '车辆入库',
  OUTBOUND: '车辆出库',
  LENDOUT: '车辆借出',
  CAR_HOSTLING: '车辆整备',
  NOT_MARK: '未标记',
  SELLER_STORAGE: '卖方库中',
  RETURN_STORAGE: '车辆退库',
  ABOLISH: '车辆废弃',
}

export const stockStatuses = (codes: string): Codes =>
  Object.fromEntries(codes.split(' ').map((code) => [code, inventoryStsClass[code]!]))

/** Those that the staff enters. */
export const enteredStatuses = stockStatuses('ON_ROAD STORAGE OUTBOUND LENDOUT NOT_MARK SELLER_STORAGE RETURN_STORAGE')

/** Those that the forms of the standard edition offer. */
export const standardStatuses: Codes = {
  ...stockStatuses('ON_ROAD STORAGE OUTBOUND LENDOUT CAR_HOSTLING NOT_MARK SELLER_STORAGE RETURN_STORAGE'),
  NOT_MARK: '未标记（默认）',
}

/** What a car is to the dealer (`carStatus` and `carBizStatusList`). */
export const carStatuses: Codes = {
  PURCHASING: '采购中',
  TO_SALE: '待销售',
  IN_SALE: '销售中',
  SOLD: '已销售',
  ENTER: '已录入',
  ABANDON: '已放弃',
  RESERVED: '已预售',
  MT_PROCESSING: '整备中',
}
