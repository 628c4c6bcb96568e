import { contractTmpl } from '@/api/orderOptions'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { asks, designedContract, select, title } from '@/components/forms/template/templateFields'
import { signsOnline } from './application'

const templates = (contractBusiType: string, ownerAccProperty = '') =>
  asks(contractTmpl, ['templatename', 'templateCode'], { contractBusiType }, [
    { name: 'sellType', valueKey: 'sellType', required: true, missing: '请选择买方类型' },
    { name: 'sellAmt', valueKey: 'sellAmt', required: true, missing: '请输入售价' },
    { name: 'carOrderNo', valueKey: 'carOrderNo' },
    { name: 'ownerAccProperty', valueKey: ownerAccProperty },
  ])

const shownWhen = (showWhen: FieldSettings['showWhen'], rows: FormTemplateField[]) =>
  rows.map((row): FormTemplateField => ({ ...row, showWhen }))

interface Templates {
  /** the chosen template has fields of its own */
  hasFields?: boolean
  depositHasFields?: boolean
}

/** The electronic contracts that the buyer signs: on the sale, and on its deposit if the company wants one. */
export const contractRows = ({ hasFields, depositHasFields }: Templates): FormTemplateField[] => [
  ...shownWhen(signsOnline, [
    title('全款电子合同'),
    select('templateCode', '电子合同', {
      ...templates('04', 'ownerAccProperty'),
      required: true,
      clearValueKey: ['contractFormParms'],
    }),
    ...(hasFields ? [designedContract('contractFormParms', 'SELL_CONTRACT_PARM', 'templateCode')] : []),
    { type: 'customSign', name: 'sellSignerList', templateCode: 'templateCode' },
    { type: 'own', name: 'preview' },
  ]),
  ...shownWhen(
    (sale) => signsOnline(sale) && Boolean(sale.signSellDepositFlg),
    [
      title('定金电子合同'),
      select('sellDepositTemplateCode', '电子合同', {
        ...templates('041'),
        clear: true,
        clearValueKey: ['sellDepositContractFormParams'],
      }),
      ...(depositHasFields
        ? [designedContract('sellDepositContractFormParams', 'earnest', 'sellDepositTemplateCode')]
        : []),
      { type: 'customSign', name: 'sellDepositSignerList', templateCode: 'sellDepositTemplateCode' },
      { type: 'own', name: 'depositPreview' },
    ],
  ),
]
