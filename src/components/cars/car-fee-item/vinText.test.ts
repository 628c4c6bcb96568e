/*
 * Holds that a given car count wins over the number of VINs listed.
 */
import { expect, test } from 'vitest'
import { vinText } from './vinText'

test.each([
  ['V1,V2,V3', 5, 'V1 等5辆车'],
  ['V1,V2,V3', undefined, 'V1 等3辆车'],
  ['V1', 1, 'V1'],
  [undefined, undefined, ''],
])('the cars %s of %s read %s', (vins, carNum, text) => expect(vinText(vins, carNum)).toBe(text))
