/*
 * Holds the statuses of a car order in one table and derives from it the codes under readable
 * keys, their union type, the names and the colours. A status added to the table reaches these by
 * itself. `beingBought` and `searchedStatuses` are picked by hand, so a new status has to be put
 * there separately.
 */
import { classesOf, type CodeOf, codesOf, labelsOf, statusesOf } from './statuses'

/**
 * Neither a code's value nor its place here tells when an order passes it: '101' stands last, yet
 * `searchedStatuses` has it between '10' and '14'.
 */
const named = {
  entered: ['00', '已录入'],
  submitted: ['01', '订单已提交', 'primary'],
  inAssessment: ['02', '车辆评估中', 'primary'],
  assessmentReturned: ['03', '评估回退', 'error'],
  purchaseToConfirm: ['04', '采购待确认', 'warning'],
  purchaseInApproval: ['041', '采购审核中', 'warning'],
  purchaseReturned: ['042', '采购审核回退', 'error'],
  dealerSigning: ['05', '车商待签约', 'primary'],
  dealerPaying: ['06', '车商待付款', 'primary'],
  purchaseSigning: ['061', '采购签约中', 'primary'],
  paying: ['07', '经销商打款中', 'primary'],
  buyTitleToSubmit: ['071', '买入过户信息待提交', 'primary'],
  buyTitleInApproval: ['072', '买入过户信息审核中', 'warning'],
  buyTitleReturned: ['073', '买入过户信息审核回退', 'error'],
  toSell: ['09', '车辆待出售', 'primary'],
  saleInApproval: ['091', '销售审核中', 'warning'],
  saleReturned: ['092', '销售审核回退', 'error'],
  selling: ['10', '车辆销售中', 'primary'],
  saleTitleToSubmit: ['11', '卖出过户信息待提交', 'primary'],
  saleTitleInApproval: ['12', '卖出过户信息审核中', 'warning'],
  settling: ['13', '售车款结算中', 'primary'],
  done: ['14', '订单完成', 'success'],
  saleTitleReturned: ['15', '卖出过户信息审核回退', 'error'],
  cancelled: ['16', '订单取消', 'canceled'],
  assessmentRefused: ['17', '评估拒绝', 'error'],
  expired: ['18', '已超期', 'canceled'],
  disposed: ['19', '已处置', 'primary'],
  consignmentSettling: ['101', '寄售结算中', 'primary'],
} as const

/** Status of a car order (`ordSts`). */
export const at = codesOf(named)
export type OrderStatus = CodeOf<typeof at>

/** A car is still being bought, in the order in which that goes. */
export const beingBought: OrderStatus[] = [
  at.submitted,
  at.inAssessment,
  at.assessmentReturned,
  at.purchaseToConfirm,
  at.purchaseInApproval,
  at.purchaseReturned,
  at.dealerSigning,
  at.dealerPaying,
  at.purchaseSigning,
]

/**
 * Compares whole codes, so '101' doesn't count as '10'. Without any statuses to compare, the
 * result is false.
 */
export const isAt = ({ ordSts }: { ordSts: OrderStatus }, ...statuses: OrderStatus[]) => statuses.includes(ordSts)

export const orderStatuses = statusesOf(named)

/**
 * For lookup by code, not for ordered lists: JavaScript walks keys such as '10' before '01'.
 */
export const ordStsClass = labelsOf(orderStatuses)
export const ordStsColor = classesOf(orderStatuses)

/** Those that are worth looking for, in the order in which an order passes them. */
export const searchedStatuses = [
  at.submitted,
  at.purchaseInApproval,
  at.purchaseReturned,
  at.purchaseSigning,
  at.paying,
  at.toSell,
  at.saleInApproval,
  at.saleReturned,
  at.selling,
  at.consignmentSettling,
  at.done,
  at.cancelled,
].map((value) => ({ value, label: ordStsClass[value]! }))

export default ordStsClass
