import { qryReceList } from '@/api/collection'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { chosenCar, chosenCars, incomeItem } from '@/components/forms/template/chosen'
import { asks, opens, select, text } from '@/components/forms/template/templateFields'
import { incomeTypes } from '@/dict/collection'

/** Money is collected for several cars at once. */
const severalCars = 'MULTI_CAR_FEE'
const ofSeveral = { showBy: 'feeTyp', showAtValue: severalCars }

export const template: FormTemplateField[] = [
  text('carBatchSellNo', '批量出售单号', { disabled: true, showWhen: ({ carBatchSellNo: batch }) => Boolean(batch) }),
  select('feeTyp', '费用类型', {
    required: true,
    options: { ...incomeTypes, [severalCars]: '多车收款' },
    clearValueKey: ['feeNm', 'feeId', 'carBrand', 'carOrderNo', 'batchSellCarVoList', 'showValue', 'sellTotalAmt'],
  }),
  opens('carBrand', '关联车辆', '/pages/orderDetail/otherFee/selectCar', {
    query: { type: 'coll' },
    takes: ({ cars: [car] }) => chosenCar(car),
    placeholder: '请选择关联车辆',
    required: true,
    showBy: 'feeTyp',
    showAtValue: '^CAR_FEE$',
  }),
  opens('batchSellCarVoList', '关联车辆列表', '/pages/carBatchSale/carInfoList', {
    query: { selectMode: 'batch_car_fee' },
    takes: chosenCars,
    ...ofSeveral,
    placeholder: '请选择关联车辆',
    required: true,
    showValueKey: 'showValue',
    params: [
      { name: 'cars', valueKey: 'batchSellCarVoList', toJSON: true },
      { name: 'carBatchSellNo', valueKey: 'carBatchSellNo' },
    ],
  }),
  opens('feeNm', '费用项', '/pages/pagesStandard/collMent/collAdd/feeList', {
    query: { feeTyp: 'proColl' },
    takes: incomeItem,
    placeholder: '请选择费用项',
    required: true,
    params: [{ name: 'catalogTyp', valueKey: 'feeTyp', required: true, missing: '请选择费用类型' }],
  }),
  text('payAmount', '收款金额', {
    inputType: 'money',
    required: true,
    showWhen: ({ feeTyp }) => feeTyp !== severalCars,
  }),
  text('sellTotalAmt', '收款金额', { ...ofSeveral, inputType: 'money', required: true, disabled: true }),
  select('payeeId', '收款方', { required: true, ...asks(qryReceList, ['bodyName', 'bodyId']) }),
  text('payRemarks', '备注', { inputType: 'textarea' }),
]
