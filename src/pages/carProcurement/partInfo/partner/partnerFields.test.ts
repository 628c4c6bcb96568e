/*
 * Checks what a chosen trade party writes into a partner, by calling the field's `takes` directly
 * without a form.
 */
import { expect, test } from 'vitest'
import type { TradeParty } from '@/api/orderOptions'
import type { CarPartner } from '@/api/orderPartner'
import type { PageField } from '@/components/forms/template/fieldTypes'
import { partnerFields } from './partnerFields'

const party = { id: 'T1', name: '安行', traderName: '安行', phone: '13800000001', behalfPhone: '13800000011' }

test.each([
  ['P', party.phone],
  ['C', party.behalfPhone],
] as const)('a partner of type %s is reached by the phone of who acts for him', (traderTyp, phone) => {
  // Some fields may have no `name`, hence the `in` test. Searching by name keeps the test
  // independent of the order of the rows.
  const field = partnerFields().find((one) => 'name' in one && one.name === 'copartnerTraderId')
  const { takes } = field as PageField<CarPartner>
  const picked: TradeParty = { ...party, traderTyp }
  expect(takes!(picked as never, {} as CarPartner)).toEqual({
    name: '安行',
    copartnerTraderId: 'T1',
    copartnerTraderTyp: traderTyp,
    phone,
  })
})
