import type { Statuses } from './statuses'
import type { Codes } from './types'

/** The approval of a supplementary contract (`carAssessResult`). */
export const auditResults: Statuses = {
  TO_AUDIT: ['审核中', 'warning-border'],
  S: ['审核通过', 'success-border'],
  F: ['审核拒绝', 'error-border'],
  BACK: ['审核回退', 'error-border'],
  CANCEL: ['审核取消', 'error-border'],
  C: ['审核取消', 'error-border'],
}

/** Its signing (`contractStatus`). */
export const signingResults: Statuses = {
  S: ['签约完成', 'success-border'],
  P: ['签约中', 'warning-border'],
  CANCEL: ['签约取消', 'error-border'],
}

/** How far the signing of an agreement has come. One that isn't valid any more was cancelled, or ended by another. */
export const signingOf = ({
  contractValidFlg,
  contractStatus,
}: {
  contractValidFlg?: string
  contractStatus?: string
}) => (contractValidFlg === '0' ? 'CANCEL' : contractStatus)

/** The application for its fees (`feeStatus`). */
export const agreementFeeStatuses: Statuses = {
  P: ['审核中', 'warning'],
  TO_PAY: ['待打款', 'canceled'],
  S: ['打款成功', 'success'],
  REFUSE: ['打款拒绝', 'error'],
}

/** Who signs (`signatoryType`). */
export const signatoryTypes: Codes = { P: '个人', C: '企业' }
