import type { SignerLink } from '@/api/orderRecord'

/** Seller and buyer; all other signers are the dealer's side. */
export const isOutsider = ({ signerType }: SignerLink) => ['SELLER_SIGN', 'BUYER_SIGN'].includes(signerType)
