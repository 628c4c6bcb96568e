import { Capacitor } from '@capacitor/core'
import { expect, test } from 'vitest'
import { offerUpdate, updateOffer } from './useUpdateCheck'

const installer = { name: 'TrelvoShell', methods: [{ name: 'installPackage' }] }
const version = { isUpdate: true, verDesc: '', verUrl: '', version: '3.6.0' }

test.each([
  { forceUpdate: true, phone: [installer], offer: { enforce: 1, buttonNum: 0 } },
  { forceUpdate: true, phone: [{ ...installer, methods: [] }], offer: { enforce: 0, buttonNum: 2 } },
  { forceUpdate: true, phone: undefined, offer: { enforce: 0, buttonNum: 2 } },
  { forceUpdate: false, phone: [installer], offer: { enforce: 0, buttonNum: 2 } },
])('only a phone that installs packages can be made to: %o', ({ forceUpdate, phone, offer }) => {
  Object.assign(Capacitor, { PluginHeaders: phone })
  offerUpdate({ ...version, forceUpdate }, 'ZD')
  expect(updateOffer.value).toMatchObject(offer)
})
