import type { CarPartner } from '@/api/orderPartner'
import { failureOf, mobile, optional, pattern, required } from '@/components/forms/rules/rules'
import type { Demand } from '@/composables/useDemands'
import { sumOf } from '@/utils/format'

const isMissing = (value: unknown) => value == null || value === '' || value === 0

/** A partner of our own is chosen, and so has his name. */
export const rowOfName = ({ copartnerTyp }: { copartnerTyp?: string }) =>
  copartnerTyp === 'INNER' ? 'copartnerTraderId' : 'name'

/** What must be known of each partner. */
export function partnerDemands(partner: CarPartner): Demand[] {
  const { name, recInfoIdList, stockPropotion, amt } = partner
  return [
    [rowOfName(partner), !isMissing(name), '合伙方为空'],
    ['recInfoIdList', recInfoIdList?.length !== 0, `合伙人:${name} 的收款人信息为空`],
    ['stockPropotion', !isMissing(stockPropotion), `合伙人:${name} 的合伙人股份占比为空`],
    ['amt', !isMissing(amt), `合伙人:${name} 的出资金额为空`],
  ]
}

/**
 * Why these can't be the partners of a car; an empty text when they can.
 * @param payType none for a car that has been bought: it keeps its own
 */
export function faultOf(partners: CarPartner[], payType?: string) {
  if (payType === 'COP_PAY' && partners.length > 1) return '合伙人统一打款只能添加一个合伙人'
  if (partners.length > 5) return '合伙人至多5人，请修改后重新提交'
  if (!partners.length) return '请至少添加一个合伙人'
  const unmet = partners.flatMap(partnerDemands).find(([, met]) => !met)
  if (unmet) return unmet[2]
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

/** What must be known of a new partner. */
export const newPartnerDemands = (partner: CarPartner) =>
  Object.entries(rulesOfNew).map(([field, rule]): Demand => {
    const fault = failureOf(rule, partner[field as keyof typeof rulesOfNew])
    return [field === 'name' ? rowOfName(partner) : field, !fault, fault]
  })
