import type { ExpectedFee } from '@/api/loan'
import { moneyText } from './format'

function lineOf({ chargeMode, feeName, formulateDesc, formulate, feeAmt }: ExpectedFee) {
  const amount = `${moneyText(feeAmt)}元`
  if (chargeMode === '02') return [feeName, formulateDesc, formulate, amount].filter(Boolean).join(' = ')
  return chargeMode === '01' ? `${feeName} = ${amount}` : []
}

/** Expected fees in words, each with how it is computed. */
export const feeLines = (fees: ExpectedFee[] | null | undefined) => (fees ?? []).flatMap(lineOf)
