import type { PayeeRow } from '@/api/payee'

/** Who is paid, with his bank and the end of his account's number, or with all of it. */
export const payeeText = ({ recName, acctBnk, acctNo }: PayeeRow, wholeNumber = false) =>
  `${recName ?? ''}（${acctBnk ?? ''} ${(acctNo ?? '').slice(wholeNumber ? 0 : -4)})`
