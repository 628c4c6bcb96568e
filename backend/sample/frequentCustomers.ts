/*
 * Builds sample customers of company C1002. Each one starts from a blank record over which its own
 * values are laid, and gets its papers as a separate list. Every call makes new customers and
 * records, but the files of the identity card are shared between them.
 */
import type { FrequentCustomer } from '@/api/frequentCustomer'
import type { FileRecord } from '@/api/files'
import type { Owned } from '../core/records'
import { paper } from './photos'

/** Somebody with whom a company often signs, with his papers by the names that the back end has for them. */
export interface Customer extends Owned {
  id: string
  record: FrequentCustomer
  files: FileRecord[]
}

/**
 * What a customer doesn't state stays an empty text instead of being undefined, and compTyp stays
 * 'P'. KH2003 gives three values and takes all others from here, while KH2002 sets compTyp to 'C'.
 */
const nobody: FrequentCustomer = {
  compTyp: 'P',
  name: '',
  idCard: '',
  phone: '',
  idCardStDate: '',
  idCardEdDate: '',
  acctNo: '',
  acctBnk: '',
  compCode: '',
  legalNm: '',
  legalIdCard: '',
  legalPhone: '',
  sellerRecBrBank: '',
  sellerRecBrBankNo: '',
}

const customer = (id: string, record: Partial<FrequentCustomer>, files: FileRecord[] = []): Customer => ({
  id,
  compId: 'C1002',
  record: { ...nobody, ...record },
  files,
})

/**
 * fileType comes after the spread, so these names win over any that paper sets.
 */
const identityCard = [
  { ...paper('143'), fileType: 'idCardPos' },
  { ...paper('144'), fileType: 'idCardOpp' },
]

export const sampleCustomers = () => [
  customer(
    'KH2001',
    {
      name: '钱志远',
      idCard: '320504198706120031',
      phone: '13812700456',
      idCardStDate: '2018-03-20',
      idCardEdDate: '2038-03-20',
      acctNo: '6222021102009876543',
      acctBnk: '中国工商银行',
      acctBnkPhone: '13812700456',
    },
    identityCard,
  ),
  customer(
    'KH2002',
    {
      compTyp: 'C',
      name: '苏州工业园区恒达商贸有限公司',
      compCode: '91320594MA1P20018T',
      idCardStDate: '2017-08-01',
      idCardEdDate: '长期',
      legalNm: '俞海燕',
      legalIdCard: '320503197911020028',
      legalPhone: '13915501822',
      acctNo: '1102020409000123456',
      acctBnk: '中国工商银行',
    },
    [{ ...paper('152'), fileType: 'businessLicense' }, ...identityCard],
  ),
  customer('KH2003', { name: '秦雨桐', idCard: '320508199512250046', phone: '18662130977' }),
]
