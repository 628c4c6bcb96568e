/*
 * Checks what a fee shows, locks, finds missing and sends, by putting the record from `feeRecord`
 * through the fields from `feeTemplate`. Both are given the same data, because the locks are
 * worked out from the raw fee while the conditions for showing a field read the finished record.
 * No page is opened: the form's own helpers are called directly.
 */
import { expect, test } from 'vitest'
import type { FeeItem } from '@/api/feeApplication'
import { nameOf, shownFields } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { changeFormBeforeSubmit, firstMistake } from '@/components/forms/car-form-dynamic/submission'
import { feeRecord, feeTemplate } from './openedFee'

const car = { feeTyp: 'CAR_EXPENSES', carOrderNo: 'OD1' } as const
/**
 * In the order of the template, since the shown names are compared with this as a list.
 */
const all = ['carBrand', 'expenseGroupId', 'feeName', 'feeAmount', 'feeItemFile']

test.each<[string, Partial<FeeItem>, locked: string[], hidden: string[]]>([
  ['a car still to be chosen', { feeTyp: 'CAR_EXPENSES' }, [], []],
  ['a car', car, ['carBrand'], []],
  ['no car', { feeTyp: 'DAILY_EXPENSES' }, [], ['carBrand']],
  ['a group purchase', { feeTyp: 'CAR_EXPENSES', sceneTyp: 'CAR_CTRL' }, ['carBrand'], ['feeItemFile']],
  [
    'the settlement of a partner',
    { ...car, feeCode: 'HC_PAY_31', feeAmount: '20' },
    ['carBrand', 'feeName', 'feeAmount'],
    ['expenseGroupId'],
  ],
  ['a settlement of no amount', { ...car, feeCode: 'HC_PAY_31' }, ['carBrand', 'feeName'], ['expenseGroupId']],
  [
    'the share of a partner',
    { ...car, feeCode: 'HC_PAY_33', feeAmount: '20' },
    ['carBrand', 'feeName'],
    ['expenseGroupId'],
  ],
])('a fee for %s has settled fields and some that are left out', (_, data, locked, hidden) => {
  // The template also holds titles, remarks and times; only the five names above are compared, and
  // a row without a name falls out through the empty string.
  const shown = shownFields(feeTemplate(data), { ...feeRecord({ data }) }).filter((row) =>
    all.includes(nameOf(row) ?? ''),
  )
  expect(shown.map(nameOf)).toEqual(all.filter((name) => !hidden.includes(name)))
  expect(shown.flatMap((row) => (row.disabled ? nameOf(row) : []))).toEqual(locked)
})

test.each([
  ['is settled without its model', car, undefined],
  ['is still to be chosen', { feeTyp: 'CAR_EXPENSES' } as const, '关联车辆不能为空'],
])('a fee whose car %s', (_, data, message) => {
  // The name and the amount are required too, so they are filled in and leave the car as the one
  // possible mistake.
  const fee = { ...feeRecord({ data }), feeName: '停车费', feeAmount: '30' }
  expect(firstMistake(feeTemplate(data), fee)?.message).toBe(message)
})

test('the time of a reconditioning is not sent with a fee of another kind', () => {
  const times = { payApplyBeginTime: '2024-03-08 09:00:00', payApplyEndTime: '2024-03-09 18:00:00' }
  const sent = (expenseGroup: string) =>
    changeFormBeforeSubmit(
      feeTemplate(car),
      { ...feeRecord({ data: { ...car, ...times } }), expenseGroup },
      'kvrsFileDtoList',
    )
  expect(sent('CAR_MAINTENCE')).toMatchObject(times)
  // Both times are shown for CAR_MAINTENCE alone. Hidden for another group, they go out as null
  // although the record still holds them.
  expect(sent('NOT_GROUP')).toMatchObject({ payApplyBeginTime: null, payApplyEndTime: null })
})
