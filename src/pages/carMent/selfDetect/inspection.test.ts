/*
 * Checks that the defaults which begin fills in leave the text of enteredIn as it was, while a
 * status set by hand changes it and survives a second begin.
 */
import { expect, test } from 'vitest'
import { begin, enteredIn, newInspection } from './inspection'

test('a look at a category changes nothing, a mark does', () => {
  const category = newInspection().find(({ detectType }) => detectType === 'accidentInspection')!
  const before = enteredIn(category)
  begin(category)
  expect(enteredIn(category)).toBe(before)
  category.items[0]!.status = 'severe'
  begin(category)
  expect(enteredIn(category)).not.toBe(before)
  expect(category.items.map(({ status }) => status).slice(0, 2)).toEqual(['severe', 'normal'])
})
