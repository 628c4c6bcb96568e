import { labelsOf, type Statuses } from './statuses'
import type { Codes } from './types'

/** What fees are for (`feeTyp`). */
export const feeTypes: Codes = { CAR_EXPENSES: '车辆费用', DAILY_EXPENSES: '日常费用' }

/** When they can be paid (`settleType`). */
export const settlements: Codes = { CASH_SETTLE: '现结', MONTH_SETTLE: '月结' }

/** How far an application has come, in its approval and then with its payment (`feeStatus`); the back end spells it so. */
export const feeStates: Statuses = {
  TO_AUDIT: ['审核中', 'warning'],
  AUDIT_PROCESS: ['审核中', 'warning'],
  AUDIOT_REFUSE: ['审核拒绝', 'error'],
  AUDIOT_CANCEL: ['已取消', 'canceled'],
  PAYING: ['待打款', 'processing-border'],
  PAY_SUCC: ['打款成功', 'success'],
  PAY_REFUSE: ['付款拒绝', 'error'],
  PAY_FAIL: ['付款失败', 'error'],
}

/** How far the money of an invoice is claimed back (`invoiceStatus`). */
export const invoiceStatuses: Codes = { INIT: '已提交', PROCESSING: '报销中', USED: '已报销' }

/** What the tax records say of an invoice (`invoiceCheckStatus`). */
export const invoiceChecks: Statuses = {
  CHECK_SUCC: ['校验成功', 'success-border'],
  CHECK_FAIL: ['校验失败', 'error-border'],
  NO_SUPPORT: ['不支持该类型发票验真', 'error-border'],
}

/** How much is known of a payee (`level`). */
export const payeeLevels: Statuses = {
  COMPLETE: ['完整信息', 'success-border'],
  SIMPLE: ['简易信息', 'warning-border'],
  COMP: ['企业信息', 'warning-border'],
}
export const feeTypeClass = labelsOf(payeeLevels)

/** Whether money of a fee item goes out or comes in (`feeTyp`). */
export const feeDirections = { PAY: '支出', INCOME: '收入' }
/** The same where income comes first. */
export const incomeFirst: Codes = { INCOME: feeDirections.INCOME, PAY: feeDirections.PAY }
