import { contractTmpl } from '@/api/orderOptions'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { asks, designedContract, select, title } from '@/components/forms/template/templateFields'

export const contractFields = designedContract('contractFormParms', 'LOAN_CONTRACT_PARM', 'templateCode')

/** The electronic contract: its template, the fields that only this one has, and who signs beside the parties. */
export const contractRows: FormTemplateField[] = [
  title('电子合同'),
  select('templateCode', '电子合同', {
    ...asks(contractTmpl, ['templatename', 'templateCode'], { contractBusiType: '03' }, [
      { name: 'purcTyp', valueKey: 'purcTyp' },
      { name: 'ownerAccProperty', valueKey: 'ownerAccProperty', required: true, missing: '请选择交易模式' },
      { name: 'purcPrice', valueKey: 'purcPrice', required: true, missing: '请输入采购合同价' },
    ]),
    required: true,
    clear: false,
  }),
  contractFields,
  { type: 'customSign', name: 'signerList', templateCode: 'templateCode' },
]
