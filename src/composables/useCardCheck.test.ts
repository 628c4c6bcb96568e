import { expect, test, vi } from 'vitest'
import { Refusal } from '@/api/refusal'
import { bankBin } from '@/utils/recognition'
import { useCardCheck } from './useCardCheck'

vi.mock('@/utils/recognition', () => ({ bankBin: vi.fn(async () => ({ issuingBankNm: '中国工商银行' })) }))

test.each([
  ['', '中国工商银行'],
  ['中国工商银行上海分行', '中国工商银行上海分行'],
  ['工商银行上海分行', '工商银行上海分行'],
  ['中国银行上海分行', '中国工商银行'],
  ['中国农业银行', '中国工商银行'],
])('a bank typed as "%s" is that of the card as "%s"', async (typed, bank) => {
  const payee = { number: '6222021001123456789', bank: '' }
  const card = useCardCheck(payee, { accountNo: 'number', bank: 'bank' })
  card.start()
  payee.bank = typed
  await card.finished()
  expect(payee.bank).toBe(bank)
})

test('an account entered for a company stays for it, though a person can’t be paid on it', async () => {
  vi.mocked(bankBin).mockRejectedValue(new Refusal('', { data: { code: 'CHNL10018', data: null } }))
  const account = { number: '31050161000000001828', bank: '招商银行' }
  const payee = { ...account, kind: 'company' }
  const card = useCardCheck(payee, { accountNo: 'number', bank: 'bank' }, { isCard: () => payee.kind === 'person' })
  payee.kind = 'person'
  card.checkLater()
  await expect(card.finished()).rejects.toThrow()
  await expect(card.finished()).rejects.toThrow()
  expect(payee).toMatchObject(account)

  payee.kind = 'company'
  card.checkLater()
  await card.finished()

  payee.kind = 'person'
  card.start()
  await expect(card.finished()).rejects.toThrow()
  expect(payee).toMatchObject({ number: '', bank: '' })
})
