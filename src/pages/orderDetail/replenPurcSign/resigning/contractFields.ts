/*
 * Builds the form rows in which the electronic contract of a purchase is chosen. Contract kind,
 * purchase type, price and the owner's property narrow the query for templates, and the shared
 * contract rows offer what it finds.
 */
import { contractTmpl } from '@/api/orderOptions'
import type { StoredPurchase } from '@/api/purchase'
import { unchecked } from '@/components/forms/rules/rules'
import { asks, changed, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { contractRows, type ElectronicContract } from '@/components/signing/contract-template/electronicContract'
import { contractFor } from '@/dict/contractTypes'

/** The further fields of a purchase contract. */
export const scene = 'LOAN_CONTRACT_PARM'

/** The new contract. Its template is for the back end to judge. */
export function contractFields(
  { purcTyp, purcPrice, ownerAccProperty }: StoredPurchase,
  hasFields?: boolean,
): Field<ElectronicContract>[] {
  // The kind is fixed to the purchase contract, while the other three values come from the stored
  // purchase.
  const wanted = { contractBusiType: contractFor.purchase, purcTyp, purcPrice, ownerAccProperty }
  const templates = asks(contractTmpl, ['templatename', 'templateCode'], wanted)
  return [
    title('电子合同'),
    ...changed(contractRows(templates, { scene, hasFields }), { templateCode: { required: true, rule: unchecked } }),
  ]
}
