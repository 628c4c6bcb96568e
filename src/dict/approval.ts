import type { Statuses } from './statuses'
import type { Codes } from './types'

/** How far an approval has come. */
export const auditStates: Statuses = {
  TO_AUDIT: ['审核中', 'warning'],
  S: ['审核通过', 'success'],
  F: ['审核拒绝', 'error'],
  C: ['申请撤销', 'canceled'],
  BACK: ['审核回退', 'error'],
}

/** Shown only until the back end's own list of kinds has come; a new kind needs no line here. */
export const auditTypeClass: Codes = {
  70: '车辆采购审核',
  80: '车辆销售审核',
  90: '费用审核',
  100: '采购打款审核',
  110: '寄售合同变更审核',
  120: '车辆交接确认单审核',
  130: '库存状态变更审核',
  140: '价格标记变更审核',
  150: '中介合作协议审核',
}

/** What an approver, or a whole step, has decided. */
export const auditResultClass: Codes = { S: '通过', F: '拒绝', C: '撤销', BACK: '回退' }

/** What an approver can decide, in its colour. */
export const decisions = {
  S: { name: '通过', color: '#157f43' },
  F: { name: '拒绝', color: '#c0392b' },
  BACK: { name: '回退', color: '#c0392b' },
}

/** What was done to a task in place of deciding it. */
export const taskHandleClass: Codes = { taskTransHandle: '转办', frontAddSignHandle: '前加签' }

/** Kinds of approval that decide something here (`ordTaskType`). Back ends have more of them. */
export const approvals = {
  buyTitle: '50',
  saleTitle: '60',
  purchase: '70',
  sale: '80',
  fees: '90',
  payment: '100',
  consignment: '110',
  stockStatus: '130',
  priceMarks: '140',
  recheck: '180',
  groupPurchase: '220',
  groupPurchaseCancellation: '230',
  partners: '310',
  partnerSettlement: '320',
  partnerPayment: '330',
  partnerContract: '340',
  purchaseRemark: '350',
  saleRemark: '360',
  purchaseCancellation: '390',
  saleCancellation: '400',
  preSaleCancellation: '410',
  preSaleContract: '430',
  floorPrice: '450',
  batchSale: '470',
  purchaseDeposit: '510',
  agreement: '530',
  groupPurchaseAgreement: '540',
  workOrder: '560',
} as const
