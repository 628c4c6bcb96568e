import type { TradePerson, TradingBody } from '@/api/tradingBody'
import { wholeLink } from '../core/links'
import { contractAddress } from '../documents/contracts'
import { type Party, tradeParties } from './store'

/** What the forms of bodies and persons read alike. */
const shownHolder = ({ id, status, elecCustId, signer, form }: Party) => ({
  ...form,
  isOpenElec: form.isOpenElec ?? ('N' as const),
  status,
  elecCustId,
  contractSignStatus: signer.signStatus as 'P' | 'S',
  contractSignUrl: wholeLink(signer.signSealUrl!),
  authContractPath: signer.signStatus === 'S' ? wholeLink(contractAddress(`SQH-${id}.pdf`)) : '',
})

export const shownBody = (party: Party): TradingBody => ({
  ...shownHolder(party),
  tradeBodyId: party.id,
  compName: party.name,
  incomeSts: party.account,
})

export const shownPerson = (party: Party): TradePerson => ({
  ...shownHolder(party),
  id: party.id,
  name: party.name,
  elecSts: party.account,
})

/** Who trades a car, under the name of a body or that of a person. */
export const traderNames = ({ traderId = '', traderName }: { traderId?: string; traderName?: string }) =>
  tradeParties.get(traderId)?.traderTyp === 'P' ? { tradePersonName: traderName } : { tradeBodyName: traderName }
