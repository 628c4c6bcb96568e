/*
 * Builds the rows for entering or editing an operator. A new operator needs name, identity number
 * and phone; for an existing one these are locked, while roles and remark stay open.
 */
import type { OperatorForm, RoleEntry } from '@/api/operator'
import { optional, required } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { documentNo, opens, text } from '@/components/forms/template/fields'

/** Who an operator is can't be changed once he is there. */
export function operatorFields(roles: RoleEntry[], roleIds: string[], isNew: boolean): Field<OperatorForm>[] {
  // A locked field must not carry a required rule: an operator without a phone number could
  // otherwise never be saved, as nobody can fill it in.
  const ofPerson = (missing: string) => (isNew ? { rule: required(missing) } : { disabled: true, rule: optional() })
  // Role ids are compared as text, so 202 and "202" count as the same role.
  return [
    opens('roleIds', '角色权限', '/pages/pagesStandard/personCenter/operatorMng/roleList', {
      showValueKey: undefined,
      filledText: roles
        .filter(({ roleId }) => roleIds.some((id) => String(id) === String(roleId)))
        .map(({ roleName }) => roleName)
        .join('、'),
      handOver: ({ roleIds }) => ({ roleIds }),
      // The picked ids replace the old ones entirely, so the role page must return those already
      // held as well.
      takes: (chosen) => ({ roleIds: chosen }),
      rule: required('请选择角色权限'),
    }),
    text('name', '姓名', { placeholder: '请输入姓名', ...ofPerson('请输入业务员姓名') }),
    documentNo('idCard', '身份证号', { placeholder: '请输入身份证号', ...ofPerson('请输入业务员身份证号') }),
    text('phone', '手机号', { inputType: 'phone', placeholder: '请输入手机号', ...ofPerson('请输入业务员手机号') }),
    text('remark', '备注', { placeholder: '请输入' }),
  ]
}
