/*
 * Supplies two lists that belong together: partners, and the payees they refer to by the ids in
 * recInfoIdList. An id named by a partner needs a payee with that id and the same compId in the
 * second list. Both lists are made anew at each call.
 */
import type { FrequentPartner, PartnerPayeeRecord } from '@/api/partner'
import type { Owned } from '../core/records'
import { companyPayee, knownPayee, simplePayee } from './partnerPayees'

/**
 * The payees themselves are left out, because a partner carries only their ids.
 */
type Kept = Omit<FrequentPartner, 'recInfoList'> & Owned

const inner = { compId: 'C1001', copartnerTyp: 'INNER' }
/**
 * Spread first in an entry, so that later values win: HZ2001 starts from this and then sets compId
 * to C1002.
 */
const outer = { compId: 'C1001', copartnerTyp: 'OUTER' }

/** Partners that a company keeps for its next cars: with one payee, with as many as there can be, with none. */
export const sampleFrequentPartners = (): Kept[] => [
  {
    ...inner,
    id: 'HZ1001',
    name: '周敏',
    phone: '13800000011',
    copartnerTraderId: 'T112',
    copartnerTraderTyp: 'P',
    recInfoIdList: ['HZSK1001'],
  },
  {
    ...outer,
    id: 'HZ1002',
    name: '周海涛',
    phone: '13916620418',
    recInfoIdList: ['HZSK1002', 'HZSK1003', 'HZSK1004'],
  },
  { ...outer, id: 'HZ1003', name: '苏州工业园区恒达商贸有限公司', phone: '', recInfoIdList: ['HZSK1005'] },
  { ...outer, id: 'HZ1004', name: '林婉清', phone: '13601830557', recInfoIdList: [] },
  { ...outer, id: 'HZ2001', compId: 'C1002', name: '秦雨桐', phone: '18662130977', recInfoIdList: ['HZSK2001'] },
]

export const payeesOfFrequentPartners = (): (PartnerPayeeRecord & Owned)[] => [
  { ...knownPayee('周敏'), id: 'HZSK1001', compId: 'C1001' },
  { ...simplePayee('周海涛'), id: 'HZSK1002', compId: 'C1001' },
  { ...knownPayee('沈国强'), id: 'HZSK1003', compId: 'C1001' },
  { ...companyPayee('上海捷运汽车租赁有限公司'), id: 'HZSK1004', compId: 'C1001' },
  { ...companyPayee('苏州工业园区恒达商贸有限公司'), id: 'HZSK1005', compId: 'C1001' },
  { ...simplePayee('秦雨桐'), id: 'HZSK2001', compId: 'C1002' },
]
