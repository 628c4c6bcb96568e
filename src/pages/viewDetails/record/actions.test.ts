/*
 * Tests which corrections of an order are offered, by status, tab, role in the order and
 * permissions. Each case builds the list, filters it as the page's buttons are filtered, and
 * compares the names in their order.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test } from 'vitest'
import type { FullOrderRecord } from '@/api/fullRecord'
import type { OrderConfig } from '@/api/orderConfig'
import { hasPermi } from '@/store/permission'
import { useUserStore } from '@/store/user'
import { visibleActions } from '@/utils/bottomActions'
import { recordActions } from './actions'

// Permissions live in the store, so a new one keeps the rights of one case out of the next.
beforeEach(() => setActivePinia(createPinia()))

const everything = ['*:*:*']
const bothSides = { purcPersonFlg: true, sellPersonFlg: true }

// A case holds its title, the situation and the expected names with blanks between them. In the
// last one the rights to the customer source and the instalments change nothing, because both
// belong to the tab of the sale.
test.each<[string, { ordSts: string; tab: string; config?: Partial<OrderConfig>; codes?: string[] }, string]>([
  ['without rights', { ordSts: '14', tab: '出售信息' }, '车辆标签'],
  [
    'who bought and sells it, in stock',
    { ordSts: '09', tab: '出售信息', config: bothSides },
    '车辆标签 采购备注 客户来源 采购员 采购助理 销售助理 预售人',
  ],
  [
    'with all permissions, sold',
    { ordSts: '14', tab: '出售信息', codes: everything },
    '车辆标签 采购备注 销售备注 分期信息 客户来源 采购员 销售助理 预售人 分配销售负责部门',
  ],
  [
    'beside the purchase',
    { ordSts: '101', tab: '采购信息', codes: ['update:car:source', 'update:client:source', 'update:installment:info'] },
    '车辆标签 车辆来源',
  ],
])('%s', (_, { ordSts, tab, config = {}, codes = [] }, names) => {
  // Must come before the list is built, as rights are worked out during the building.
  useUserStore().permissions = codes
  // Filled only as far as building the list needs it.
  const record = { ordBaseInfoVo: { ordSts }, ordCarInfoVo: {}, ordPurcInfoVo: {} } as FullOrderRecord
  // No action is run here, so the callbacks need not do anything.
  const nothing = async () => undefined
  const does = { submit: nothing, reload: nothing, chooseDepartment: nothing }
  const actions = recordActions({ carOrderNo: '1', record, config, tab, ...does })
  // Drops the word for "change" that most names begin with; 分配销售负责部门 has none and stays whole.
  const offered = visibleActions(actions, hasPermi).map(({ name }) => name.replace('修改', ''))
  expect(offered.join(' ')).toBe(names)
})
