/*
 * Runs transfersOf over a table of order status, kind of purchase, rights and cancel status, and
 * compares the transfers it shows. The names whose flag is true are joined with a space, so ''
 * stands for no transfer at all.
 */
import { expect, test } from 'vitest'
import type { OrderStatus } from '@/dict/orderStatus'
import { transfersOf } from './transfers'

const buyer = { buys: true, sells: false }
const seller = { buys: false, sells: true, mayPass: true }
const both = { buys: true, sells: true, mayPass: true }
const consigned = 'DELETGATE_SELL'

test.each<[OrderStatus, string, Parameters<typeof transfersOf>[1], string, string?]>([
  ['07', consigned, seller, 'carEndorseSts'],
  ['07', 'PUBLIC', { buys: false, sells: false }, ''],
  ['073', consigned, seller, 'carEndorseSts'],
  ['09', 'PUBLIC', buyer, 'carEndorseSts'],
  ['09', 'PUBLIC', seller, ''],
  ['10', consigned, both, 'carTransSts'],
  ['10', 'PUBLIC', { ...both, mayPass: undefined }, 'carEndorseSts'],
  ['15', 'PUBLIC', both, 'carTransSts'],
  ['13', 'PUBLIC', seller, 'carEndorseSts carTransSts'],
  ['101', consigned, buyer, ''],
  ['10', 'PUBLIC', both, '', 'P'],
])('at %s a car bought as %s shows to %o: %s', (ordSts, ownerAccProperty, rights, shown, sellCancelStatus = '') => {
  const transfers = Object.entries(transfersOf({ ordSts, ownerAccProperty, sellCancelStatus }, rights))
  // Names come in the order of the returned object: status 13 has to give 'carEndorseSts
  // carTransSts', and the reverse order would fail.
  expect(transfers.flatMap(([name, isShown]) => (isShown ? name : [])).join(' ')).toBe(shown)
})
