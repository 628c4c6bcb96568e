import type { BorderedStatusClass, Codes, StatusClass } from './types'

/** State of the partnership in a car. */
export const orderPartStsClass: Codes = {
  NO_COPARTNER: '合车未发起',
  COPARTNER_AUDIT: '合车信息审核中',
  IN_COPARTNER: '合车中',
  TO_SETTLE_COPARTNER: '合车待结算',
  COPARTNER_CANCEL: '合车已取消',
  SETTLE_COPARTNER_AUDIT: '合车结算审核中',
  IN_SETTLE_COPARTNER: '合车结算打款中',
  COPARTNER_DONE: '合车完成',
}

/** Colour of the state's text. */
export const orderPartStsCSS: Codes = {
  NO_COPARTNER: '#7f8c8d',
  COPARTNER_AUDIT: '#f1c40f',
  IN_COPARTNER: '#f1c40f',
  TO_SETTLE_COPARTNER: '#0271fd',
  COPARTNER_CANCEL: '#7f8c8d',
  SETTLE_COPARTNER_AUDIT: '#f1c40f',
  IN_SETTLE_COPARTNER: '#f1c40f',
  COPARTNER_DONE: '#2ecc71',
}

/** State of one partner. */
export const copStatusClass: Codes = {
  IN_PARTNER: '合伙中',
  PARTNER_CANCEL: '合伙已取消',
  IN_SETTLE: '合伙结算中',
  COPARTNER_DONE: '合伙完成',
}

export const copStatusCSS: Record<string, StatusClass> = {
  IN_PARTNER: 'status-warning',
  PARTNER_CANCEL: 'status-canceled',
  IN_SETTLE: 'status-warning',
  COPARTNER_DONE: 'status-success',
}

/** Whether a partner's contribution has come in. */
export const recvStatusMap: Codes = { TO_REC: '待收款', PART_REC_SUCC: '部分收款', REC_SUCC: '收款成功' }

export const recvStatusCSS: Record<string, BorderedStatusClass> = {
  TO_REC: 'status-error-border',
  PART_REC_SUCC: 'status-primary-border',
  REC_SUCC: 'status-success-border',
}

/** Signing of a partner agreement. */
export const carAssessResultClass: Codes = {
  SIGN_TO_AUDIT: '审核中',
  SIGNING: '签约中',
  SIGN_FIN: '签约完成',
  SIGN_AUDIT_REFUSE: '签约审核拒绝',
  SIGN_CANCEL: '签约取消',
}

export const carAssessResultCSS: Record<string, BorderedStatusClass> = {
  SIGN_TO_AUDIT: 'status-warning-border',
  SIGNING: 'status-primary-border',
  SIGN_FIN: 'status-success-border',
  SIGN_AUDIT_REFUSE: 'status-error-border',
  SIGN_CANCEL: 'status-error-border',
}
