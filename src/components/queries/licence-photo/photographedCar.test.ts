/*
 * Takes two photos in a row into one record and compares what is left of the first. The record
 * also holds a field that no photo fills, which must survive all cases.
 */
import { expect, test } from 'vitest'
import type { ReadLicence } from '@/api/recognition'
import { photographedCar } from './photographedCar'

/**
 * Empty readings are left out, so they can't overwrite what an earlier photo told.
 */
const takes = ({ vinNo, registerDate }: ReadLicence) => ({
  ...(vinNo && { vinNo }),
  ...(registerDate && { firstLicDt: registerDate }),
})
const first = { vinNo: 'LSVCC6A48JN109999', carNo: '沪A11111', engineNo: 'B1', registerDate: '20200315' }

// In the first case the plates differ and no VIN was read, so the old VIN and date go. The plate's
// VIN differs too, in its last digit, but isPlate skips the comparison and the date stays.
test.each<[string, Partial<ReadLicence>, boolean, object]>([
  ['the licence of another car without its VIN', { carNo: '沪A22222' }, false, { vinNo: '', firstLicDt: '' }],
  ['a second photo of the licence', { carNo: '沪A11111' }, false, { vinNo: first.vinNo, firstLicDt: '20200315' }],
  ['the VIN plate', { vinNo: 'LSVCC6A48JN109998' }, true, { vinNo: 'LSVCC6A48JN109998', firstLicDt: '20200315' }],
])('what a form holds after %s', (_, second, isPlate, after) => {
  const car = { vinNo: '', firstLicDt: '', carProp: '' }
  const take = photographedCar(car, takes)
  take(first)
  car.carProp = '02'
  take({ vinNo: '', ...second }, isPlate)
  expect(car).toEqual({ ...after, carProp: '02' })
})
