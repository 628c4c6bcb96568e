import { contractTmpl } from '@/api/orderOptions'
import type { StoredPurchase } from '@/api/purchase'
import { optional } from '@/components/forms/rules/rules'
import { asks, title } from '@/components/forms/template/templateFields'
import { templateRows } from '@/components/signing/contract-template/templateRows'

/** The further fields of a purchase contract. */
export const scene = 'LOAN_CONTRACT_PARM'

/** The new contract. Its template is for the back end to judge. */
export function contractFields({ purcTyp, purcPrice, ownerAccProperty }: StoredPurchase, hasFields?: boolean) {
  const wanted = { contractBusiType: '03', purcTyp, purcPrice, ownerAccProperty }
  const templates = {
    ...asks(contractTmpl, ['templatename', 'templateCode'], wanted),
    required: true,
    rule: optional(),
  }
  return [title('电子合同'), ...templateRows(templates, { scene, hasFields })]
}
