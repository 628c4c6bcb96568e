/*
 * Checks both pure functions of the picker by tables: a query against the exact request it gives,
 * and a trade mode against its tabs in order. toEqual also fails on a field too many, so a
 * PERSONAL request may not carry bodyStatus.
 */
import { expect, test } from 'vitest'
import { requestOf, tabsOf } from './tradeParties'

test.each([
  [
    { type: 'PERSONAL', classify: 'fee', qryPerson: 'U1' },
    { qryPerson: 'U1', deptId: null },
  ],
  [
    { type: 'PUBLIC', classify: 'fee', brokerId: 'T1' },
    { ownerAccProperty: '', eliminateTradeBodyId: 'T1', bodyStatus: '1' },
  ],
  [
    { type: 'PRIVATE', deptId: 'D1' },
    { ownerAccProperty: 'PRIVATE', eliminateTradeBodyId: '', qryPerson: null, deptId: 'D1', qryAllFlag: 'N' },
  ],
])('%o asks for the parties that may be chosen', (query, request) => {
  expect(requestOf(query)).toEqual(request)
})

test.each([
  ['PUBLIC', ['交易主体']],
  ['PERSONAL', ['交易人']],
  ['CUSTOM_PRIV', ['全部', '交易主体', '交易人']],
  [undefined, ['全部', '交易主体', '交易人']],
])('trade mode %s offers %o', (mode, names) => {
  expect(tabsOf(mode).map(({ name }) => name)).toEqual(names)
})
