import { installmentFlgClass } from '@/components/forms/rules/buyerRules'
import { optional, required } from '@/components/forms/rules/rules'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { picked, title } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'
import { basicForm } from '@/pages/carSell/template/basicForm'
import { contractForm } from '@/pages/carSell/template/contractForm'
import { hasPermi } from '@/store/permission'
import { optionsOfCodes } from '@/utils/options'

interface Occasion {
  mayChangeMode: boolean
  /** the company wants its remark of a sale filled in */
  formSellFlag: boolean
  /** total of the other sale income, in words; undefined where a sale has none */
  otherIncome?: string
}

/** Marked as required, yet sent without. */
const marked = { required: true, rule: optional() }

/** What is asked about a sale whose buyer isn't named. */
export const quickRows = ({ mayChangeMode, formSellFlag, otherIncome }: Occasion): FormTemplateField[] => [
  title('快速出售信息'),
  ...picked([...basicForm, ...contractForm], {
    salesperson: {
      name: 'salePerson',
      showBy: undefined,
      disabled: !hasPermi('allocation:sellPerson'),
      rule: required('请选择销售员'),
    },
    ownerAccProperty: {
      ...marked,
      labelIcon: 'help-filled',
      labelPage: '/pages/pagesStandard/common/dealExplain',
      disabled: !mayChangeMode,
      clearValueKey: undefined,
    },
    traderName: {},
    brokerId: marked,
    sellAmt: { label: '售价(元):', rule: required('请输入售价') },
    ...(otherIncome !== undefined && {
      sellCarOtherFee: { showBy: undefined, showValueKey: undefined, filledText: otherIncome },
    }),
    installmentFlg: { options: optionsOfCodes(installmentFlgClass), rule: required('请选择是否分期') },
    downPayment: {},
    bankLoanAmount: {},
    installmentLoanDate: { clear: false },
    installmentCompName: {},
    installmentPeriods: { inputType: undefined },
    installmentRateMonth: {},
    financierNm: {},
    saleRebateRatio: {},
    financeRebate: {},
    sellRemarkFormParms: { required: formSellFlag, errorMsg: '请输入出售备注' },
  }),
  { type: 'tiles', tiles: [{ fileType: fileTypes.saleContract, label: '售车合同照片', type: 'list', required: true }] },
]
