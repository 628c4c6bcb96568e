import type { FieldSettings } from '@/components/forms/template/formTemplate'

/** Needed for an electronic signature only. */
export const whenOnline: FieldSettings = { requiredBy: 'purcSignMethod', requiredAtValue: 'ONLINE' }

/** What the way of signing decides about the seller: electronically a company signs by its legal representative. */
export const signingBy = (purcSignMethod: string) => ({
  purcSignMethod,
  legalSignFlg: purcSignMethod === 'ONLINE' ? 'Y' : 'N',
})
