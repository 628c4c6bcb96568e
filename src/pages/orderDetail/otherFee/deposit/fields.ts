import { rules } from '@/components/forms/rules/feeRules'
import { optional } from '@/components/forms/rules/rules'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { opens, papers, text, title } from '@/components/forms/template/templateFields'
import { partyValues } from '@/components/forms/template/tradeFields'
import { fileTypes } from '@/dict/fileTypes'

/** The car that the deposit is for, and who bears it. */
export const depositFields: FormTemplateField[] = [
  text('carBrand', '关联车辆', {
    required: true,
    rule: optional(),
    disabled: true,
    showBy: 'feeTyp',
    showAtValue: 'CAR_EXPENSES',
  }),
  opens('traderName', '费用归属方', '/pages/carProcurement/selectDeal', {
    query: { classify: 'fee' },
    rule: rules.traderName,
    takes: partyValues,
  }),
]

/** Its one fee. */
export const feeFields: FormTemplateField[] = [
  title('费用信息'),
  text('feeAmount', '付款金额', { inputType: 'money', rule: rules.feeAmount }),
  text('payApplyRemarks', '申请备注', { inputType: 'textarea', maxLength: 300 }),
  papers(fileTypes.feeProof, '付款依据'),
]
