/*
 * Lists the rows for payment, for the car given in exchange and for the contract signed online.
 * They come mostly from the shared contractForm template with small overrides. The contract
 * templates to choose from depend on the sale itself, so templates turns the current sale into the
 * query for them.
 */
import { contractTmpl } from '@/api/orderOptions'
import { contractForm, priceOfOtherCar } from '@/components/forms/sale/template/contractForm'
import { asks, picked, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { contractFor } from '@/dict/contractTypes'
import { boughtAs } from '@/dict/purchaseType'
import type { ConsignedSale } from '../record'

const whenFilled = { filledText: '已完善' }

/**
 * Returns either a query or, as a plain string, the message that says what is lacking. The trade
 * mode is checked first, so with both values empty only its message comes up.
 */
function templates({ sellAmt, ownerAccProperty }: ConsignedSale) {
  if (!ownerAccProperty) return '交易模式 不能为空'
  if (!sellAmt) return '售价(含定金) 不能为空'
  return {
    contractBusiType: contractFor.sale,
    presalseFlag: 'Y' as const,
    purcTyp: boughtAs.own,
    sellAmt,
    ownerAccProperty,
  }
}

/** What the buyer pays, which car he gives in exchange, and the contract that he signs. */
export const contractRows: Field<ConsignedSale>[] = [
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
  ...picked<ConsignedSale>(contractForm, {
    sellRemarkFormParms: whenFilled,
    carReplaceFlg: {
      // The row depends on its own value: '' or 'N' hides it. takeTradeIn in useOrigin sets that
      // value from carSellReplaceFlg.
      showWhen: ({ carReplaceFlg }) => carReplaceFlg === 'Y',
      clearValueKey: ['purcReplaceCarOrderNo', 'purcReplaceVinNo', 'replaceCarSellDdtAmt', 'replaceCarSellAmt'],
    },
    purcReplaceCarOrderNo: {},
    purcReplaceVinNo: {},
    replaceCarBrand: {},
  }),
  priceOfOtherCar('replaceCarSellAmt'),
  ...picked(contractForm, { replaceCarSellDdtAmt: { required: false } }),

  { ...title('全款电子合同'), showWhen: ({ sellSignMethod }) => sellSignMethod === 'ONLINE' },
  ...picked<ConsignedSale>(contractForm, {
    templateCode: { options: asks(contractTmpl, ['templatename', 'templateCode'], templates) },
    contractFormParms: whenFilled,
    sellSignerList: {},
  }),
]
