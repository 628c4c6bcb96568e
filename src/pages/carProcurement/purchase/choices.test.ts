/*
 * Checks what one choice in the purchase form changes elsewhere, case by case. Each case lays a
 * state over an empty purchase, applies the answer of `changesBy` and compares only the fields
 * that the case names.
 */
import { expect, test } from 'vitest'
import type { PurchaseApplication, StoredPurchase } from '@/api/purchase'
import { changesBy } from './choices'
import { emptyPurchase, layOver } from './record'

const linked = { replaceCarOrderNo: 'CO1', replaceCarPurcDdtAmt: '20000', replaceDisabled: true }
const exchange = { carReplaceFlg: 'Y', ...linked }
const noExchange = { carReplaceFlg: 'N', replaceCarOrderNo: '', replaceCarPurcDdtAmt: '', replaceDisabled: false }
const trade = { traderId: 'T101', traderName: '安行名车', brokerId: 'T102', templateCode: 'M1', contractFormParms: {} }
const noTrade = { traderId: '', traderName: '', brokerId: '', templateCode: '', contractFormParms: '' }
const company = { signSaleVo: { sellerTyp: '02', legalSignFlg: 'N', sellerName: '捷运租赁' } }

// The columns are title, chosen field, its new value, the state before and the fields expected
// after.
test.each<[string, keyof PurchaseApplication, string, StoredPurchase, StoredPurchase]>([
  ['another mode ends the trade, not the exchange', 'ownerAccProperty', 'PUBLIC', trade, noTrade],
  ['an exchange outlasts another mode', 'ownerAccProperty', 'PERSONAL', exchange, exchange],
  [
    'a car that is linked makes it an exchange',
    'ownerAccProperty',
    'PUBLIC',
    { replaceCarOrderNo: 'CO1' },
    { carReplaceFlg: 'Y' },
  ],
  ['the usual broker takes part again', 'ownerAccProperty', 'PRIVATE', trade, { ...noTrade, brokerId: 'T109' }],
  [
    'a consigned car comes from a person, for no other car and without partners',
    'ownerAccProperty',
    'DELETGATE_SELL',
    { ...exchange, ...company, partnershipCarFlg: 'Y' },
    { ...noExchange, partnershipCarFlg: 'N', signSaleVo: { sellerTyp: '01', sellerName: '捷运租赁' } },
  ],
  ['no exchange, no car for it', 'carReplaceFlg', 'N', { ...exchange, carReplaceFlg: 'N' }, noExchange],
  ['online the legal person signs', 'purcSignMethod', 'ONLINE', company, { signSaleVo: { legalSignFlg: 'Y' } }],
  ['on paper nobody signs online', 'purcSignMethod', 'OFFLINE', {}, { signSaleVo: { legalSignFlg: 'N' } }],
  ['another department has other parties', 'deptId', 'D2', trade, { ...trade, traderName: '' }],
  ['any other choice leaves the trade alone', 'fuelTyp', '04', { ...trade, ...exchange }, { ...trade, ...exchange }],
])('%s', (_, name, value, before, after) => {
  const record = emptyPurchase()
  layOver(record, before)
  // The chosen value goes to `changesBy` but is not written to the record. That is why the case
  // for `carReplaceFlg` already has "N" in its state before: the field has no rule of its own, so
  // the flag is read from the record. "T109" is the usual broker and may only turn up for the mode
  // PRIVATE; the other modes leave the broker empty.
  layOver(record, changesBy(name, value, record, 'T109'))
  expect(record).toMatchObject(after)
})
