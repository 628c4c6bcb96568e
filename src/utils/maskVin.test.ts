/*
 * Runs whole VINs and edge cases through the mask: ten characters are the fewest that get stars.
 */
import { expect, test } from 'vitest'
import { maskVin } from './maskVin'

test.each([
  ['LSVAA4187E2123456', 'LSVA***123456'],
  ['LSVAA41876', 'LSVA***A41876'],
  ['LSV123456', 'LSV123456'],
  ['车架 LSVAA4187E2123456', '车架 LSVA***123456'],
])('%s is shown as %s', (vin, shown) => expect(maskVin(vin)).toBe(shown))
