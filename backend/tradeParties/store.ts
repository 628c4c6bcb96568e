import type { TradeParty } from '@/api/orderOptions'
import type { SignerLink } from '@/api/orderRecord'
import type { AccountState, TradePerson, TradingBody } from '@/api/tradingBody'
import { refuse } from '../core/answer'
import { allOwn, findOwn, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { signByLink } from '../core/signing'
import { sampleParties } from '../sample/tradeParties'
import { letterName } from './letter'

export type PartyForm = Partial<TradingBody & TradePerson>

/** A company or person in whose name cars are bought and sold, and through whom the money flows. */
export interface Party extends Owned {
  id: string
  name: string
  /** "C" a trading body, "P" a trade person */
  traderTyp: 'C' | 'P'
  /** "1" may trade */
  status: '0' | '1'
  account: AccountState
  elecCustId: string
  /** signs the letter by which the party authorises the platform */
  signer: SignerLink
  /** all else that its form holds */
  form: PartyForm
}

export const tradeParties = new Records<Party>('id', sampleParties)

/** As pages show a party of which a record has the number only. */
export const nameOfParty = (id?: string) => tradeParties.get(id ?? '')?.name

export function partyOf(id: string, traderTyp: Party['traderTyp'], caller: Caller) {
  const party = findOwn(tradeParties, id, caller)
  return party?.traderTyp === traderTyp ? party : refuse(traderTyp === 'C' ? '交易主体不存在' : '交易人不存在')
}

signByLink(() =>
  [...tradeParties.values()].map(({ signer }) => ({
    contractName: letterName,
    signers: [signer],
    onSigned: () => undefined,
  })),
)

/** Who can be chosen for a trade: those who have signed their letter. An open account is used on while they sign it anew. */
export const tradersOf = (caller: Caller) =>
  allOwn(tradeParties, caller).filter(({ signer, account }) => signer.signStatus === 'S' || account === '01')

/** The bodies of a company that money can come to. */
export const receivingBodies = (caller: Caller) =>
  tradersOf(caller)
    .filter(({ traderTyp }) => traderTyp === 'C')
    .map(({ id: bodyId, name: bodyName, account }) => ({ bodyId, bodyName, isElectronic: account === '01' }))

/** As the pickers of other pages show it. */
export function asTrader({ id, name, traderTyp, form }: Party): TradeParty {
  const { idCard, accountPhone: phone, socialCreditCode, legalBehalf, behalfCardNo, behalfPhone } = form
  const known = traderTyp === 'C' ? { socialCreditCode, legalBehalf, behalfCardNo, behalfPhone } : { idCard, phone }
  return { id, name, traderTyp, traderName: name, ...known }
}
