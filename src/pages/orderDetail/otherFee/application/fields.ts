import type { FieldConfig } from '@/api/appForm'
import { getDepList } from '@/api/orderOptions'
import type { FeeApplication } from '@/api/feeApplication'
import type { Field } from '@/components/forms/template/fieldTypes'
import { asks, opens, papers, select, text, title } from '@/components/forms/template/fields'
import { partyValues } from '@/components/forms/template/trade'
import { feeTypes } from '@/dict/fees'
import { fileTypes } from '@/dict/fileTypes'

/** What kind of fees these are, and who bears them. */
export const headFields = (isOwnerFixed: boolean): Field<FeeApplication>[] => [
  select('feeTyp', '费用项类型', { options: feeTypes, disabled: true }),
  { type: 'own', name: 'settleType' },
  opens('traderName', '费用归属方', '/pages/carProcurement/selectDeal', {
    query: { classify: 'fee' },
    required: true,
    takes: partyValues,
    disabled: isOwnerFixed,
  }),
  {
    type: 'select-search',
    name: 'deptId',
    label: '费用归属部门',
    required: true,
    clear: false,
    placeholder: '请选择费用归属部门',
    options: asks(getDepList, ['deptName', 'deptId']),
  },
]

/** @param more what is different about the proofs */
export const proofFields = (more?: { sourceType: string }): Field<Pick<FeeApplication, 'applyRemarks'>>[] => [
  title('申请凭据及备注'),
  papers(fileTypes.feeProof, '费用申请凭据', { name: 'feeFile', max: 50, ...more }),
  text('applyRemarks', '费用申请备注', { inputType: 'textarea', maxLength: 2000 }),
]

/** Whether the company's configuration shows a part of the form, which it does unless an entry denies it. */
export const isFormItemShow = (configs: FieldConfig[] = [], name: string) =>
  configs.find((field) => field.name === name)?.isShow ?? true
