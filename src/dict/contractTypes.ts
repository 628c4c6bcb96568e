/*
 * Keeps each kind of contract once, with its code and Chinese name, and derives the codes, their
 * union type and the names by code from that one table.
 */
import { type CodeOf, codesOf, labelsOf, statusesOf } from './statuses'

const named = {
  jointPurchase: ['01', '车辆代采合同'],
  purchase: ['03', '车辆采购合同'],
  sale: ['04', '车辆销售合同'],
  saleDeposit: ['041', '车辆销售定金合同'],
  ending: ['14', '合同解除协议'],
  groupPurchase: ['19', '车辆集采合同'],
  groupPurchaseSupplement: ['191', '集采补充协议'],
  purchaseSupplement: ['21', '采购补充协议'],
  custody: ['22', '车辆代管协议'],
  newPrice: ['31', '采购价变更协议'],
  batchSale: ['33', '批量出售合同'],
  preSale: ['34', '预售合同'],
  partnership: ['35', '合车协议'],
  purchaseDeposit: ['39', '预采定金协议'],
} as const

/** What a contract is about (`contractBusiType`). Back ends may offer more. */
export const contractFor = codesOf(named)
/**
 * Without `as const` on the table, its codes would widen to plain strings.
 */
export type ContractType = CodeOf<typeof contractFor>
export const contractNames = labelsOf(statusesOf(named))
