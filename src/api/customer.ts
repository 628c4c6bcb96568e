import { endpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'

/** Somebody who may buy a car. */
export interface CrmCustomer {
  custNo: string
  /** "P" a person, "C" a company */
  custTyp: string
  custNm: string
  custPhone: string
  /** "S", "A" or "B" */
  custLevel?: string
  custAddr?: string
  /** id of a configured source */
  custSource?: string
  custSourceRemark?: string
  createByName?: string
  createTime?: string
  updateTime?: string
}

/** A customer as a contact person, under field names of their own. */
export interface ContactPerson extends Pick<CrmCustomer, 'custNm' | 'custPhone' | 'custLevel' | 'custSource'> {
  /** "1" a person, "2" a company */
  custType: string
  /** "01" has a pre-sale, "02" has bought */
  followSts?: string
  address?: string
  sourceRemark?: string
}

export const customerAdd = endpoint<Omit<CrmCustomer, 'custNo'> | ContactPerson, CrmCustomer>('POST /crm/customer/add')
export const customerEdit = endpoint<CrmCustomer | (ContactPerson & Pick<CrmCustomer, 'custNo'>), CrmCustomer>(
  'PUT /crm/customer/edit',
)
export const customerDetail = endpoint<string, CrmCustomer>('GET /crm/customer/detail/')
export const customerList = pageEndpoint<PageRequest & { searchValue?: string }, CrmCustomer>('GET /crm/customer/list')
