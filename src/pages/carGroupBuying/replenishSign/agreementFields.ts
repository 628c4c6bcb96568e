import { contractTmpl } from '@/api/orderOptions'
import { optional } from '@/components/forms/rules/rules'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { asks, changed, papers, select, title } from '@/components/forms/template/templateFields'
import { templateRows } from '@/components/signing/contract-template/templateRows'
import { fileTypes } from '@/dict/fileTypes'
import { purcSignMethodClass } from '@/dict/general'

const templates = asks(contractTmpl, ['templatename', 'templateCode'], {
  contractBusiType: '191',
  purcTyp: '03',
})

/** The back end is the one to judge the paper. */
const paper = papers(fileTypes.groupPurchaseAgreement, '补充协议', {
  required: true,
  rule: optional(),
  showBy: 'signMethod',
  showAtValue: 'OFFLINE',
})

/** @param hasFields the chosen template has fields of its own */
export const agreementFields = (isOnline: boolean, hasFields?: boolean): FormTemplateField[] => [
  title('补充协议信息'),
  select('signMethod', '签约方式', { options: purcSignMethodClass, clear: false, required: true }),
  paper,
  ...(isOnline
    ? changed(templateRows(templates, { hasFields }), {
        电子合同: { label: '补充协议' },
        电子合同补充字段: { label: '补充协议补充字段' },
      })
    : []),
]
