/*
 * Checks which source wins when layKnown fills an empty form from the seller's information and a
 * linked car. The same values differ between the sources, so that the expected one shows where it
 * came from.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, test } from 'vitest'
import { emptyForm, layKnown } from './record'

setActivePinia(createPinia())

const car = { carOrderNo: 'OD2', vinNo: 'LSVAA49J132047371', purcPrice: 52_000, replaceCarSellAmt: 90_000 }
/**
 * The salesperson is U2 here and U3 within the buyer; a returned sale must end with U2.
 */
const info = {
  carOrderNo: 'OD1',
  ownerAccProperty: 'PRIVATE',
  salesperson: 'U2',
  replaceCarSellDdtAmt: 40_000,
  buyerInfoVo: {
    perName: '顾晓雯',
    salesperson: 'U3',
    sellAmt: '98000',
    selectBankProCity: '上海--上海',
    accountProvince: '上海',
    carReplaceFlg: 'Y',
  },
}

// In the linked case the stored deduction of 40,000 beats the 30,000 handed over, whereas the
// car's 90,000 replaces the stored price.
test.each([
  ['a new sale takes only the trade', false, undefined, { perName: '', salesperson: '', ownerAccProperty: 'PRIVATE' }],
  [
    'a returned one has its buyer, and who sells the car now',
    true,
    undefined,
    { perName: '顾晓雯', salesperson: 'U2', selectBankProCity: '上海--上海', carReplaceFlg: 'Y', sellAmt: '98000' },
  ],
  [
    'a car that was linked meanwhile brings its price',
    true,
    { purcReplaceCarFlg: 'Y', purcReplaceCarInfo: car, replaceCarSellDdtAmt: 30_000 },
    { replaceVinNo: car.vinNo, sellAmt: 90_000, replaceCarSellAmt: 52_000, replaceCarSellDdtAmt: 40_000 },
  ],
  [
    'one that is linked no more leaves the price',
    true,
    { purcReplaceCarFlg: 'N' },
    { carReplaceFlg: 'N', sellAmt: '98000' },
  ],
])('%s', (_, isReturned, tradeIn, expected) => {
  const form = emptyForm({})
  layKnown(form, { info, tradeIn, isReturned })
  expect(form).toMatchObject(expected)
})
