import type { FieldSettings } from '@/components/forms/template/formTemplate'

/** Needed of a seller who signs by link. */
export const whenOnline: FieldSettings = { requiredBy: 'signMod', requiredAtValue: '02' }

/** What the way of signing decides about the seller. It may change after he was entered. */
export const signingBy = (signMod = '') => ({
  signMod,
  /** a company signs by its legal representative */
  legalSignFlg: { '02': 'Y', '01': 'N' }[signMod] ?? '',
})
