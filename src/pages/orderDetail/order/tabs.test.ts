/*
 * Checks which tabs an order gets, by its purchase, its partners and the edition.
 */
import { expect, test } from 'vitest'
import type { OrderRecord } from '@/api/orderRecord'
import { tabsOf } from './tabs'

/**
 * A bought car with partners, from which each case changes only what it names.
 */
const orderWith = (fields: Partial<OrderRecord>) =>
  ({ ordSts: '09', purcTyp: '03', partnershipCarFlg: 'Y', ownerAccProperty: 'PUBLIC', ...fields }) as OrderRecord

// An empty flag counts as having partners, since only 'N' rules them out.
test.each<[string, Partial<OrderRecord>, string, string]>([
  ['a car with partners', {}, 'PRO', '订单 复检 合车 整备 过户 收支 票据'],
  ['partners whose purchase isn’t approved yet', { ordSts: '041' }, 'PRO', '订单 复检 整备 过户 收支 票据'],
  ['an order that doesn’t say whether it has partners', { partnershipCarFlg: '' }, 'CKA', '订单 过户 合车 收支'],
  ['the small edition without partners', { partnershipCarFlg: 'N' }, 'CKA', '订单 过户 收支'],
  ['a loan', { purcTyp: '01' }, 'PRO', ''],
])('the tabs of %s', (_, fields, edition, names) => {
  const tabs = tabsOf(orderWith(fields), edition)
  expect(tabs.map(({ name }) => name).join(' ')).toBe(names)
})
