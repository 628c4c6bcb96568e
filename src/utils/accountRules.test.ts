/*
 * Tries new passwords at the edges of the rule: 7, 8, 16 and 17 characters, one kind alone, and an
 * underscore.
 */
import { expect, test } from 'vitest'
import { isPassword } from './accountRules'

test.each([
  ['Trelvo12', true],
  ['1234567a', true],
  ['abcdefgh12345678', true],
  ['abcdefgh123456789', false],
  ['abcde12', false],
  ['12345678', false],
  ['abcdEFGH', false],
  ['Trelvo_12', false],
])('%j as a new password: %s', (text, accepted) => expect(isPassword(text)).toBe(accepted))
