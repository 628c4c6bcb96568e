import type { Statuses } from './statuses'

/** How far a pre-purchase order has come. */
export const prePurcStatus: Statuses = {
  ALRE_PRE_PURC: ['已预采', 'success'],
  PURCING: ['采购中', 'warning'],
  COMPLETE: ['已完成', 'success'],
  CANCEL: ['已取消', 'error'],
}

/** Its deposits, whose codes the back end spells so. */
export const feeStatuses: Statuses = {
  AUDIT_PROCESS: ['审核中', 'warning-border'],
  AUDIOT_REFUSE: ['审核拒绝', 'error-border'],
  PAYING: ['付款中', 'warning-border'],
  PAY_REFUSE: ['付款拒绝', 'error-border'],
  PAY_SUCC: ['付款成功', 'success-border'],
  AUDIOT_CANCEL: ['撤消审核', 'error-border'],
}
