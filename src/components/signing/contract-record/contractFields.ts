import { contractTmpl, type TemplateQuery } from '@/api/orderOptions'
import type { FormTemplateField, ParamBinding } from '@/components/forms/template/formTemplate'
import { asks, designed, papers, select } from '@/components/forms/template/templateFields'
import { purcSignMethodClass } from '@/dict/general'

const when = (signMethod: 'ONLINE' | 'OFFLINE') => ({ showBy: 'signMethod', showAtValue: signMethod })

/**
 * Fields of a contract that is made from one of these templates, or comes as files of this type.
 * @param bound values of the form that narrow the templates
 */
export const contractFields = (
  templates: TemplateQuery,
  fileType: string,
  bound?: (ParamBinding & { name: keyof TemplateQuery })[],
): FormTemplateField[] => [
  select('signMethod', '签约方式', {
    options: purcSignMethodClass,
    defaultValue: 'ONLINE',
    required: true,
    clearValueKey: ['templateCode', 'contractFormParms'],
  }),
  select('templateCode', '电子合同', {
    ...asks(contractTmpl, ['templatename', 'templateCode'], templates, bound),
    ...when('ONLINE'),
    required: true,
    clearValueKey: ['contractFormParms'],
  }),
  {
    ...designed('contractFormParms', '电子合同补充字段', 'LOAN_CONTRACT_PARM', [
      { name: 'templateCode', valueKey: 'templateCode', required: true },
    ]),
    ...when('ONLINE'),
  },
  papers(fileType, '合同文件上传', { required: true, ...when('OFFLINE') }),
]
