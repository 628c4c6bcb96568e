import type { FieldConfig } from '@/api/appForm'
import { Records } from '../core/records'

const shown = (name: string, isRequired = false): FieldConfig => ({ name, isShow: true, isRequired })
const hidden = (name: string): FieldConfig => ({ name, isShow: false, isRequired: false })

/** What the sample companies decide about the fields of their forms. */
export const formConfigs = new Records<{ formTyp: string; fields: FieldConfig[] }>('formTyp', () => [
  {
    formTyp: 'carPurc',
    fields: [
      shown('purcCarSourceId', true),
      shown('carKeyNum'),
      shown('carVicePage'),
      hidden('carOpention'),
      { ...shown('carReplaceFlg'), defaultValue: 'N' },
    ],
  },
  { formTyp: 'carEndorse', fields: [shown('endorseTime', true)] },
  {
    formTyp: 'carSell',
    fields: [shown('sellCustomerSourceId', true), shown('volunteerBuyCarVideo'), shown('bookSellerNm')],
  },
  { formTyp: 'carTrans', fields: [shown('transOwnerAddr', true), shown('transOwnerFee')] },
  { formTyp: 'feeItemForm', fields: [shown('internalRemark'), shown('feeItemInvoice')] },
  { formTyp: 'priceSign', fields: [shown('priceChangeReason'), hidden('inventTaxFee')] },
  { formTyp: 'carDataUpdate', fields: [shown('inventorySts'), shown('inventoryLocation')] },
])

/** One field as the form designer of the back end describes it. */
const designed = (__vModel__: string, tag: string, label: string, more: object = {}) => ({
  __vModel__,
  __config__: { tag, label, showLabel: true, required: false, regList: [] },
  ...more,
})

const choices = (...labels: string[]) => ({ __slot__: { options: labels.map((label) => ({ label, value: label })) } })

/** Forms that the companies designed themselves, by the scene in which they are filled in. */
export const designedForms = new Records<{ bizSceneCode: string; fields: object[] }>('bizSceneCode', () => [
  {
    bizSceneCode: 'PURC_REMARK_PARM',
    fields: [
      designed('handover', 'el-radio-group', '交车方式', choices('到店交车', '上门提车')),
      designed('handoverDate', 'el-date-picker', '预计交车日期', { type: 'date', format: 'yyyy-MM-dd' }),
      designed('belongings', 'el-checkbox-group', '随车物品', choices('备用钥匙', '千斤顶', '备胎', '三角警示牌')),
      designed('remark', 'el-input', '备注', { type: 'textarea', placeholder: '请输入采购备注' }),
    ],
  },
])
