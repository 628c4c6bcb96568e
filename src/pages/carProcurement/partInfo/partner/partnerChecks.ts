import type { CarPartner } from '@/api/orderPartner'
import { failureOf, mobile, optional, pattern, required } from '@/components/forms/rules/rules'
import { sumOf } from '@/utils/format'

const isMissing = (value: unknown) => value == null || value === '' || value === 0

function faultOfPartner({ name, recInfoIdList, stockPropotion, amt }: CarPartner) {
  if (isMissing(name)) return '合伙方为空'
  if (recInfoIdList?.length === 0) return `合伙人:${name} 的收款人信息为空`
  if (isMissing(stockPropotion)) return `合伙人:${name} 的合伙人股份占比为空`
  return isMissing(amt) ? `合伙人:${name} 的出资金额为空` : ''
}

/**
 * Why these can't be the partners of a car; an empty text when they can.
 * @param payType none for a car that has been bought: it keeps its own
 */
export function faultOf(partners: CarPartner[], payType?: string) {
  if (payType === 'COP_PAY' && partners.length > 1) return '合伙人统一打款只能添加一个合伙人'
  if (partners.length > 5) return '合伙人至多5人，请修改后重新提交'
  if (!partners.length) return '请至少添加一个合伙人'
  const fault = partners.map(faultOfPartner).find(Boolean)
  if (fault) return fault
  return sumOf(partners.map(({ stockPropotion }) => stockPropotion)) > 100 ? '合伙人股份占比总和不能大于100%' : ''
}

/** In the order in which they are told. A new partner has whole shares only. */
const rulesOfNew = {
  name: required('请输入合伙方'),
  phone: optional('请输入手机号', mobile),
  amt: required('请输入出资金额'),
  stockPropotion: required('请输入股份占比', pattern(/^(100|[1-9][0-9]?)$/, '股份占比必须在 1% 到 100% 之间')),
  recInfoIdList: required('请选择收款人信息'),
}

/** What is wrong with a new partner. */
export const faultOfNew = (partner: CarPartner) =>
  Object.entries(rulesOfNew)
    .map(([field, rule]) => failureOf(rule, partner[field as keyof typeof rulesOfNew]))
    .find(Boolean) ?? ''
