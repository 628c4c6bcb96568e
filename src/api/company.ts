import { endpoint, listEndpoint, optionalEndpoint } from './endpoint'

export interface CompanyProfile {
  carMercNm: string
  compPhone: string
  compId: string
  compLogoUrl: string
  compShortName: string
  compName: string
  avatar: string
  /** "Z" names a dealer type with pages of its own */
  carMercType: string
  productCode: ProductCode
  /** set for a manager of the company */
  mngFlg: string
  carUsrId: string
  deptId: string
  mobileNo: string
  permissions: string[]
  /** "PURC" buys, "SELLER" sells */
  roleList?: string[]
}

/** The company's edition: "STD" standard, "PRO" and "CKA" full. */
export type ProductCode = 'STD' | 'PRO' | 'CKA'

export interface MenuEntry {
  /** route with its query; "sign" and "finance" name guarded services */
  path: string
  /** key or address of the icon; some keys have a way of their own */
  component?: string
  hidden?: boolean
  meta: { title: string }
}

export interface ConfigEntry {
  typNm: string
  configVal: string
}

export interface CompanyBinding {
  compId: string
  /** the company's short name and its edition */
  shortNameWithProduct: string
}

export const userCompInfoQuery = endpoint<void, CompanyProfile>('POST /kvrs/cus/userCompInfoQuery')
export const getRouters = listEndpoint<void, { children?: MenuEntry[] }>('POST /kvrs/cus/getRouters')
/** The permissions stand beside the reply's code, not in its data. */
export const getInfoMngApp = endpoint<void, { permissions?: string[] }>('GET /getInfo', { isPC: true, whole: true })
export const getRoutersMngApp = endpoint<object>('GET /getRouters', { isPC: true })
export const queryConfigList = listEndpoint<void, ConfigEntry>('GET /kvrs/pub/queryConfigList')
export const configQuery = endpoint<object>('POST /kvrs/tenant/appTenant/configQuery')

export const compBindList = optionalEndpoint<void, { mercCompRspVoList: CompanyBinding[] }>(
  'POST /cust/merc/compBind/listQuery',
)
export const compSwitch = endpoint<{ compId: string }, { token: string; mngToken?: string }>(
  'POST /kvrs/cus/compSwitch',
)

/** Spoken notifications. A user who never set them has no `id`. */
export interface RingSwitch {
  id?: string
  configValue: 'Y' | 'N'
}

export const ringSwitchDetail = optionalEndpoint<void, RingSwitch>('GET /customer/config/ringSwitchDetail')
export const ringSwitchSet = endpoint<RingSwitch>('GET /customer/config/ringSwitchSet')
