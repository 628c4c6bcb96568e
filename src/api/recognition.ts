import { endpoint } from './endpoint'

/** A picture is named by the stored path that its upload answered. */
interface Picture {
  filePath: string
}

export interface IdentityCard {
  name: string
  idCardNo: string
  address: string
  issueDate: string
  /** "长期" or a date */
  expirationDate: string
}

/** `picType`: "01" the side with the portrait, "02" the other; `cerType` names a travel permit */
export const identityCard = endpoint<Picture & { picType: string; cerType?: string }, Partial<IdentityCard>>(
  'POST /kvrs/ocr/identityCard',
)
export const bankCard = endpoint<Picture, { bankCardNumber: string }>('POST /kvrs/ocr/bankCard')
/** Looks up the bank of a card number. */
export const cardBin = endpoint<{ bankNo: string }, { issuingBankNm: string }>('POST /kvrs/merc/cardBin')
