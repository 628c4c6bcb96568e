import type { GroupPurchaseAgreementForm } from '@/api/groupPurchase'
import { contractTmpl } from '@/api/orderOptions'
import { unchecked } from '@/components/forms/rules/rules'
import { asks, changed, papers, select, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { contractRows } from '@/components/signing/contract-template/electronicContract'
import { contractFor } from '@/dict/contractTypes'
import { fileTypes } from '@/dict/fileTypes'
import { purcSignMethodClass } from '@/dict/general'
import { boughtAs } from '@/dict/purchaseType'

/** An agreement as its form holds it. Who signs follows from the template. */
export type Agreement = Omit<GroupPurchaseAgreementForm, 'signerList' | 'replSignerList'>

const templates = asks(contractTmpl, ['templatename', 'templateCode'], {
  contractBusiType: contractFor.groupPurchaseSupplement,
  purcTyp: boughtAs.own,
})

/** The back end is the one to judge the paper. */
const paper: Field<Agreement> = papers(fileTypes.groupPurchaseAgreement, '补充协议', {
  required: true,
  rule: unchecked,
  showWhen: ({ signMethod }) => signMethod === 'OFFLINE',
})

/** @param hasFields the chosen template has fields of its own */
export const agreementFields = (isOnline: boolean, hasFields?: boolean): Field<Agreement>[] => [
  title('补充协议信息'),
  select('signMethod', '签约方式', { options: purcSignMethodClass, clear: false, required: true }),
  paper,
  ...(isOnline
    ? changed<Agreement>(contractRows(templates, { hasFields }), {
        templateCode: { label: '补充协议' },
        contractFormParms: { label: '补充协议补充字段' },
      })
    : []),
]
