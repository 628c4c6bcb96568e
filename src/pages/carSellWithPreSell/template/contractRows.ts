import { contractTmpl } from '@/api/orderOptions'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { asks, picked, title } from '@/components/forms/template/templateFields'
import { contractForm } from '@/pages/carSell/template/contractForm'

const whenFilled = { filledText: '已完善' }

/** What the buyer pays, which car he gives in exchange, and the contract that he signs. */
export const contractRows: FormTemplateField[] = [
  title('支付信息'),
  ...picked(contractForm, {
    sellAmt: { label: '售价(含定金)', errorMsg: '请输入正确的售价' },
    installmentFlg: { defaultValue: 'N' },
    downPayment: {},
    bankLoanAmount: {},
    installmentPeriods: {},
    installmentCompName: {},
    installmentRateMonth: {},
    financierNm: {},
    saleRebateRatio: {},
    financeRebate: {},
  }),

  title('出售信息'),
  ...picked(contractForm, {
    sellRemarkFormParms: whenFilled,
    carReplaceFlg: {
      showBy: 'carReplaceFlg',
      showAtValue: 'Y',
      clearValueKey: ['purcReplaceCarOrderNo', 'purcReplaceVinNo', 'replaceCarSellDdtAmt', 'replaceCarSellAmt'],
    },
    purcReplaceCarOrderNo: {},
    purcReplaceVinNo: {},
    replaceCarBrand: {},
    sellReplacePurcPrice: { name: 'replaceCarSellAmt' },
    replaceCarSellDdtAmt: { required: false },
  }),

  { ...title('全款电子合同'), showBy: 'sellSignMethod', showAtValue: 'ONLINE' },
  ...picked(contractForm, {
    templateCode: asks(
      contractTmpl,
      ['templatename', 'templateCode'],
      { contractBusiType: '04', presalseFlag: 'Y', purcTyp: '03' },
      [
        { name: 'sellAmt', valueKey: 'sellAmt', required: true },
        { name: 'ownerAccProperty', valueKey: 'ownerAccProperty', required: true },
      ],
    ),
    contractFormParms: whenFilled,
    sellSignerList: {},
  }),
]
