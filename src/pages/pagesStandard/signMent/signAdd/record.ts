/*
 * Builds and classifies the signing that the form edits. A new one starts with empty texts and
 * takes its values from the page's query, while a stored one passes through a correction for typ
 * '06'. The purchase check is the base of the payee check, so widening it also changes who is
 * asked for payees.
 */
import type { TradeParty } from '@/api/orderOptions'
import type { SigningForm } from '@/api/signing'
import type { Codes, OptionItem } from '@/dict/types'
import type { QueryOf } from '@/routes'
import { emptyTexts } from '@/utils/emptyTexts'

export type Query = Partial<QueryOf<'pages/pagesStandard/signMent/signAdd/index'>>

/**
 * The defaults stand in only for keys that are undefined, so an empty `type` in the query stays
 * empty and does not become 'C01'.
 */
export const newSigning = ({ type = 'C01', typ = '', carOrderNo = '', carBrand = '' }: Query): SigningForm => ({
  ...emptyTexts(['signInitiatorId', 'tradeBodyId', 'traderPersonId', 'templateCode', 'contractAmt', 'remarks']),
  ...emptyTexts(['ownerAccProperty', 'traderId', 'traderName', 'brokerId', 'traderTyp']),
  modTyp: type,
  typ,
  carOrderNo,
  carBrand,
  conStdFormParams: '',
  contractFormParms: null,
  remarkFormParms: {},
})

/** A broker's purchase is always signed electronically, with all data. */
export const storedSigning = <Signing extends SigningForm>(signing: Signing): Signing =>
  signing.typ === '06' ? { ...signing, modTyp: 'C01' } : signing

export const isPurchase = ({ typ }: { typ?: unknown }) => typ === '03' || typ === '06'

/** Only the electronic contract with all data says whom the company pays for the car. */
export const namesPayees = (signing: { typ?: unknown; modTyp?: unknown }) =>
  isPurchase(signing) && signing.modTyp === 'C01'

const kinds: Codes = { S: '（本人）', P: '（交易人）', C: '（交易主体）' }

/**
 * A `traderTyp` that `kinds` doesn't list leaves the bare name as the label.
 */
export const initiatorOption = ({ id, name, traderTyp }: TradeParty): OptionItem => ({
  value: id,
  label: name + (kinds[traderTyp] ?? ''),
})
