import type { Codes } from './types'

/** Status of a batch sale. */
const batchStsClass: Codes = {
  SELL_AUDITING: '销售审核中',
  SELL_AUDIT_BACK: '销售审核回退',
  SELLING: '车辆销售中',
  ORD_FIN: '订单完成',
  SELL_CANCEL: '取消出售',
}

export default batchStsClass
