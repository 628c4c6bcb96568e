import type { RoleEntry } from '@/api/operator'
import { required } from '@/components/forms/rules/rules'
import { ruledTemplate } from '@/components/forms/template/formConfig'
import { opens, text } from '@/components/forms/template/templateFields'

const roleRules = { roleIds: required('请选择角色权限') }

const personRules = {
  name: required('请输入业务员姓名'),
  idCard: required('请输入业务员身份证号'),
  phone: required('请输入业务员手机号'),
}

/** Who an operator is can't be changed once he is there. */
export const operatorFields = (roles: RoleEntry[], roleIds: string[], isNew: boolean) =>
  ruledTemplate(
    [
      opens('roleIds', '角色权限', '/pages/pagesStandard/personCenter/operatorMng/roleList', {
        showValueKey: undefined,
        filledText: roles
          .filter(({ roleId }) => roleIds.some((id) => String(id) === String(roleId)))
          .map(({ roleName }) => roleName)
          .join('、'),
        params: [{ name: 'roleIds', valueKey: 'roleIds', toJSON: true }],
        takes: (chosen) => ({ roleIds: chosen }),
      }),
      text('name', '姓名', { placeholder: '请输入姓名', disabled: !isNew }),
      text('idCard', '身份证号', { placeholder: '请输入身份证号', disabled: !isNew }),
      text('phone', '手机号', { inputType: 'phone', placeholder: '请输入手机号', disabled: !isNew }),
      text('remark', '备注', { placeholder: '请输入' }),
    ],
    isNew ? { ...roleRules, ...personRules } : roleRules,
  )
