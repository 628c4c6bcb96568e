/*
 * Answers the calls by which a company manages its operators and looks up its roles. A person is
 * held twice under one number: as a member of the staff, with roles and remark, and as a user who
 * logs in, with rights and companies. Changing or deleting an operator therefore has to touch
 * both, and the user may be absent. Records are looked up together with the caller, and a failed
 * check refuses before anything is written.
 */
import {
  addOper,
  deleteOper,
  getOperDetail,
  getOperList,
  getRoleList,
  modifyOper,
  type OperatorForm,
} from '@/api/operator'
import { answerFor, refuse } from './core/answer'
import { managers, rightsOf, userOf } from './core/credentials'
import { pageOf } from './core/lists'
import { allOwn, findOwn, newNumber, only } from './core/records'
import type { Caller } from './core/sessions'
import { users } from './sample/people'
import { roles } from './sample/roles'
import { type Member, staff } from './sample/staff'

const answer = answerFor(managers)

answer(getRoleList, (_, caller) => allOwn(roles, caller).map((role) => only(role, 'roleId', 'roleName', 'roleType')))

/**
 * A role number that is no longer in the store is left out of the map instead of failing: of
 * ['102', '999'] just the name of 102 remains if 999 is unknown.
 */
const shown = ({ carUsrId, name, phone = '', roleIds }: Member) => ({
  carUsrId,
  name,
  phone,
  roleMap: Object.fromEntries(roleIds.flatMap((id) => (roles.has(id) ? [[id, roles.get(id)!.roleName]] : []))),
})

answer(getOperList, (page, caller) => {
  // toReversed works on a copy, so the list is turned round for this answer alone. Paging comes
  // before shown, and totalElements still counts the whole staff.
  const { content, totalElements } = pageOf(allOwn(staff, caller).toReversed(), page)
  return { content: content.map(shown), totalElements }
})

const operatorOf = (id: string, caller: Caller) => findOwn(staff, id, caller) ?? refuse('账号不存在')

answer(getOperDetail, ({ carUsrId }, caller) => {
  const { name, idCard = '', phone = '', remark = '', roleIds } = operatorOf(carUsrId, caller)
  return { carUsrId, name, idCard, phone, remark, roleIds }
})

function allowed(roleIds: string[], caller: Caller) {
  // Numbers are turned into strings and unknown roles are dropped silently; the form is refused
  // when none is left, as for [] or a missing list.
  const known = (roleIds ?? []).map(String).filter((id) => findOwn(roles, id, caller))
  return known.length ? known : refuse('请选择角色权限')
}

answer(addOper, ({ name, idCard, phone, remark, ...form }: OperatorForm, caller) => {
  const roleIds = allowed(form.roleIds, caller)
  if (!name || !idCard || !/^1\d{10}$/.test(phone)) refuse('请填写正确的账号信息')
  if (userOf(phone)) refuse('该手机号已注册')
  const { id: compId } = caller.company
  staff.add({ carUsrId: newNumber('U'), compId, deptId: caller.user.deptId, name, idCard, phone, remark, roleIds })
})

answer(modifyOper, ({ carUsrId, remark, ...form }, caller) => {
  const roleIds = allowed(form.roleIds, caller)
  const operator = operatorOf(carUsrId, caller)
  // The old roles must be read before the assignment below overwrites them. The two rights are
  // later compared by identity, which relies on rightsOf giving the same object for equal rights.
  const [before, rights] = [operator.roleIds, roleIds].map(rightsOf)
  Object.assign(operator, { roleIds, remark })
  const user = users.get(carUsrId)
  // Nobody can give up managing by himself, so that the company always has a manager.
  if (user && user !== caller.user && rights !== before) Object.assign(user, rights)
})

answer(deleteOper, ({ carUsrId }, caller) => {
  const operator = operatorOf(carUsrId, caller)
  const user = users.get(carUsrId)
  if (user?.manager) refuse('管理员账号不能删除')
  // The member stays in the store but loses his company. The user loses the caller's company and
  // keeps others: ['C1001', 'C1002'] becomes ['C1002'] when C1001 deletes him.
  operator.compId = ''
  if (user) user.compIds = user.compIds.filter((id) => id !== caller.company.id)
})
