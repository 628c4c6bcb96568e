/*
 * Lists the form fields of a deposit in two groups, one for the application with its car and
 * owner, one for its single fee. The car can be read but not changed, while owner and amount must
 * be given.
 */
import { optional, required } from '@/components/forms/rules/rules'
import type { EnteredFees, FeeItem } from '@/api/feeApplication'
import type { Field } from '@/components/forms/template/fieldTypes'
import { opens, papers, text, title } from '@/components/forms/template/fields'
import { partyValues } from '@/components/forms/template/trade'
import { fileTypes } from '@/dict/fileTypes'

/**
 * feeTyp has no field of its own; it is here because the car field decides by it whether it shows.
 */
type DepositHead = Pick<EnteredFees, 'feeTyp' | 'carBrand' | 'traderId' | 'traderName' | 'traderTyp'>

/** The car that the deposit is for, and who bears it. */
export const depositFields: Field<DepositHead>[] = [
  text('carBrand', '关联车辆', {
    required: true,
    rule: optional(),
    disabled: true,
    showWhen: ({ feeTyp }) => feeTyp === 'CAR_EXPENSES',
  }),
  opens('traderName', '费用归属方', '/pages/carProcurement/selectDeal', {
    query: { classify: 'fee' },
    rule: required('请选择费用归属方'),
    takes: partyValues,
  }),
]

/** Its one fee. */
export const feeFields: Field<FeeItem>[] = [
  title('费用信息'),
  text('feeAmount', '付款金额', { inputType: 'money', rule: required('请输入费用项金额') }),
  text('payApplyRemarks', '申请备注', { inputType: 'textarea', maxLength: 300 }),
  papers(fileTypes.feeProof, '付款依据'),
]
