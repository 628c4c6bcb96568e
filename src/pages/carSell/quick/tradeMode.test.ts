/*
 * Checks by table that the company's switch matters for brokered cars, and that trader type and
 * trade mode can forbid the change too.
 */
import { expect, test } from 'vitest'
import { mayChangeQuickly } from './tradeMode'

test.each([
  ['PUBLIC', 'P', 'true', true],
  ['PRIVATE', 'C', 'false', true],
  ['PRIVATE', 'C', 'true', false],
  ['PRIVATE', 'P', 'false', false],
  ['DELETGATE_SELL', 'C', 'false', false],
])('a %s car of a trader of type %s, with the switch at %s', (ownerAccProperty, traderTyp, flag, may) => {
  expect(mayChangeQuickly({ carOrderNo: 'CO1', ownerAccProperty, traderTyp }, flag)).toBe(may)
})
