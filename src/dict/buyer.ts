import type { Codes } from './types'

/** Type of buyer (`sellType`). */
export const modelClass: Codes = { P: '个人', C: '企业' }

/** Whether the buyer pays in instalments (`installmentFlg`). */
export const installmentFlgClass: Codes = { N: '否', Y: '是' }

/** Whether the title goes to the buyer himself (`ownerFlg`). */
export const ownerFlgClass: Codes = { Y: '是', N: '否' }
