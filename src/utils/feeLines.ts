import type { ExpectedFee } from '@/api/loan'
import { moneyText } from './format'

function lineOf({ chargeMode, feeName, formulateDesc, formulate, feeAmt }: ExpectedFee) {
  if (chargeMode === '02') return `${feeName} = ${formulateDesc} = ${formulate} = ${moneyText(feeAmt)}元`
  return chargeMode === '01' ? `${feeName} = ${moneyText(feeAmt)}元` : []
}

/** Expected fees in words, each with how it is computed. */
export const feeLines = (fees: ExpectedFee[] | null | undefined) => (fees ?? []).flatMap(lineOf)
