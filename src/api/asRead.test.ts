/*
 * Pins down how `asRead` treats fields by their names: null fields vanish, ids, codes and car days
 * become texts of one form, and what no pattern matches passes through.
 */
import { expect, test } from 'vitest'
import { asRead } from './asRead'

test('a field without a value is left to the defaults of who reads it', () => {
  const [{ files = [], seller }] = asRead([{ files: null as never, seller: { name: '王', phone: null as never } }])
  expect(files).toEqual([])
  expect(seller).toStrictEqual({ name: '王' })
  // Null is dropped only as a field of an object; in a list it stays, so that positions hold.
  expect(asRead([null, 0, '', false])).toEqual([null, 0, '', false])
})

test('ids, codes and days of a car have one form, however they come', () => {
  // A `parentId` of 0 means none and stays a number, while a `status` of 0 is a real code and
  // becomes '0'.
  const role = { id: 405, menuIds: [7, '8'], parentId: 0, status: 0, typ: 1, sellerTyp: 2, validFlg: 1 }
  expect(asRead(role)).toEqual({
    id: '405',
    menuIds: ['7', '8'],
    parentId: 0,
    status: '0',
    typ: '1',
    sellerTyp: '2',
    validFlg: '1',
  })
  const car = { firstLicDt: '20200315', carAnnualInspectDueDt: 20270315, carBusinessInsureDueDt: '2026-12-01' }
  expect(asRead({ cars: [car] }).cars).toEqual([
    { firstLicDt: '2020-03-15', carAnnualInspectDueDt: '2027-03-15', carBusinessInsureDueDt: '2026-12-01' },
  ])
  const amounts = { purcPrice: 158000, carTransNum: 2, carReplaceFlg: 0, payDt: '20260315' }
  expect(asRead(amounts), 'the rest stays as it comes').toEqual(amounts)
})
