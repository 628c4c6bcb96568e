import type { SignerLink } from '@/api/orderRecord'
import { newSigner } from '../core/signing'

export const letterName = '操作授权函'

/** The link by which a party signs the letter that authorises the platform. */
export const newLetter = (authName: string): SignerLink =>
  newSigner({ signerType: 'MERC_SIGN', signerTypeName: '授权方', authName, smsFlag: true })
