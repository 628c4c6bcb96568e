import type { CustomerLead } from '@/api/share'
import type { Order } from '../cars/record'
import { refuse } from '../core/answer'
import { newestFirst } from '../core/lists'
import { allOwn, findOwn, newNumber, type Owned, only, Records } from '../core/records'
import type { Caller, OfCompany } from '../core/sessions'
import { now } from '../core/time'
import { sampleLeads, visitors } from '../sample/leads'

/** Who has looked at something that a company has shared. */
export interface Lead extends Owned, Omit<CustomerLead, 'carMercNo'> {
  /** when he first came */
  flowerTime: string
  /** the cars that he saw */
  carOrderNos: string[]
}

export const leads = new Records<Lead>('userId', sampleLeads)

export const leadOf = (userId: string, caller: Caller) => findOwn(leads, userId, caller) ?? refuse('客户不存在')

/** Letter by letter. */
export const leadsOf = (caller: OfCompany) =>
  newestFirst(allOwn(leads, caller), 'flowerTime').toSorted((a, b) =>
    a.nameFirstLetter.localeCompare(b.nameFirstLetter),
  )

/** Who has looked at a car. */
export const interestedIn = ({ carOrderNo, compId }: Order) =>
  newestFirst(
    leads.filter((lead) => lead.compId === compId && lead.carOrderNos.includes(carOrderNo)),
    'flowerTime',
  ).map((lead) => only(lead, 'userId', 'userName', 'flowerTime', 'userOrigin', 'belongUsrNm'))

/** Somebody whom the company doesn't know yet has opened a shared page. */
export function addLead(seen: Pick<Lead, 'compId' | 'carOrderNos' | 'belongUsrNm' | 'userUrl' | 'userUrlRemark'>) {
  const known = leads.filter(({ compId }) => compId === seen.compId)
  leads.add({
    ...visitors[known.length % visitors.length]!,
    ...seen,
    userId: newNumber('KH'),
    userOrigin: 'h5',
    flowerSts: '01',
    flowerTime: now(),
  })
}
