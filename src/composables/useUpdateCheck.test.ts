/*
 * Fakes the platform that Capacitor reports, makes an offer from one version and reads the result
 * from the shared `updateOffer`.
 */
import { Capacitor } from '@capacitor/core'
import { expect, test, vi } from 'vitest'
import { offerUpdate, updateOffer } from './useUpdateCheck'

const version = { isUpdate: true, verDesc: '', verUrl: '', version: '3.6.0' }

test.each([
  { forceUpdate: true, phone: 'android', offer: { enforce: 1, buttonNum: 0 } },
  { forceUpdate: true, phone: 'ios', offer: { enforce: 0, buttonNum: 2 } },
  { forceUpdate: true, phone: 'web', offer: { enforce: 0, buttonNum: 2 } },
  { forceUpdate: false, phone: 'android', offer: { enforce: 0, buttonNum: 2 } },
])('only a phone that installs packages can be made to: %o', ({ forceUpdate, phone, offer }) => {
  vi.spyOn(Capacitor, 'getPlatform').mockReturnValue(phone)
  offerUpdate({ ...version, forceUpdate }, 'ZD')
  // `toMatchObject` compares just the two listed fields, so the title, text and address are left
  // open.
  expect(updateOffer.value).toMatchObject(offer)
})
