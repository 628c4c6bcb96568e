import { expect, test } from 'vitest'
import { avatarColor } from './avatarColor'

test.each([
  ['', '#0271fd'],
  ['abc', '#45B7D1'],
  // Its sum needs more than 32 bits.
  ['苏州顺驰二手车行', '#45B7D1'],
])('"%s" stands on %s', (name, color) => {
  expect(avatarColor(name)).toBe(color)
})
