import type { ExpectedFee } from '@/api/loan'

function lineOf({ chargeMode, feeName, formulateDesc, formulate, feeAmt }: ExpectedFee) {
  if (chargeMode === '02') return `${feeName} = ${formulateDesc} = ${formulate} = ${feeAmt}元`
  return chargeMode === '01' ? `${feeName} = ${feeAmt}元` : []
}

/** Expected fees in words, each with how it is computed. */
export const feeLines = (fees: ExpectedFee[] | null | undefined) => (fees ?? []).flatMap(lineOf)
