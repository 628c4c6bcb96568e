import type { GroupPurchaseSeller } from '@/api/groupPurchase'

/** Needed of a seller who signs by link. */
export const whenOnline = { required: ({ signMod }: GroupPurchaseSeller) => signMod === '02' }

/** What the way of signing decides about the seller. It may change after he was entered. */
export const signingBy = (signMod = '') => ({
  signMod,
  /** a company signs by its legal representative */
  legalSignFlg: { '02': 'Y', '01': 'N' }[signMod] ?? '',
})
