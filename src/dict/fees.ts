import type { Codes } from './types'

/** What fees are for (`feeTyp`). */
export const feeTypes: Codes = { CAR_EXPENSES: '车辆费用', DAILY_EXPENSES: '日常费用' }

/** When they can be paid (`settleType`). */
export const settlements: Codes = { CASH_SETTLE: '现结', MONTH_SETTLE: '月结' }
