import { compTradingBody } from '@/api/orderOptions'
import { installmentFlgClass } from '@/components/forms/rules/buyerRules'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { asks, picked, title } from '@/components/forms/template/templateFields'
import { mayChangeMode } from '@/pages/carSell/sale/tradeMode'
import { basicForm } from '@/pages/carSell/template/basicForm'
import { contractForm } from '@/pages/carSell/template/contractForm'
import { hasPermi } from '@/store/permission'
import { optionsOfCodes } from '@/utils/options'

/** Shown unless the company hides it. */
const usual = { defaultShow: true }

/** Who sells the car, in whose name, and how the contract is signed. */
export const termRows: FormTemplateField[] = picked(basicForm, {
  salesperson: { name: 'salePerson', showWhen: () => hasPermi('allocation:sellPerson') },
  sellSignMethod: { clear: false },
  idCardFace: { max: 10 },
  mileage: usual,
  ownerAccProperty: {
    clear: false,
    labelIcon: 'help-filled',
    labelPage: '/pages/pagesStandard/common/dealExplain',
    lockedWhen: (sale) => !mayChangeMode(sale),
    // Choosing the mode again asks for its contract anew.
    repeats: true,
    clearValueKey: ['templateCode', 'contractFormParms'],
  },
  brokerId: {
    clear: false,
    ...asks(compTradingBody, ['compName', 'tradeBodyId'], undefined, [{ name: 'qryPerson', valueKey: 'salesperson' }]),
  },
  sellCustomerSourceId: usual,
  sellCustomerSourceRemark: usual,
  tagIdList: { placeholder: '请选择车辆标签', sheetTitle: '选择车辆标签' },
})

/** What the buyer pays, and how. */
export const paymentRows: FormTemplateField[] = [
  title('支付信息'),
  ...picked(contractForm, {
    sellAmt: { labelTip: '包含定金和全款' },
    sellCarOtherFee: usual,
    installmentFlg: { options: optionsOfCodes(installmentFlgClass), clear: false },
    downPayment: usual,
    bankLoanAmount: usual,
    installmentCompName: usual,
    installmentRateMonth: usual,
    financierNm: usual,
    sellCarDeposit: usual,
  }),
]
