import type { Payee } from '@/api/payee'

interface Words {
  /** all of the account's number in place of its end */
  whole?: boolean
  bracket?: '（' | '('
}

/** Who is paid, with his bank and the number of his account. */
export const payeeText = (
  { name, bank, accountNo }: Partial<Pick<Payee, 'name' | 'bank' | 'accountNo'>>,
  { whole, bracket = '（' }: Words = {},
) => `${name ?? ''}${bracket}${bank ?? ''} ${(accountNo ?? '').slice(whole ? 0 : -4)})`
