import { queryContractTemplateList } from '@/api/signing'
import { optional, required } from '@/components/forms/rules/rules'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { asks, opens, select, text, title } from '@/components/forms/template/templateFields'
import { contractPhotos, contractTypes } from '@/dict/signing'
import type { OptionItem } from '@/dict/types'
import { car } from '../../money/moneyRows'
import { isPurchase, namesPayees } from './record'

type Shown = FieldSettings['showWhen']

const choice: FieldSettings = { clear: false }
/** Marked as required, though a signing may go without. */
const marked: FieldSettings = { required: true, rule: optional() }

const isSale: Shown = ({ typ }) => typ === '04'

/** Money that has moved for a stored signing stays with its car, and with its seller or buyer. */
const lockedWhen: Shown = ({ id }) => Boolean(id)

const amount = (label: string, showWhen: Shown) =>
  text('contractAmt', label, { inputType: 'money', rule: required('请输入金额'), showWhen })

/** Who sells or buys the car, entered on a page of his own. */
const party = (label: string, side: 'sellPerson' | 'collPerson', showWhen: Shown, readOnly?: boolean) =>
  opens('traderPersonId', label, `/pages/pagesStandard/signMent/${side}/index`, {
    params: [
      { name: 'carOrderNo', valueKey: 'carOrderNo', required: true, missing: '请先选择关联的车辆' },
      { name: 'traderPersonId', valueKey: 'traderPersonId' },
      { name: 'modTyp', valueKey: 'modTyp' },
      ...(readOnly
        ? [
            { name: 'disable', valueKey: '', defaultValue: 'true' },
            { name: 'id', valueKey: 'id' },
          ]
        : []),
    ],
    takes: ({ id }) => ({ traderPersonId: id }),
    disabledIsTo: true,
    showValueKey: '',
    filledText: '完善',
    placeholder: '不完善',
    requiredBy: 'modTyp',
    requiredAtValue: 'C01',
    rule: optional(),
    showWhen,
  })

export const formRows = (initiators: OptionItem[], readOnly?: boolean): FormTemplateField[] => [
  title('签约信息'),
  select('signInitiatorId', '签约发起方', { ...choice, options: initiators, rule: required('请选择签约发起方') }),
  car({ params: [{ name: 'typ', valueKey: 'typ' }], placeholder: '请选择', lockedWhen }),
  select('typ', '合同类型', { ...choice, options: contractTypes, rule: required('请选择合同类型'), lockedWhen }),
  {
    type: 'tiles',
    showWhen: ({ modTyp }) => modTyp === 'C02',
    tiles: Object.entries(contractPhotos).map(([code, fileType]) => ({
      fileType,
      label: '合同照片',
      type: 'list',
      required: true,
      showWhen: ({ typ }) => typ === code,
    })),
  },
  select('templateCode', '电子合同模版', {
    ...choice,
    ...marked,
    ...asks(queryContractTemplateList, ['templatename', 'templateCode'], undefined, [
      { name: 'typ', valueKey: 'typ', required: true },
      { name: 'carOrderNo', valueKey: 'carOrderNo' },
      { name: 'signMode', valueKey: 'modTyp' },
    ]),
    // Its answers also go when it isn't offered for another car.
    clearValueKey: ['conStdFormParams', 'contractFormParms'],
    showWhen: ({ modTyp, typ }) => modTyp !== 'C02' && Boolean(typ),
  }),
  amount('本次签约付款金额', isPurchase),
  amount('本次签约收款金额', (signing) => !isPurchase(signing)),
  party('售车人', 'sellPerson', isPurchase, readOnly),
  party('购车人', 'collPerson', isSale, readOnly),
  { type: 'own', name: 'recipientIds', showWhen: namesPayees },
  { type: 'own', name: 'conStdFormParams', showWhen: ({ templateCode }) => Boolean(templateCode) },
  text('remarks', readOnly ? '签约备注' : '备注', { inputType: 'textarea' }),
]
