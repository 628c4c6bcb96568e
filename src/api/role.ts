/*
 * Declares the calls that load the menu tree and the department tree, and those that read, add and
 * edit a role, which holds its menus as a flat list of ids.
 */
import { endpoint, listEndpoint } from './endpoint'

export interface RoleMenu {
  id: string
  label: string
  children?: RoleMenu[]
}

export interface Role {
  roleId: string
  roleName: string
  status: string
  menuIds: string[]
}

export interface DepartmentNode {
  id: string
  label: string
  children?: DepartmentNode[]
}

export type DepartmentName = Pick<DepartmentNode, 'id' | 'label'>

export interface ChosenDepartment extends DepartmentName {
  /** the departments above it, unless it was chosen from the recent ones */
  parent?: DepartmentName[]
}

export const queryProRoleMenu = listEndpoint<void, RoleMenu>('GET /kvrs/stdRole/queryProRoleMenu')
/**
 * Takes a bare string, not an object with `roleId`.
 */
export const roleQueryDetail = endpoint<string, Role>('GET /kvrs/stdRole/queryProRoleMenuInfo/')
/**
 * Sent without `roleId`, whereas an edit needs it along with every other field.
 */
export const addAppUserRole = endpoint<Omit<Role, 'roleId'>>('POST /kvrs/stdRole/addAppUserRole')
export const editAppUserRole = endpoint<Role>('POST /kvrs/stdRole/editAppUserRole')
export const deptTreeQuery = listEndpoint<void, DepartmentNode>('GET /cust/merc/deptTreeQuery')
