import { contractTmpl } from '@/api/orderOptions'
import { certificateRows } from '@/components/forms/cars/certificateRows'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { asks, changed, designed, opens, papers, select, text, title } from '@/components/forms/template/templateFields'
import { purchaser, tradeMode } from '@/components/forms/template/tradeFields'
import { fileTypes } from '@/dict/fileTypes'
import { purcSignMethodClass, yesNo } from '@/dict/general'
import { optionsOf } from '@/utils/options'
import { whenOnline } from './signing'

const online: FieldSettings = { showBy: 'purcSignMethod', showAtValue: 'ONLINE' }

const amount = (name: string, label: string, errorMsg: string, required?: boolean) =>
  text(name, label, { inputType: 'money', errorMsg, required })

const yesOrNo = { options: optionsOf(yesNo) }
const certificates = changed(certificateRows, {
  '过户次数(次)': { label: '过户次数' },
  交强险: yesOrNo,
  交强险到期: { label: '交强险到期日' },
  商业险: yesOrNo,
  商业险到期: { label: '商业险到期日' },
  '商业险金额(元)': { errorMsg: '请输入商业险金额' },
})

interface Occasion {
  /** the purchase contract is signed once more, electronically */
  isResigning: boolean
  /** somebody else may be named as the purchaser */
  assignsPurchaser: boolean
  /** the template of the contract has fields of its own; undefined until that is known */
  hasFields?: boolean
}

/** What a consigned car is settled for, with whom, and how he signs. */
export const settlementFields = ({ isResigning, assignsPurchaser, hasFields }: Occasion): FormTemplateField[] => [
  title('基础信息'),
  ...(assignsPurchaser ? [{ ...purchaser, required: true }] : []),
  { ...tradeMode, required: true, disabled: true },
  { type: 'to-trade-page', disabled: true },
  amount('purcPrice', '采购合同价(元)', '请输入采购合同价', true),
  amount('otherPurcFee', '其他采购费用(元)', '请输入其他采购费用'),
  select('purcSignMethod', '签约方式', { options: purcSignMethodClass, required: true, disabled: isResigning }),
  papers(fileTypes.purchaseContract, '车辆采购合同(售车人)', { showBy: 'purcSignMethod', showAtValue: 'OFFLINE' }),
  designed('purcRemarkFormParms', '采购备注', 'PURC_REMARK_PARM'),

  title('交易信息'),
  {
    ...opens('signSaleVo', '售车人信息', '/pages/carDelegateInfoModify/sellPerson/index', {
      params: [
        { name: 'formData', valueKey: 'signSaleVo', toJSON: true },
        { name: 'purcSignMethod', valueKey: 'purcSignMethod', required: true },
      ],
      takes: (signSaleVo) => ({ signSaleVo, sellerTyp: signSaleVo.sellerTyp }),
      placeholder: '请输入',
      showValueKey: undefined,
    }),
    ...whenOnline,
  },
  {
    type: 'to-page',
    name: 'payeeNum',
    label: '收款人信息',
    url: '/pages/carProcurement/payeeList',
    params: [
      { name: 'formData', valueKey: 'signSaleVo', toJSON: true },
      { name: 'uuid', valueKey: 'uuid', required: true },
      { name: 'purcTyp', valueKey: 'purcTyp', required: true },
      { name: 'type', valueKey: 'sellerTyp', defaultValue: '01' },
    ],
    required: true,
  },

  { ...title('签约信息'), ...online },
  select('templateCode', '电子合同', {
    ...asks(contractTmpl, ['templatename', 'templateCode'], { contractBusiType: '03', purcTyp: '03' }, [
      { name: 'ownerAccProperty', valueKey: 'ownerAccProperty' },
    ]),
    required: true,
    // Those of another template say nothing in this one.
    clearValueKey: ['contractFormParms'],
    ...online,
  }),
  ...(hasFields === false
    ? []
    : [
        {
          ...designed('contractFormParms', '电子合同补充字段', 'LOAN_CONTRACT_PARM', [
            { name: 'templateCode', valueKey: 'templateCode', required: true },
          ]),
          required: true,
          ...online,
        },
      ]),
  papers(fileTypes.groupPurchaseContract, '合同文件上传', {
    required: true,
    showBy: 'signMod',
    showAtValue: 'OFFLINE',
  }),
  ...(isResigning ? certificates : []),
]
