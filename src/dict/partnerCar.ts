import { classesOf, coloursOf, labelsOf, type Statuses } from './statuses'

/** State of the partnership in a car, with the colour of its text. */
export const partnershipStates: Statuses<string> = {
  NO_COPARTNER: ['合车未发起', '#7f8c8d'],
  COPARTNER_AUDIT: ['合车信息审核中', '#f1c40f'],
  IN_COPARTNER: ['合车中', '#f1c40f'],
  TO_SETTLE_COPARTNER: ['合车待结算', '#0271fd'],
  COPARTNER_CANCEL: ['合车已取消', '#7f8c8d'],
  SETTLE_COPARTNER_AUDIT: ['合车结算审核中', '#f1c40f'],
  IN_SETTLE_COPARTNER: ['合车结算打款中', '#f1c40f'],
  COPARTNER_DONE: ['合车完成', '#2ecc71'],
}
export const orderPartStsClass = labelsOf(partnershipStates)
export const orderPartStsCSS = coloursOf(partnershipStates)

/** State of one partner. */
export const partnerStates: Statuses = {
  IN_PARTNER: ['合伙中', 'warning'],
  PARTNER_CANCEL: ['合伙已取消', 'canceled'],
  IN_SETTLE: ['合伙结算中', 'warning'],
  COPARTNER_DONE: ['合伙完成', 'success'],
}
export const copStatusClass = labelsOf(partnerStates)
export const copStatusCSS = classesOf(partnerStates)

/** Whether a partner's contribution has come in. */
export const receiptStates: Statuses = {
  TO_REC: ['待收款', 'error-border'],
  PART_REC_SUCC: ['部分收款', 'primary-border'],
  REC_SUCC: ['收款成功', 'success-border'],
}
export const recvStatusMap = labelsOf(receiptStates)
export const recvStatusCSS = classesOf(receiptStates)

/** Signing of a partner agreement. */
export const signingStates: Statuses = {
  SIGN_TO_AUDIT: ['审核中', 'warning-border'],
  SIGNING: ['签约中', 'primary-border'],
  SIGN_FIN: ['签约完成', 'success-border'],
  SIGN_AUDIT_REFUSE: ['签约审核拒绝', 'error-border'],
  SIGN_CANCEL: ['签约取消', 'error-border'],
}
export const carAssessResultClass = labelsOf(signingStates)
export const carAssessResultCSS = classesOf(signingStates)
