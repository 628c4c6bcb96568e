import { getMaintainCompList } from '@/api/fee'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { chosenCar } from '@/components/forms/template/chosen'
import { asks, opens, papers, picked, select, text, title } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'

const ofCar = { showBy: 'feeTyp', showAtValue: 'CAR_EXPENSES' }
const ofWork = { showBy: 'expenseGroup', showAtValue: 'CAR_MAINTENCE' }
const time = (name: string, label: string, more?: FieldSettings): FormTemplateField => ({
  type: 'time-picker',
  name,
  label,
  ...more,
})
const remark = { inputType: 'textarea', maxLength: 2000 } as const

/** The fields of one fee. */
export const feeItemTemplate: FormTemplateField[] = [
  { ...title('车辆'), ...ofCar },
  opens('carBrand', '关联车辆', '/pages/orderDetail/otherFee/selectCar', {
    required: true,
    placeholder: '请选择关联车辆',
    takes: ({ cars, fee }) => (fee ? { several: { cars, fee } } : chosenCar(cars[0])),
    params: [{ name: 'selectedCarList', valueKey: 'selectedCarList', toJSON: true }],
    ...ofCar,
  }),
  select('mtCompNm', '整备单位', { ...asks(getMaintainCompList, ['text', 'text']), ...ofWork }),
  title('费用信息'),
  opens('expenseGroupId', '费用项分组', '/pages/orderDetail/otherFee/selectFeeGroup', {
    showValueKey: 'expenseGroupName',
    clear: true,
    placeholder: '请选择费用项分组',
    takes: ({ id, groupName, expenseGroup }) => ({
      expenseGroupName: groupName,
      expenseGroupId: String(id),
      expenseGroup,
    }),
    params: [
      { name: 'catalogTyp', valueKey: 'catalogTyp', required: true },
      { name: 'sceneTyp', valueKey: 'sceneTyp' },
    ],
    clearValueKey: ['groupSubType', 'feeName'],
    showBy: 'feeCode',
  }),
  opens('feeName', '费用项', '/pages/orderDetail/otherFee/selectFeeItem', {
    required: true,
    placeholder: '请选择费用项',
    takes: ({ id, feeNm, expenseGroupName, expenseGroupId, expenseGroup }) => ({
      feeName: feeNm,
      feeItem: String(id),
      expenseGroupName,
      expenseGroupId,
      expenseGroup,
    }),
    params: [
      { name: 'catalogTyp', valueKey: 'catalogTyp', required: true },
      { name: 'expenseGroupId', valueKey: 'expenseGroupId' },
      { name: 'groupSubType', valueKey: 'groupSubType' },
    ],
  }),
  text('feeAmount', '费用项金额', { inputType: 'money', required: true }),
  time('payApplyBeginTime', '开始时间', { ...ofWork, isClear: true }),
  time('payApplyEndTime', '结束时间', { ...ofWork, isClear: true }),
  papers(fileTypes.feeProof, '费用项凭据', { name: 'feeItemFile', max: 50, showBy: 'sceneTyp' }),
  text('payApplyRemarks', '费用项备注', remark),
  text('internalRemark', '费用项备注(对内)', { ...remark, defaultShow: false }),
  time('costGenerationTime', '费用项发生时间'),
]

/** One fee for several cars at once, which have been chosen before. */
export const feeOfSeveralCars: FormTemplateField[] = [
  ...picked(feeItemTemplate, {
    carBrand: { disabled: true, isToBack: true, showBy: undefined, showAtValue: undefined },
  }),
  title('费用信息'),
  ...picked(feeItemTemplate, {
    expenseGroupId: {},
    feeName: {},
    feeAmount: {},
    payApplyRemarks: {},
    internalRemark: {},
    costGenerationTime: {},
  }),
]
