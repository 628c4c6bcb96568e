/*
 * Checks which chosen values survive when one list of options replaces another.
 */
import { expect, test } from 'vitest'
import { remaining } from './useChoices'

const options = (...values: (string | number)[]) => values.map((value) => ({ label: String(value), value }))

// '1' goes with its option, while '9' was in neither list and stays.
test.each([
  ['1', options('1', '2'), options('2'), ''],
  ['1', options(1, 2), options(1), '1'],
  ['9', options('1'), options('2'), '9'],
  [['1', '2', '9'], options('1', '2'), options('2'), ['2', '9']],
  [null, options('1'), [], null],
])('%o, offered by %o and then by %o, is %o', (value, before, now, kept) =>
  expect(remaining(value, before, now)).toEqual(kept),
)
