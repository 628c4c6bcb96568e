/*
 * Checks two rules over a small menu tree: granting a menu also grants its ancestors, and
 * unticking one also unticks its descendants.
 */
import { expect, test } from 'vitest'
import type { RoleMenu } from '@/api/role'
import { grantedMenus, menuRows, tickedAfter } from './grantedMenus'

const menu = (id: string, ...children: RoleMenu[]): RoleMenu => ({ id, label: id, children })
/**
 * The tree is app with cars (buy, sell) and money, and beside it office.
 */
const rows = menuRows([menu('app', menu('cars', menu('buy'), menu('sell')), menu('money')), menu('office')])

test.each([
  ['a menu brings all above it', ['buy'], ['buy', 'cars', 'app']],
  ['each one is there once', ['cars', 'buy', 'sell'], ['cars', 'app', 'buy', 'sell']],
  ['a group is granted without what lies in it', ['app', 'office'], ['app', 'office']],
  ['nothing', [], []],
])('%s', (_, ticked, granted) => {
  expect(grantedMenus(rows, ticked)).toEqual(granted)
})

test.each([
  ['unticking a menu unticks all below it', ['app', 'cars', 'buy', 'money'], 'app', []],
  ['its neighbours and those above it stay', ['app', 'cars', 'buy', 'money'], 'cars', ['app', 'money']],
])('%s', (_, before, unticked, left) => {
  const ticked = before.filter((id) => id !== unticked)
  expect(tickedAfter(rows, before, ticked)).toEqual(left)
  // The same step backwards: ticking a menu again adds just that one and doesn't tick what lies
  // below it.
  expect(tickedAfter(rows, ticked, before)).toEqual(before)
})
