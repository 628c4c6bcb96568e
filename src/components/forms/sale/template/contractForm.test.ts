/*
 * Checks which fields of the car given in exchange are demanded, through the first mistake found
 * in the configured contract form. The base sale has no mistake, so each message comes from the
 * one field that a row empties. A linked purchase or a changed sale locks these fields, and what
 * can't be entered must not be demanded.
 */
import { expect, test } from 'vitest'
import type { FieldConfig } from '@/api/appForm'
import { firstMistake } from '@/components/forms/car-form-dynamic/submission'
import { configuredTemplate } from '@/components/forms/template/configured'
import type { SaleForm } from '../record'
import { contractForm } from './contractForm'

/**
 * The price of the other car is required by this wish alone; the deduction already is by its own
 * row.
 */
const configs: FieldConfig[] = [
  { name: 'sellReplacePurcPrice', isRequired: true },
  { name: 'replaceCarSellDdtAmt', isRequired: true },
]
const sale: Partial<SaleForm> = {
  sellAmt: '98000',
  installmentFlg: 'N',
  carReplaceFlg: 'Y',
  purcReplaceCarOrderNo: 'OD2',
  sellReplacePurcPrice: '52000',
  replaceCarSellDdtAmt: '20000',
}
const noCar = { purcReplaceCarOrderNo: '' }
const noPrice = { sellReplacePurcPrice: '' }
const noDeduction = { replaceCarSellDdtAmt: '' }
/**
 * The page type by which the form tells a stored sale that is being changed from a new one.
 */
const isChanged = { pageType: 'sellEdit' }
const isLinked = { sellReplaceAllowUptFlg: 'N' }

test.each<[string, Partial<SaleForm>, string?]>([
  ['a car in exchange', {}],
  ['none, of which no purchase knows', noCar, '置换车信息不能为空'],
  ['one that its purchase has linked', { ...noCar, ...isLinked }],
  ['none in a sale that is changed, which can’t get one', { ...noCar, ...isChanged }],
  ['a car without the price that the company wants', noPrice, '采购车金额(元)不能为空'],
  ['the same in a sale that is changed, which can’t get it', { ...noPrice, ...isChanged }],
  ['a car that takes nothing off', noDeduction, '销售抵扣金额(元)不能为空'],
  ['the same as its purchase has linked it', { ...noDeduction, ...isLinked }],
])('what is said to a sale with %s', (_, changes, message) => {
  // The wishes are laid over the rows before the check, as the price's message depends on them.
  const rows = configuredTemplate(contractForm, configs)
  expect(firstMistake(rows, { ...sale, ...changes })?.message).toBe(message)
})

test.each<[string, FieldConfig[], string?]>([
  ['can do without the deduction', [{ name: 'replaceCarSellDdtAmt', isRequired: false }]],
  ['has said nothing of it', [], '销售抵扣金额(元)不能为空'],
])('a company that %s', (_, wishes, message) => {
  const rows = configuredTemplate(contractForm, wishes)
  expect(firstMistake(rows, { ...sale, ...noDeduction })?.message).toBe(message)
  // Whatever the company wishes, a deduction that the purchase has linked is not demanded.
  expect(firstMistake(rows, { ...sale, ...noDeduction, ...isLinked })).toBeUndefined()
})
