import type { Statuses } from './statuses'

/** How far the reconditioning of a car or a single work order has come. */
export const maintainStatuses: Statuses = {
  NOT_INIT: ['未整备', 'error-border'],
  TO_MT: ['待整备', 'warning-border'],
  MT_PROCESSING: ['整备中', 'warning-border'],
  MT_END: ['整备完成', 'success-border'],
  MT_CANCEL: ['已取消', 'canceled-border'],
}

/** What has become of the approval of a work order. */
export const maintainAuditStatuses: Statuses = {
  P: ['审核中', 'warning-border'],
  S: ['审核通过', 'success-border'],
  F: ['审核拒绝', 'error-border'],
  C: ['审核撤销', 'error-border'],
}

/** What has become of the application for the fees of a work order (`feeStsCategory`). */
export const maintainFeeStatuses: Statuses = {
  P: ['审核中', 'warning-border'],
  TO_PAY: ['待付款', 'warning-border'],
  S: ['打款完成', 'success-border'],
  REFUSE: ['打款拒绝', 'error-border'],
}
