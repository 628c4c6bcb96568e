import type { PartnerPayeeRecord } from '@/api/partner'
import { refuse } from '../core/answer'
import { findOwn, type Owned, Records, without } from '../core/records'
import type { Caller } from '../core/sessions'
import { payeesOfFrequentPartners } from '../sample/frequentPartners'
import { payeesOfPartners } from '../sample/partnerships'
import { orders } from './store'

/** Who is paid for partners. Each belongs to one partner: of a car, or of those that the company keeps. */
export const partnerPayees = new Records<PartnerPayeeRecord & Owned>('id', () => [
  ...payeesOfPartners([...orders.values()]),
  ...payeesOfFrequentPartners(),
])

export const partnerPayeeOf = (id: string, caller: Caller) =>
  findOwn(partnerPayees, id, caller) ?? refuse('收款人不存在')

export const shownPayee = (payee: PartnerPayeeRecord & Owned): PartnerPayeeRecord => without(payee, 'compId')

/** Those of a partner that haven't been deleted. */
export const payeesAmong = (ids: string[] = []) => ids.flatMap((id) => partnerPayees.get(id) ?? []).map(shownPayee)

/** What is left of a choice without payees that have gone, or that are others'. */
export const ownPayees = (ids: string[] = [], caller: Caller) => ids.filter((id) => findOwn(partnerPayees, id, caller))
