/*
 * Describes the rows for the terms of a sale and for its payment, by adapting rows that other sale
 * forms share. What is written here is laid over the shared row, so a rule or label given here
 * wins. formRows puts the terms first, the buyer next and the payment after that. It then applies
 * the company's configuration and, for a sale that isn't signed online, relaxes the rules of
 * fields outside its own list.
 */
import { compTradingBody } from '@/api/orderOptions'
import { optional, required } from '@/components/forms/rules/rules'
import type { SaleForm } from '@/components/forms/sale/record'
import { basicForm, paperContract, salesperson, signMethod } from '@/components/forms/sale/template/basicForm'
import { contractForm } from '@/components/forms/sale/template/contractForm'
import { mayChangeMode } from '@/components/forms/sale/tradeMode'
import { asks, picked, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { installmentFlgClass } from '@/dict/buyer'
import { optionsOfCodes } from '@/utils/options'

/** Shown unless the company hides it; the company may require it, too. */
const usual = (message: string) => ({ defaultShow: true, rule: optional(message) })

/** Who sells the car, in whose name, and how the contract is signed. */
export const termRows: Field<SaleForm>[] = [
  { ...salesperson, rule: required('请选择销售员') },
  { ...signMethod, clear: false, rule: required('请选择签约方式') },
  { ...paperContract, max: 10 },
  ...picked<SaleForm>(basicForm, {
    mileage: usual('请输入表显里程'),
    ownerAccProperty: {
      clear: false,
      labelIcon: 'help-filled',
      labelPage: '/pages/pagesStandard/common/dealExplain',
      // mayChangeMode tells when the choice is open, hence the negation. The mode is part of the
      // query for contract templates, so a template chosen under one mode may not be offered under
      // another; that is why choosing a mode clears the template and its fields below.
      lockedWhen: (sale) => !mayChangeMode(sale),
      // Choosing the mode again asks for its contract anew.
      repeats: true,
      clearValueKey: ['templateCode', 'contractFormParms'],
      rule: required('请选择交易模式'),
    },
    brokerId: {
      clear: false,
      options: asks(compTradingBody, ['compName', 'tradeBodyId'], ({ salesperson: qryPerson }: SaleForm) => ({
        qryPerson,
      })),
      rule: required('请选择经纪方'),
    },
    sellCustomerSourceId: usual('请选择客户来源'),
    sellCustomerSourceRemark: usual('请输入客户来源备注'),
    tagIdList: { placeholder: '请选择车辆标签', sheetTitle: '选择车辆标签', rule: optional('请选择车辆标签') },
  }),
]

/** What the buyer pays, and how. */
export const paymentRows: Field<SaleForm>[] = [
  title('支付信息'),
  ...picked(contractForm, {
    sellAmt: { labelTip: '包含定金和全款', rule: required('请输入售价') },
    sellCarOtherFee: usual('请输入其他销售收入'),
    installmentFlg: {
      options: optionsOfCodes(installmentFlgClass),
      clear: false,
      rule: required('请选择是否分期'),
    },
    downPayment: usual('请输入首付金额'),
    bankLoanAmount: usual('请输入银行贷款额度'),
    installmentCompName: usual('请输入分期公司'),
    installmentRateMonth: usual('请输入分期月利率'),
    financierNm: usual('请输入金融专员'),
    sellCarDeposit: usual('请输入销售定金'),
  }),
]
