import { classesOf, coloursOf, labelsOf, type Statuses } from './statuses'

/** State of the partnership in a car, with the colour of its text. */
export const partnershipStates: Statuses<string> = {
  NO_COPARTNER: ['合车未发起', '#7f8c8d'],
  COPARTNER_AUDIT: ['合车信息审核中', '#8a5300'],
  IN_COPARTNER: ['合车中', '#8a5300'],
  TO_SETTLE_COPARTNER: ['合车待结算', '#0271fd'],
  COPARTNER_CANCEL: ['合车已取消', '#7f8c8d'],
  SETTLE_COPARTNER_AUDIT: ['合车结算审核中', '#8a5300'],
  IN_SETTLE_COPARTNER: ['合车结算打款中', '#8a5300'],
  COPARTNER_DONE: ['合车完成', '#157f43'],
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
export const partnerReceiptStates: Statuses = {
  TO_REC: ['待收款', 'error-border'],
  PART_REC_SUCC: ['部分收款', 'primary-border'],
  REC_SUCC: ['收款成功', 'success-border'],
}
export const recvStatusMap = labelsOf(partnerReceiptStates)
export const recvStatusCSS = classesOf(partnerReceiptStates)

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

/** Approval of one receipt of a partner's money, and how far it has come. */
export const receiptAuditStates: Statuses = {
  TO_AUDIT: ['待审核', 'warning'],
  S: ['审核通过', 'success'],
  F: ['审核拒绝', 'error'],
  C: ['任务撤销', 'canceled'],
}
export const receiptProgress: Statuses = {
  TO_REC: ['待付款', 'warning'],
  RECING: ['收款中', 'warning'],
  REC_SUCC: ['收款成功', 'success'],
  REC_REFUSE: ['收款被拒绝', 'error'],
}

/** A settlement, from its approval to its payment. */
export const settlementStates: Statuses = {
  AUDIT: ['结算审核中', 'warning'],
  AUDIT_S: ['结算审核成功', 'success'],
  AUDIT_F: ['审核失败', 'error'],
  AUDIT_CANCEL: ['结算审核取消', 'canceled'],
  TO_PAY: ['待付款', 'warning'],
  PAY_AUDITING: ['付款审核中', 'warning'],
  PAYING: ['付款中', 'warning'],
  PAY_AUDIT_REFUSE: ['付款审核拒绝', 'error'],
  PAY_AUDIT_CANCEL: ['付款审核取消', 'canceled'],
  PAY_SUCC: ['付款完成', 'success'],
  PAY_REFUSE: ['付款拒绝', 'error'],
  PAY_FAIL: ['付款失败', 'error'],
}
