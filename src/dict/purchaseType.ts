import { type CodeOf, codesOf, labelsOf, statusesOf } from './statuses'

const named = {
  joint: ['01', '联合采购'],
  affiliated: ['02', '挂靠采购'],
  own: ['03', '自营采购'],
} as const

/** Whose money a car is bought with (`purcTyp`). */
export const boughtAs = codesOf(named)
export type PurchaseType = CodeOf<typeof boughtAs>
export const purchaseTypes = labelsOf(statusesOf(named))
