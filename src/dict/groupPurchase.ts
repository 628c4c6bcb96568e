import { signingStates } from './partnerCar'
import type { Statuses } from './statuses'
import type { Codes } from './types'

/** How far a group purchase has come (`carCtrlSts`). */
export const purchaseBadges: Statuses = {
  PURC_AUDIT: ['采购审核中', 'primary'],
  PURC_BACK: ['采购回退', 'error'],
  PURC_CANCEL: ['采购取消', 'error'],
  PURC_SIGN: ['采购签约中', 'primary'],
  PURC_PAY: ['采购付款中', 'warning'],
  PURC_C_AUDIT: ['取消审核中', 'primary'],
  PURC_COMPLETE: ['采购完成', 'primary'],
}

/** Those of a cancellation that has been applied for. */
export const cancellationStates: Statuses = {
  PURC_C_AUDIT: ['审核中', 'primary-border'],
  PURC_CANCEL: ['审核通过', 'success-border'],
}

/** What is listed unless other states are asked for. */
export const usualStates = ['PURC_AUDIT', 'PURC_BACK', 'PURC_PAY', 'PURC_SIGN', 'PURC_COMPLETE']

/** How its contract is signed (`signMod`). */
export const signModes: Codes = { '02': '电子签约', '01': '线下签约' }

/** Where the money of one of its payment orders stands (`ordSts`). */
export const payOrderBadges: Statuses = {
  AUDIT_P: ['审核中', 'warning'],
  P: ['财务处理中', 'processing'],
  A: ['付款待申请', 'primary'],
  FINISH: ['付款完成', 'success'],
}

/** A supplementary agreement (`replContSignStatus`). */
export const agreementStates: Statuses = { ...signingStates, SIGN_TO_AUDIT: ['签约审核中', 'warning-border'] }
