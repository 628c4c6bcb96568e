/*
 * Tests the rules for the keypad's text, its complaints and the word for an amount's size as plain
 * functions.
 */
import { expect, test } from 'vitest'
import { magnitude } from './magnitude'
import { complaint, press } from './keypad'

// Keys are pressed one by one from the text 0, with "<" for back. In 1.2.3 the second point is
// ignored, which gives 1.23.
test.each([
  ['00', '0'],
  ['05', '5'],
  ['0.5', '0.5'],
  ['1.2.3', '1.23'],
  ['1.239', '1.23'],
  ['1234567890123', '12345678901'],
  ['7<', '0'],
  ['12.<<', '1'],
])('the keys %s give %s', (keys, text) => {
  expect([...keys].reduce((before, key) => press(before, key === '<' ? 'back' : key, 2), '0')).toBe(text)
})

// A limit of 0 means none. The text "0." counts as zero and passes only where zero is allowed.
test.each([
  ['0.000', 100, false, '输入不能为0'],
  ['0.', 100, true, ''],
  ['100', 100, false, ''],
  ['100.01', 100, false, '输入不能超过100'],
  ['9999999999', 0, false, ''],
])('%s with the limit %s, zero allowed: %s', (text, limit, canBeZero, message) => {
  expect(complaint(text, limit, canBeZero)).toBe(message)
})

// Only digits before the point count, without leading zeros or the sign: 12345.6 has five, hence
// 万.
test.each([
  ['', ''],
  ['99.99', ''],
  ['007', ''],
  ['12345.6', '万'],
  ['-12345', '万'],
  ['123456789012', '千亿'],
  ['1234567890123', ''],
])('the magnitude of "%s" is "%s"', (amount, word) => {
  expect(magnitude(amount)).toBe(word)
})
