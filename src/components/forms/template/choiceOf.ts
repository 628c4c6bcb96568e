import type { Choice } from '@/utils/changes'
import { buyerAccount } from './accountKeys'
import type { Field } from './fieldTypes'

/** The values that one answer to a row gives together; nothing for a row that gives only one. */
export function choiceOf<R>(row: Field<R>): Choice[] {
  if ('region' in row) return [{ names: [row.name, ...Object.values(row.region)] }]
  const account = row.type === 'select-bank' || row.type === 'select-city' ? (row.account ?? buyerAccount) : undefined
  if (account) {
    const { number: _, ...place } = account
    return [{ names: ['selectBankProCity', ...Object.values(place)], account }]
  }
  if (row.type === 'text' && row.account) return [{ names: [row.account.bank], account: row.account }]
  return 'together' in row && row.together ? [{ names: row.together }] : []
}
