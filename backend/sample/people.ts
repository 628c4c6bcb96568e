import type { ProductCode, RingSwitch } from '@/api/company'
import { Records } from '../core/records'

export interface Company {
  id: string
  name: string
  shortName: string
  phone: string
  productCode: ProductCode
  /** dealer type */
  type: string
  config: Record<string, string>
}

export interface User {
  id: string
  name: string
  phone: string
  compIds: string[]
  deptId: string
  manager: boolean
  /** what the user does for the company; a manager does everything */
  roles: string[]
  permissions: string[]
  /** permissions on the management back end */
  mngPermissions: string[]
  /** hash of the password's digest; none until the first password is set */
  password?: string
  /** the next sign-in needs a second proof */
  risky?: boolean
  /** the WeChat account that signs the user in */
  weixin?: string
  ringSwitch?: RingSwitch
  /** what the user has set up in the app, by kind */
  configs?: Record<string, string>
  /** why the user wants the account deleted */
  leaving?: string
}

const config = { POS_RECEIVE_LIMIT: '50000', PAYEE_TYPE: '01' }

export const companies = new Records<Company>('id', () => [
  {
    id: 'C1001',
    name: '安行名车（上海）有限公司',
    shortName: '安行名车',
    phone: '02152340001',
    productCode: 'PRO',
    type: 'A',
    // Somebody else checks what the finance department pays. Its cars may be offered to other dealers' customers.
    config: { ...config, PAY_CHECK: 'Y', SHARE_CAR_SOURCE_FLAG: 'Y' },
  },
  {
    id: 'C1002',
    name: '苏州顺驰二手车经纪有限公司',
    shortName: '顺驰二手车',
    phone: '051268880002',
    productCode: 'STD',
    type: 'A',
    config,
  },
])

/** What a buyer may do who decides nothing. */
export const buyer = [
  'carPurcInfo:car',
  'car:enter:remark',
  'car:info:edit',
  'car:fee:register',
  'orderPurc:detail',
  'orderSell:detail',
  'contact:purcPerson',
  'add:salveApply',
  'salvepurc:submit',
  'salvepurc:update',
  'cancel:salveOrder',
]

/** What a salesperson may do. */
export const seller = [...buyer, 'quick:sellcar']

/** The password Trelvo123 as the app sends it, hashed. */
export const samplePassword = 'c53a0606ab3060249c301664518d6cb4da9e210e6d34d79d7e796419c6cc8b40'

const everything = ['*:*:*']

/** What a manager does for his company, and may do. */
export const managing = {
  manager: true,
  roles: ['PURC', 'SELLER'],
  permissions: everything,
  mngPermissions: everything,
}

export const users = new Records<User>('id', () => [
  {
    id: 'U1',
    name: '陈立',
    phone: '13800000001',
    compIds: ['C1001', 'C1002'],
    deptId: 'D10',
    ...managing,
    password: samplePassword,
  },
  {
    id: 'U2',
    name: '王一帆',
    phone: '13800000002',
    compIds: ['C1001'],
    deptId: 'D11',
    manager: false,
    roles: ['PURC'],
    permissions: buyer,
    mngPermissions: ['ordDtPurchase:paySingle'],
    password: samplePassword,
  },
  {
    id: 'U3',
    name: '沈佳',
    phone: '13800000003',
    compIds: ['C1002'],
    deptId: 'D20',
    ...managing,
    password: samplePassword,
  },
])
