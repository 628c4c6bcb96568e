/*
 * Checks `narrows` with filters that do and don't differ from one list's own.
 */
import { expect, test } from 'vitest'
import { narrows } from './conditions'

/**
 * Filters below may lack these conditions and still not narrow: only values that a filter adds or
 * changes count.
 */
const own = { states: ['BOUGHT', 'SOLD'], cancelled: 'N', vinNo: '', byMonth: true }

test.each([
  ['the own one', own, false],
  ['one that is empty in other words', { vinNo: undefined, period: ['ALL'], days: [], byMonth: false }, false],
  ['the same codes in another order', { states: ['SOLD', 'BOUGHT'] }, false],
  ['a further condition', { ...own, vinNo: 'LSV' }, true],
  ['a range from 0', { ageFrom: 0 }, true],
  ['another choice than its own', { ...own, cancelled: 'Y' }, true],
])('a list is narrowed by %s: %o → %s', (_, filter, isNarrow) => expect(narrows(filter, own)).toBe(isNarrow))
