/*
 * Describes two forms as plain data: one edits a CrmCustomer, the other a ContactPerson. Both
 * lists are built with the shared field helpers and share nothing but the textarea options.
 */
import type { ContactPerson, CrmCustomer } from '@/api/customer'
import type { Field } from '@/components/forms/template/fieldTypes'
import { select, text, title } from '@/components/forms/template/fields'
import { customerSources } from '@/components/forms/template/trade'
import { personOrCompany } from '@/dict/general'

/**
 * `as const` keeps the literal type 'textarea' instead of string. Fields with a placeholder spread
 * it into a new object, so the shared one stays unchanged.
 */
const lines = { inputType: 'textarea' } as const

export const customerFields: Field<CrmCustomer>[] = [
  title('客户基本信息'),
  select('custTyp', '客户类型', {
    options: personOrCompany,
    required: true,
    defaultValue: 'P',
    errorMsg: '请选择客户类型',
  }),
  text('custNm', '客户姓名', { required: true, errorMsg: '请输入客户姓名' }),
  text('custPhone', '联系电话', { inputType: 'phone' }),
  select('custLevel', '客户级别', { options: ['S', 'A', 'B'] }),
  text('custAddr', '客户地址', lines),
  select('custSource', '客户来源', { options: customerSources }),
  text('custSourceRemark', '客户来源备注', lines),
]

/**
 * Keys and codes differ from the list above: custType with 1 and 2 here, custTyp there; address
 * against custAddr. Neither list can stand in for the other.
 */
export const contactFields: Field<ContactPerson>[] = [
  select('custType', '客户类型1', { options: { 1: '个人', 2: '企业' }, required: true }),
  text('custNm', '客户名称', { required: true, placeholder: '请输入客户名称' }),
  text('custPhone', '客户电话', { inputType: 'anyPhone', placeholder: '请输入客户电话' }),
  select('custLevel', '客户级别', { options: ['S', 'A', 'B', 'C'] }),
  select('followSts', '跟进状态', { options: { '01': '已预售', '02': '已成交' } }),
  text('address', '客户地址', { ...lines, placeholder: '请输入客户地址' }),
  select('custSource', '客户来源', { options: { '01': '抖音', '02': '小红书' } }),
  text('sourceRemark', '客户来源备注', { ...lines, placeholder: '请输入客户来源备注' }),
]
