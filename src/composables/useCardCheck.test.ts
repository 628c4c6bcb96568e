import { expect, test, vi } from 'vitest'
import { useCardCheck } from './useCardCheck'

vi.mock('@/utils/recognition', () => ({ bankBin: async () => ({ issuingBankNm: '中国工商银行' }) }))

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
