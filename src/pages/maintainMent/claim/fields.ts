import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { changed, opens, picked, select, text, title } from '@/components/forms/template/templateFields'
import { partyValues } from '@/components/forms/template/tradeFields'
import { settlements } from '@/dict/fees'
import { proofFields as proofsOfFees } from '../../orderDetail/otherFee/application/fields'
import { feeItemTemplate } from '../../orderDetail/otherFee/feeItem/template'

/** The car that was worked on, and who bears what it cost. */
export const headFields: FormTemplateField[] = [
  title('整备信息'),
  text('carBrand', '车辆信息', { disabled: true }),
  text('vinNo', 'VIN', { disabled: true }),
  select('settleType', '结算类型', { options: settlements, required: true, placeholder: '请选择结算类型' }),
  opens('traderId', '费用归属方', '/pages/carProcurement/selectDeal', {
    query: { type: 'PUBLIC', classify: 'fee' },
    showValueKey: 'traderName',
    takes: partyValues,
    required: true,
    placeholder: '请选择费用归属方',
  }),
]

const sourceType = 'camera,album'
const ofCar = { name: 'catalogTyp', valueKey: '', defaultValue: 'CAR_FEE' }

export const lineFields: FormTemplateField[] = picked(feeItemTemplate, {
  expenseGroupId: { params: [ofCar] },
  feeName: {
    params: [
      ofCar,
      { name: 'expenseGroupId', valueKey: 'expenseGroupId' },
      { name: 'groupSubType', valueKey: 'groupSubType' },
    ],
  },
  feeAmount: {},
  feeItemFile: { sourceType },
  payApplyRemarks: {},
})

export const proofFields = changed(proofsOfFees, { 费用申请凭据: { sourceType } })
