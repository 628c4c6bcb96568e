/*
 * Checks the ratio at the edges of its steps: 50000 still gives 2.5%, one cent more gives 1.5%.
 * Without an amount, or without a field named `sellPriceRatio`, nothing is filled in.
 */
import { expect, test } from 'vitest'
import { ratioFor } from './sellPriceRatio'

const field = (__vModel__: string) => ({ __vModel__, __config__: { tag: 'el-input', label: '比例' } })

test.each([
  ['50000', 'sellPriceRatio', '2.5%'],
  ['50000.01', 'sellPriceRatio', '1.5%'],
  ['100000', 'sellPriceRatio', '1.5%'],
  ['200000', 'sellPriceRatio', '1%'],
  ['200001', 'sellPriceRatio', '0.5%'],
  ['', 'sellPriceRatio', undefined],
  ['50000', 'remark', undefined],
])('An amount of %s in a form with %s gives %s', (amount, key, ratio) => {
  expect(ratioFor({ fields: [field(key)] }, amount)).toEqual(ratio ? { sellPriceRatio: ratio } : {})
})
