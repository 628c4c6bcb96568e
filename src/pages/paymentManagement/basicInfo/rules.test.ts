/*
 * Checks the rules that decide what can be done with a payment order. Each row changes a few
 * fields of one plain order that would pass, so a refusal can be traced to the fields named in the
 * row.
 */
import { expect, test } from 'vitest'
import type { PaymentOrder } from '@/api/paymentManagement'
import type { PaymentState } from '@/dict/payment'
import { isFromApplication, isLaunchable, isReturnable } from './rules'

const order: PaymentOrder = { ordNo: 'FK1', bizScene: '01', jrnType: '00', paySts: 'P' }
/**
 * The order given is kept, and isLaunchable takes the first one as the newest.
 */
const payments = (...states: PaymentState[]) => states.map((paySts) => ({ ...order, paySts }))

test.each<[Partial<PaymentOrder>, boolean]>([
  [{}, true],
  [{ paidAmount: 0 }, false],
  [{ paySts: 'S', jrnType: '01', payRefundSts: '03' }, true],
  [{ paySts: 'PU' }, false],
  [{ payRefundSts: '04' }, false],
  [{ feeType: 'DAILY_EXPENSES' }, false],
  [{ jrnType: '04' }, false],
])('whether the money of %o can be asked back: %s', (more, expected) => {
  // The 5,000 comes before the fields of the row, so a row with paidAmount 0 replaces it and is
  // refused.
  expect(isReturnable({ ...order, paidAmount: 5000, ...more })).toBe(expected)
})

// OS before OU passes while OU before OS does not: a waiting payment blocks another one only if it
// is the newest.
test.each<[Partial<PaymentOrder>, PaymentState[], boolean]>([
  [{}, [], true],
  [{ paySts: 'PU' }, ['OS', 'OU'], true],
  [{}, ['OU', 'OS'], false],
  [{}, ['OC'], false],
  [{}, ['D'], false],
  [{ paySts: 'S' }, ['OS'], false],
  [{ paySts: 'N' }, [], false],
  [{ jrnType: '04' }, ['PR'], false],
  [{ jrnType: '05' }, ['PR'], false],
  [{ payChannelNo: 'JC1' }, [], false],
])('whether %o with payments in %j can have another one: %s', (more, states, expected) => {
  expect(isLaunchable({ ...order, ...more }, payments(...states))).toBe(expected)
})

test('only orders of cars and applications can come from an application for fees', () => {
  const sources = [
    { payChannelSource: '02' },
    { payChannelSource: '011' },
    {},
    { payChannelSource: '02', bizScene: '02' },
  ]
  // Without a source the empty default matches no application, and with bizScene 02 even a fitting
  // source doesn't count.
  expect(sources.map((source) => isFromApplication({ ...order, ...source }))).toEqual([true, true, false, false])
})
