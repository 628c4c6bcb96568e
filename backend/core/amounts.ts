import type { Amount } from '@/api/amount'

/** Adds amounts in cents, so that no fraction of one gets lost. */
export const sumOf = (amounts: Amount[]) =>
  amounts.reduce<number>((cents, amount) => cents + Math.round(Number(amount) * 100), 0) / 100
