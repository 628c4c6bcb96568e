interface Signing {
  purcSignMethod?: string
}

/** Needed for an electronic signature only. */
export const whenOnline = { required: ({ purcSignMethod }: Signing) => purcSignMethod === 'ONLINE' }

/** What the way of signing decides about the seller: electronically a company signs by its legal representative. */
export const signingBy = (purcSignMethod: string) => ({
  purcSignMethod,
  legalSignFlg: purcSignMethod === 'ONLINE' ? 'Y' : 'N',
})
