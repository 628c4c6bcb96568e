/*
 * Supplies sample signers for two companies: people, who share the defaults below, and one firm,
 * which spells out its fields and names a legal representative.
 */
import type { PubBizRelation } from '@/api/frequentSigner'
import type { Owned } from '../core/records'
import { paper } from './photos'

/**
 * "as const" keeps 'P' and 'IDCARD' as literal types instead of plain strings. It is spread first,
 * so QY1003 can replace cerType with 'PASSPORT'.
 */
const person = { type: 'P', cerType: 'IDCARD' } as const

export const sampleSigners = (): (PubBizRelation & Owned)[] => [
  {
    ...person,
    id: 'QY1001',
    compId: 'C1001',
    name: '周海涛',
    certNo: '310104197906180035',
    phone: '13916620418',
    address: '上海市徐汇区漕溪北路398号1102室',
    carFiles: [paper('222')],
  },
  {
    id: 'QY1002',
    compId: 'C1001',
    type: 'C',
    name: '上海捷运汽车租赁有限公司',
    certNo: '91310115MA1K30017X',
    phone: '13817740926',
    legalName: '韩志平',
    legalCardNo: '310115197508230019',
  },
  {
    ...person,
    id: 'QY1003',
    compId: 'C1001',
    cerType: 'PASSPORT',
    name: 'Martin Keller',
    certNo: 'C4F7X19K2',
    phone: '13601830557',
  },
  { ...person, id: 'QY2001', compId: 'C1002', name: '秦雨桐', certNo: '320508199512250046', phone: '18662130977' },
]
