import type { AccountState, TradePerson, TradingBody } from '@/api/tradingBody'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { wholeLink } from '../core/links'
import { allOwn, newNumber } from '../core/records'
import type { Caller } from '../core/sessions'
import { newLetter } from './letter'
import { type Party, type PartyForm, tradeParties } from './store'

type Sent = TradingBody | TradePerson
type Kind = Party['traderTyp']

/** A person's form has an empty name of a company. */
const nameIn = ({ compName, name }: PartyForm) => compName || name || ''
const numberIn = ({ socialCreditCode, idCard }: PartyForm) => socialCreditCode || idCard

/** What the letter says: who authorises the platform, and where the money goes. */
const letterOf = (name: string, form: PartyForm) =>
  [name, form.bankName, form.accountBnkNm, form.openAccBank, form.accountSubLbnkNm]
    .concat(form.accountNo, form.bankCardNo)
    .map((text) => text || '')
    .join()

const wantedAccount = ({ isOpenElec }: PartyForm): AccountState => (isOpenElec === 'Y' ? '04' : '-1')

function checked({ kvrsFileDtoList, ...sent }: Sent, kind: Kind, caller: Caller, own?: Party): PartyForm {
  const form: PartyForm = { ...sent, kvrsFileDtoList: readGroups(kvrsFileDtoList) }
  if (!nameIn(form).trim() || !numberIn(form)) refuse('请完善信息后再提交')
  const isSame = (other: Party) => other !== own && other.traderTyp === kind && numberIn(other.form) === numberIn(form)
  if (allOwn(tradeParties, caller).some(isSame)) refuse(kind === 'C' ? '该交易主体已存在' : '该交易人已存在')
  return form
}

/** Takes a new party, which has to sign its letter first. */
export function addParty(sent: Sent, kind: Kind, caller: Caller) {
  const form = checked(sent, kind, caller)
  const name = nameIn(form)
  const { signer } = tradeParties.add({
    compId: caller.company.id,
    id: newNumber('T'),
    name,
    traderTyp: kind,
    status: '1',
    account: wantedAccount(form),
    elecCustId: newNumber('DZ'),
    signer: newLetter(name),
    form,
  })
  return { contractSignUrl: wholeLink(signer.signSealUrl!) }
}

/** Takes the changes of a party. Tells whether its letter no longer says what holds. */
export function changeParty(party: Party, sent: Sent, caller: Caller) {
  const form = checked(sent, party.traderTyp, caller, party)
  const isOutdated = letterOf(nameIn(form), form) !== letterOf(party.name, party.form)
  const wanted = wantedAccount(form)
  // An account that could not be opened is tried once more.
  if (party.account === '03') party.account = wanted === '04' ? '02' : wanted
  else if (['04', '-1'].includes(party.account)) party.account = wanted
  Object.assign(party, { form, name: nameIn(form) })
  return isOutdated
}

/** The same where another letter is signed then. */
export function changeWithLetter(party: Party, sent: Sent, caller: Caller) {
  if (!changeParty(party, sent, caller)) return { isSignFLg: 'N' as const }
  party.signer = newLetter(party.name)
  return { isSignFLg: 'Y' as const, contractSignUrl: wholeLink(party.signer.signSealUrl!) }
}

/** A letter that a person has signed holds on. */
export const changePerson = (person: Party, sent: Sent, caller: Caller) =>
  void (person.signer.signStatus === 'S' ? changeParty : changeWithLetter)(person, sent, caller)

export function openAccount(party: Party) {
  if (party.signer.signStatus !== 'S') refuse('请先完成操作授权函签署')
  if (party.account !== '04') refuse('当前状态不支持开户')
  party.account = '02'
}

export function switchParty(party: Party, status: string) {
  if (party.account !== '01') refuse('电子账户尚未开通')
  party.status = status === '1' ? '1' : '0'
}
