/*
 * Checks `codeOf`: without a code, or with another page's, a page draws its own first chart.
 */
import { expect, test } from 'vitest'
import { codeOf } from './charts'

test.each([
  ['chartDetailMonth', undefined, '05'],
  ['chartDetailYear', '01', '04'],
  ['chartDetailpay', '07', '07'],
])('%s opened for chart %s draws %s', (page, code, drawn) => {
  expect(codeOf(`pages/accountMent/chartStatistics/${page}`, code)).toBe(drawn)
})
