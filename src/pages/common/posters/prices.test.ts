/*
 * Checks in which order the texts of a price come on an iPhone and elsewhere.
 */
import { afterEach, expect, test } from 'vitest'
import { sys } from '@/platform/device'
import { priceTexts } from './prices'

const { platform } = sys()
// The platform is changed on an object that calls of sys() share, so it must be put back for later
// tests.
afterEach(() => void (sys().platform = platform))

test('an iPhone shows the exact price first, then those that tell more; elsewhere the order of the reply holds', () => {
  const texts = { a: 'X万', b: '12.X万', c: '9万', d: '1X.XX万' }
  expect(priceTexts(texts)).toEqual(['X万', '12.X万', '9万', '1X.XX万'])
  sys().platform = 'ios'
  // An exact 9万 counts as 99; the others count their known digits, 2, 1 and 0.
  expect(priceTexts(texts)).toEqual(['9万', '12.X万', '1X.XX万', 'X万'])
  expect(priceTexts()).toEqual([])
})
