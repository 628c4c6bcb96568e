/*
 * Answers queries for a company's staff tree and lets its managers list, read, add and change
 * roles. Role requests go through answerManager, which binds them to managers, while the tree uses
 * plain answer. A stored role is reached through roleOf, and both writes pass check before they
 * touch the records.
 */
import {
  addAppUserRole,
  deptTreeQuery,
  editAppUserRole,
  queryProRoleMenu,
  type Role,
  roleQueryDetail,
} from '@/api/role'
import { answer, answerFor, refuse } from './core/answer'
import { managers } from './core/credentials'
import { allOwn, findOwn, newNumber, without } from './core/records'
import type { Caller } from './core/sessions'
import { menuOf } from './sample/menu'
import { type CompanyRole, roles } from './sample/roles'
import { departmentTrees } from './sample/staff'

answer(deptTreeQuery, (_, { company }) => departmentTrees[company.id] ?? [])

const answerManager = answerFor(managers)

answerManager(queryProRoleMenu, (_, { company }) => [
  {
    id: 'app',
    label: '手机端',
    children: menuOf(company.productCode).map(({ name, children }) => ({
      id: name,
      label: name,
      children: children.map(({ path, meta }) => ({ id: path, label: meta.title })),
    })),
  },
])

const roleOf = (id: string, caller: Caller) => findOwn(roles, id, caller) ?? refuse('角色不存在')

answerManager(roleQueryDetail, (id, caller) => without(roleOf(id, caller), 'compId'))

/**
 * On a change, own must be the very object kept in roles: it is skipped by identity, so a role may
 * keep its name without clashing with itself.
 */
function check(form: Omit<Role, 'roleId'>, caller: Caller, own?: CompanyRole) {
  if (!form.roleName?.trim()) refuse('请输入角色名称')
  if (allOwn(roles, caller).some((role) => role !== own && role.roleName === form.roleName)) refuse('角色名称已存在')
}

answerManager(addAppUserRole, (form, caller) => {
  check(form, caller)
  // The last three fields follow the spread, so they win over sent values. Type '04' is what later
  // allows editing.
  roles.add({ ...form, menuIds: form.menuIds ?? [], compId: caller.company.id, roleId: newNumber('3'), roleType: '04' })
})

answerManager(editAppUserRole, ({ roleName, status, menuIds, roleId }, caller) => {
  const role = roleOf(roleId, caller)
  if (role.roleType !== '04') refuse('默认角色不支持修改')
  check({ roleName, status, menuIds }, caller, role)
  Object.assign(role, { roleName, status, menuIds })
})
