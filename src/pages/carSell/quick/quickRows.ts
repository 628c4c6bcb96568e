/*
 * Derives the short form of a quick sale from the rows of the full one, so that both share their
 * definitions. `picked` gets the basic and contract rows together with an object of changes by
 * field name; an empty object asks for no change. The salesperson and the photos of the contract
 * are added around them by hand. A change in the shared rows therefore also reaches this form.
 */
import { required, unchecked } from '@/components/forms/rules/rules'
import type { SaleForm } from '@/components/forms/sale/record'
import { basicForm, salesperson } from '@/components/forms/sale/template/basicForm'
import { contractForm } from '@/components/forms/sale/template/contractForm'
import { picked, tiles, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { installmentFlgClass } from '@/dict/buyer'
import { fileTypes } from '@/dict/fileTypes'
import { hasPermi } from '@/store/permission'
import { optionsOfCodes } from '@/utils/options'

/**
 * Read once per call of `quickRows`, so the rows have to be built again when one of these changes.
 * An empty `otherIncome` still brings the row of other income; only undefined leaves it out.
 */
interface Occasion {
  /**
   * False disables the row of the trade mode.
   */
  mayChangeMode: boolean
  /** the company wants its remark of a sale filled in */
  formSellFlag: boolean
  /** total of the other sale income, in words; undefined where a sale has none */
  otherIncome?: string
}

/** Marked as required, yet sent without. */
const marked = { required: true, rule: unchecked }

/** What is asked about a sale whose buyer isn't named. */
export const quickRows = ({ mayChangeMode, formSellFlag, otherIncome }: Occasion): Field<Partial<SaleForm>>[] => [
  title('快速出售信息'),
  {
    ...salesperson,
    showWhen: undefined,
    disabled: !hasPermi('allocation:sellPerson'),
    rule: required('请选择销售员'),
  },
  ...picked([...basicForm, ...contractForm], {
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
      sellCarOtherFee: { showWhen: undefined, showValueKey: undefined, filledText: otherIncome },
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
  tiles([{ fileType: fileTypes.saleContract, label: '售车合同照片', type: 'list', required: true }]),
]
