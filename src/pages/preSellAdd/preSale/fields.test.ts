/*
 * A company can demand a licence photo, but the demand holds only while the car is still open:
 * once the car is bound its fields are locked, so the same template must let the form pass without
 * the photo.
 */
import { expect, test } from 'vitest'
import { firstMistake } from '@/components/forms/car-form-dynamic/submission'
import { configuredTemplate } from '@/components/forms/template/configured'
import { preSaleFields } from './fields'

test.each([
  ['is still to be named', false, '行驶证不能为空'],
  ['is in stock, so that its papers can’t be added here', true, undefined],
])('a pre-sale without the licence that the company wants, whose car %s', (_, isBound, message) => {
  const fields = configuredTemplate(preSaleFields(isBound), [{ name: 'vehiclePic', isRequired: true }])
  expect(firstMistake(fields, { phone: '13917820034' })?.message).toBe(message)
})
