import { endpoint, listEndpoint, pageEndpoint } from './endpoint'
import type { PageRequest } from './paging'

interface OperatorKey {
  carUsrId: string
}

/** An account of somebody who works for the company. */
export interface OperatorForm {
  name: string
  idCard: string
  phone: string
  remark: string
  roleIds: string[]
}

export type OperatorAccount = OperatorForm & OperatorKey

export interface OperatorRow extends OperatorKey {
  name: string
  phone: string
  /** the names of the operator's roles */
  roleMap?: Record<string, string> | null
}

export interface RoleEntry {
  roleId: string | number
  roleName: string
  /** "03" a default role, "04" one of the company's own */
  roleType: string
}

export const getOperList = pageEndpoint<PageRequest, OperatorRow>('POST /kvrs/cus/getOperList')
export const getOperDetail = endpoint<OperatorKey, OperatorAccount>('POST /kvrs/cus/getOperDetail')
export const addOper = endpoint<OperatorForm>('POST /kvrs/cus/addOper')
export const modifyOper = endpoint<OperatorAccount>('POST /kvrs/cus/modifyOper')
export const deleteOper = endpoint<OperatorKey>('POST /kvrs/cus/deleteOper')
export const getRoleList = listEndpoint<void, RoleEntry>('POST /kvrs/cus/getRoleList')
