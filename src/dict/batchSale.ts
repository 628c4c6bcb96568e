import type { Codes } from './types'

/** Status of a batch sale. */
const batchStsClass: Codes = {
  SELL_AUDITING: '销售审核中',
  SELL_AUDIT_BACK: '销售审核回退',
  SELLING: '车辆销售中',
  ORD_FIN: '订单完成',
  SELL_CANCEL: '取消出售',
}

/** The same where a list is narrowed by them. */
export const batchFilter: Codes = { ...batchStsClass, SELL_CANCEL: '订单取消' }

export default batchStsClass
