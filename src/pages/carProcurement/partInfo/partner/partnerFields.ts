import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { opens, picked, select, text } from '@/components/forms/template/templateFields'
import { copartnerTypClass } from '@/dict/general'
import type { QueryOf } from '@/routes'

const marked = { required: true }
const ofType = (type: 'INNER' | 'OUTER') => ({ showBy: 'copartnerTyp', showAtValue: type })

type Choice = Pick<QueryOf<'pages/carProcurement/selectDeal'>, 'traderName' | 'qryAllFlag'>

/** @param choice narrows which of the company's trade parties can be a partner */
export const partnerFields = (choice: Choice = {}): FormTemplateField[] => [
  select('copartnerTyp', '合伙人类型', {
    ...marked,
    options: copartnerTypClass,
    clear: false,
    clearValueKey: ['name'],
  }),
  text('name', '合伙方', { ...marked, ...ofType('OUTER'), placeholder: '请填写' }),
  opens('copartnerTraderId', '合伙方', '/pages/carProcurement/selectDeal', {
    query: { type: 'PRIVATE' },
    ...marked,
    ...ofType('INNER'),
    showValueKey: 'name',
    takes: ({ id, name, traderTyp, phone, behalfPhone }) => ({
      name,
      copartnerTraderTyp: traderTyp,
      copartnerTraderId: id,
      phone: traderTyp === 'P' ? phone : behalfPhone,
    }),
    // One who became another type of partner meanwhile has no name any more.
    filledText: '',
    params: Object.entries(choice).map(([name, defaultValue]) => ({ name, valueKey: '', defaultValue })),
  }),
  text('phone', '手机号', { inputType: 'phone' }),
  text('stockPropotion', '合伙人股份占比(%)', {
    ...marked,
    inputType: 'figure',
    sheetTitle: '合伙人股份占比0.01~100',
    maxValue: 100,
  }),
  text('amt', '出资金额(元)', { ...marked, inputType: 'money', sheetTitle: '请输入金额' }),
  opens('recInfoIdList', '收款人信息', '/pages/carProcurement/partInfo/payeeList', {
    ...marked,
    placeholder: '请完善',
    showValueKey: undefined,
    takes: (recInfoIdList) => ({ recInfoIdList }),
    params: [{ name: 'recInfoIdList', valueKey: 'recInfoIdList', toJSON: true }],
  }),
  text('remarks', '备注', { inputType: 'textarea', placeholder: '请输入备注' }),
]

/** What is kept of a partner for the next cars. */
export const frequentFields = picked(partnerFields(), {
  copartnerTyp: { clearValueKey: undefined },
  name: {},
  copartnerTraderId: {},
  phone: { label: '联系电话' },
  recInfoIdList: { url: '/pages/carProcurement/partInfo/payeeList?type=edit' },
})
