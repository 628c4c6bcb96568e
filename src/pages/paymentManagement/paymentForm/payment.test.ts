/*
 * Checks the rules of the payment forms without rendering them. `payModes` and `modesForPayee`
 * give the modes on offer, `started` turns a stored payment into the form's first state, and
 * `demandsOn` lists what must be filled in before it can be sent. The last is held against the
 * rows of the same form, so that rules and rows can't drift apart. Handling, launching and
 * batching are the kinds of form that the cases run through.
 */
import { expect, test } from 'vitest'
import type { PaymentOrder } from '@/api/paymentManagement'
import { nameOf, shownFields } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { dateTime } from '@/utils/format'
import { type Choices, withoutPayer } from './paymentFields'
import { batching, demandsOn, handling, launching, type PaymentKind, started } from './paymentKinds'
import { batchRows, handlingRows, launchingRows } from './paymentRows'
import { type CompanyModes, modesForPayee, payModes } from './payModes'
import type { LoadedChoice } from './usePayers'

const payment: PaymentOrder = { ordNo: 'ZF1', bizScene: '01', jrnType: '00', paySts: 'OU' }
/**
 * Joined in sequence, so the expected texts also fix the order in which modes are offered.
 */
const codes = (modes: ReturnType<typeof payModes>) => modes.map(({ value }) => value).join(' ')

/**
 * "POS_PAY" has no entry in `configured` and drops out, which is why four names give at most three
 * modes.
 */
const all = ['HTB_PAY', 'ELEC_PAY', 'POS_PAY', 'OFFLINE_PAY']
// A payment with mode "06" keeps only "06", unless its `purcTyp` is "03". With "05" stored and
// only "ELEC_PAY" configured, "06" is offered first and "05" is appended, as the stored mode must
// stay available. Without `compPayConfigs` the modes of fees apply.
test.each<[string, Parameters<typeof payModes>[0], CompanyModes, string]>([
  ['a new payment', { payMode: '' }, { compPayConfigs: all }, '07 06 05'],
  ['one that began electronically', { payMode: '06' }, { compPayConfigs: all }, '06'],
  ['a purchase that is settled anew', { payMode: '06', purcTyp: '03' }, { compPayConfigs: all }, '07 06 05'],
  ['one without electronic accounts', { payMode: '' }, { compPayConfigs: all, isElectronicClosed: true }, '07 05'],
  ['one by hand, which isn’t configured', { payMode: '05' }, { compPayConfigs: ['ELEC_PAY'] }, '06 05'],
  ['fees', {}, {}, '07 06 05'],
  ['fees without electronic accounts', {}, { isElectronicClosed: true }, '07 05'],
  ['fees of somebody known by his account', { payeeLevel: 'SIMPLE', receBankAcctNo: '6222' }, {}, '07 06 05'],
  ['fees of somebody without an account', { payeeLevel: 'SIMPLE' }, {}, '05'],
])('%s may be paid in these modes', (_, record, company, modes) => {
  expect(codes(payModes(record, company))).toBe(modes)
})

test.each([
  ['complete', { payeeLevel: 'COMPLETE', receBankAcctNo: '' }, '06 07'],
  ['known by his account only', { payeeLevel: 'SIMPLE', receBankAcctNo: '6222' }, '06 07 05'],
  ['without an account', { payeeLevel: 'SIMPLE', receBankAcctNo: '' }, '05'],
] as const)('a payee who is %s adds and takes away modes', (_, payee, modes) => {
  // Starts from "06" alone. The bank's "07" is added for whoever can be paid there, then "05" for
  // a payee known by his account only; without an account everything gives way to "05".
  const offered = payModes({ payMode: '06' }, { compPayConfigs: all })
  expect(codes(modesForPayee(offered, payee))).toBe(modes)
})

// An empty mode means that the user has to choose. "05" comes up where the payee can or should be
// paid by hand, and for a new payment also where `payOpenElecFlag` isn't "Y".
test.each([
  ['one payment', handling, { payeeLevel: 'SIMPLE' as const }, '05'],
  ['one payment', handling, { payeeKind: '00' }, '05'],
  ['one payment', handling, { payeeKind: '04' }, '06'],
  ['one payment', handling, { purcTyp: '03' }, ''],
  ['one payment', handling, { purcTyp: '03', payMode: '05' }, '05'],
  ['a new payment', launching, { payOpenElecFlag: 'Y' }, '06'],
  ['a new payment', launching, { payOpenElecFlag: '' }, '05'],
  ['a new payment', launching, { payOpenElecFlag: 'Y', purcTyp: '03', payMode: '05' }, ''],
  ['a new payment', launching, { payOpenElecFlag: 'Y', payeeKind: '04' }, '05'],
  ['a new batch', batching, { payeeKind: '00', payMode: undefined }, '05'],
  ['a new batch', batching, { payeeLevel: 'SIMPLE' as const, receBankAcctNo: '6222' }, '06'],
  ['a new batch', batching, { payeeLevel: 'SIMPLE' as const }, '05'],
])('%s starts in a mode', (_, kind, record, payMode) => {
  // The record is spread last and replaces "06" even with an explicit undefined, as in the first
  // case of a batch.
  const stored = { ...payment, payMode: '06', ...record } as PaymentOrder
  expect(started(stored, kind, {}).payMode).toBe(payMode)
  // With electronic accounts closed, "06" can't be the start and becomes empty; the other results
  // stay as they are.
  expect(started(stored, kind, { isElectronicClosed: true }).payMode).toBe(payMode === '06' ? '' : payMode)
})

test('a payment that starts in another mode than it had does not tell who would have paid it', () => {
  const stored: PaymentOrder = { ...payment, payMode: '07', bankDeposit: '01', htbPayId: 'H1' }
  expect(started(stored, handling, {})).toMatchObject({ payMode: '07', htbPayId: 'H1' })
  // "SIMPLE" without an account number allows only "05", so the bank and its account, which
  // belonged to "07", have to be emptied.
  const byHand = started({ ...stored, payeeLevel: 'SIMPLE' }, handling, {})
  expect(byHand).toMatchObject({ payMode: '05', bankDeposit: '', htbPayId: '' })
})

test('what the bank has refused is paid at another time', () => {
  const refused: PaymentOrder = { ...payment, payMode: '07', paymentTime: '2020-01-05 10:00:00' }
  // Taken before the call, so the new time can't be earlier. Comparing texts works because they
  // run from the year down to the second; an equal second is fine.
  const before = dateTime()
  expect(started(refused, batching, {}).paymentTime! >= before).toBe(true)
})

/**
 * The rows need only an empty set of options here, hence the cast for the rest of a loaded choice.
 */
const nobody = { options: [] } as unknown as LoadedChoice
const choices: Choices = { modes: [], types: [], asksAccount: true, names: nobody, accounts: nobody, parties: nobody }
/**
 * Keyed by the kind itself, so that a case finds the rows of the form whose demands it checks.
 */
const rowsOf = new Map([
  [handling, handlingRows(choices)],
  [launching, launchingRows(choices, [])],
  [batching, batchRows(choices)],
])

/**
 * Complete for handling, like the two below; a case then takes away or changes a value to provoke
 * one message.
 */
const byHand = { payMode: '05' as const, paymentType: 'CAR_PAY', accId: 'A3' }
const byBank = {
  payMode: '07' as const,
  paymentType: 'CAR_PAY',
  payAmount: '100.00',
  bankDeposit: '01',
  htbPayId: 'H1',
}
const electronic = { payMode: '06' as const, accId: 'A1' }

// The last column is the first message, or undefined if nothing is missing. Against an amount of
// 100.00 a balance of 99.99 is too little and "100" is enough. 0 is a known balance and fails,
// while an empty text or null means unknown and passes. Too little balance is told before a
// missing bank.
test.each<[PaymentKind, Partial<PaymentOrder> & { balance?: unknown }, string | undefined]>([
  [handling, { payMode: '' }, '请选择付款方式'],
  [handling, { ...byHand, paymentType: '' }, '请选择款项类型'],
  [handling, { ...byHand, accId: '' }, '请选择账户名称'],
  [handling, { ...electronic, jrnType: '04', feeType: 'DAILY_EXPENSES' }, '请选择付款方'],
  [handling, { ...electronic, jrnType: '04', feeType: 'CAR_EXPENSES' }, undefined],
  [handling, { ...byBank, balance: 99.99, bankDeposit: '' }, '当前账户可用余额不足'],
  [handling, { ...byBank, balance: '100' }, undefined],
  [handling, { ...byBank, balance: 0 }, '当前账户可用余额不足'],
  [handling, { ...byBank, balance: '' }, undefined],
  [handling, { ...byBank, balance: null }, undefined],
  [handling, { ...byBank, bankDeposit: '', htbPayId: '' }, '请选择开户银行'],
  [handling, { ...byBank, htbPayId: null as unknown as string }, '请选择付款账户'],
  [launching, byHand, '请选择收款人'],
  [launching, { ...byHand, recId: 'SK1' }, '请输入付款金额'],
  [batching, { payMode: '05' }, '请选择账户名称'],
  [batching, { payMode: '06' }, undefined],
])('what is missing is told at a row that can be filled in: %#', (kind, { balance, ...record }, told) => {
  const known = { asksAccount: true, balance: balance as string }
  const order = { ...payment, ...record }
  // The demands are in order of importance to the user: the first unmet one counts, and the empty
  // array leaves name and message undefined if all are met.
  const [name, , message] = demandsOn(order, kind, known).find(([, met]) => !met) ?? []
  expect(message).toBe(told)
  // Hidden and disabled rows don't count, since a message about one of them would leave the user
  // stuck.
  const open = shownFields(rowsOf.get(kind)!, order).filter(({ disabled }) => !disabled)
  if (name) expect(open.map((row) => nameOf(row))).toContain(name)
})

test.each([
  ['a car', '00', 'CAR_EXPENSES', false],
  ['a group purchase', '00', 'DAILY_EXPENSES', true],
  ['fees of a car', '04', 'CAR_EXPENSES', true],
])('whose electronic account pays for %s can be told', (_, jrnType, feeType, isAsked) => {
  // Only the purchase of a car with car expenses hides the row; a change of either code brings it
  // back.
  expect(withoutPayer.showWhen({ ...payment, payMode: '06', jrnType, feeType })).toBe(isAsked)
})
