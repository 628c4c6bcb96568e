/*
 * Checks how `useCardCheck` brings an account the bank that its number belongs to. Each test hands
 * over a plain object, begins a check with `start` or `checkLater`, and may change the object
 * before it awaits `finished`. After that the object shows which bank has won: the one entered or
 * the one looked up. The look-up is a mock that answers with one bank unless a test makes it fail.
 */
import { expect, test, vi } from 'vitest'
import { Refusal } from '@/api/refusal'
import { bankBin } from '@/utils/recognition'
import { useCardCheck } from './useCardCheck'

const icbc = '中国工商银行股份有限公司'
vi.mock('@/utils/recognition', () => ({ bankBin: vi.fn(async () => ({ issuingBankNm: icbc })) }))
const keys = { accountNo: 'number', bank: 'bank' }

// A name that fits the card's bank stays as typed, with its branch or in its short form. An empty
// name or that of another bank gives way to the full name.
test.each([
  ['', icbc],
  ['中国工商银行上海分行', '中国工商银行上海分行'],
  ['工商银行上海分行', '工商银行上海分行'],
  ['中国银行上海分行', icbc],
  ['中国农业银行', icbc],
])('a bank typed as "%s" is that of the card as "%s"', async (typed, bank) => {
  const payee = { number: '6222021001123456789', bank: '' }
  const card = useCardCheck(payee, keys)
  card.start()
  // Typed after the check has begun and before its result is awaited.
  payee.bank = typed
  await card.finished()
  expect(payee.bank).toBe(bank)
})

test('a look-up without an answer stops nobody, and is made again', async () => {
  // Both failures are used up by the first two rounds, which leave the bank alone. The third
  // `finished` gets the usual answer.
  vi.mocked(bankBin).mockRejectedValueOnce(new Refusal('系统繁忙')).mockRejectedValueOnce(new Refusal('系统繁忙'))
  const payee = { number: '6222021001123456789', bank: '招商银行' }
  const card = useCardCheck(payee, keys)
  card.start()
  await card.finished()
  card.checkLater()
  await card.finished()
  expect(payee.bank).toBe('招商银行')
  await card.finished()
  expect(payee.bank).toBe(icbc)
})

test.each([
  [{ bank: '工行' }, '工行'],
  [{ branch: '招商银行浦东支行' }, '招商银行'],
  [{}, icbc],
])('whoever chooses %o because nobody could look up the bank ends with %s', async (chosen, bank) => {
  vi.mocked(bankBin).mockRejectedValueOnce(new Refusal('系统繁忙'))
  const payee = { number: '6222021001123456789', bank: '招商银行', branch: '招商银行徐汇支行' }
  // With `place`, a newly chosen branch counts as a choice too: the second row keeps its bank
  // though only `branch` changed.
  const card = useCardCheck(payee, { ...keys, place: ['branch'] })
  card.start()
  Object.assign(payee, chosen)
  await card.finished()
  await card.finished()
  expect(payee.bank).toBe(bank)

  // A fresh start no longer heeds what was chosen before, so all three rows end with the bank of
  // the card.
  card.start()
  await card.finished()
  expect(payee.bank).toBe(icbc)
})

test('only a card that was photographed brings a company its bank, and another kind of account keeps it', async () => {
  const payee = { number: '6222021001123456789', bank: '招商银行', kind: 'company' }
  const card = useCardCheck(payee, keys, { isCard: () => payee.kind === 'person' })
  card.start()
  await card.finished()
  payee.kind = 'person'
  card.checkLater()
  await card.finished()
  expect(payee.bank).toBe('招商银行')

  payee.kind = 'company'
  // `true` marks the number as photographed, so it is looked up although `isCard` says no.
  card.start(true)
  await card.finished()
  expect(payee.bank).toBe(icbc)
})

test('what is typed for a company after a card that nobody could look up is no card', async () => {
  vi.mocked(bankBin).mockRejectedValueOnce(new Refusal('系统繁忙'))
  const payee = { number: '6222021001123456789', bank: '', kind: 'person' }
  const card = useCardCheck(payee, keys, { isCard: () => payee.kind === 'person' })
  card.start(true)
  await card.finished()
  // Compared with the count below, so that earlier look-ups don't matter.
  const calls = vi.mocked(bankBin).mock.calls.length
  // The new number must not inherit the mark of the photographed one.
  Object.assign(payee, { kind: 'company', number: '31050161000000001828', bank: '招商银行' })
  card.checkLater()
  await card.finished()
  expect(vi.mocked(bankBin).mock.calls).toHaveLength(calls)
})

test('an account entered for a company stays for it, though a person can’t be paid on it', async () => {
  // Refuses each look-up from here on, not just the next. Unlike the busy system above, this
  // refusal makes `finished` throw.
  vi.mocked(bankBin).mockRejectedValue(new Refusal('', { data: { code: 'CHNL10018', data: null } }))
  const account = { number: '31050161000000001828', bank: '招商银行' }
  const payee = { ...account, kind: 'company' }
  const card = useCardCheck(payee, keys, { isCard: () => payee.kind === 'person' })
  payee.kind = 'person'
  card.checkLater()
  await expect(card.finished()).rejects.toThrow()
  await expect(card.finished()).rejects.toThrow()
  expect(payee).toMatchObject(account)

  payee.kind = 'company'
  card.checkLater()
  await card.finished()

  payee.kind = 'person'
  // Started while the payee is a person, the number now counts as entered for that person, so the
  // refusal empties both fields.
  card.start()
  await expect(card.finished()).rejects.toThrow()
  expect(payee).toMatchObject({ number: '', bank: '' })
})
