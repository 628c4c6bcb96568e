/*
 * Describes the payment and contract part of a sale as data: rows name the keys of the record that
 * show, lock or clear them. Answers steer other rows: `installmentFlg` opens those of the loan,
 * `carReplaceFlg` those of the car in exchange, `sellSignMethod` and the deposit those of the
 * contracts. Each contract runs in a chain from the choice of a template to its designed fields
 * and its signers, and another template clears the fields filled in for the former one.
 */
import { contractTmpl } from '@/api/orderOptions'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import {
  asks,
  date,
  designed,
  designedContract,
  opens,
  select,
  text,
  title,
} from '@/components/forms/template/templateFields'
import { exchangedCar } from '@/components/forms/template/tradeFields'
import { yesNo } from '@/dict/general'
import { incomeWithTotal } from '../sale/record'

/**
 * Shared by the yes-or-no selects; whether an answer is required is left to each row.
 */
const yesOrNo = { options: yesNo }
/**
 * Spread before a row's own settings, which therefore win over it.
 */
const money: FieldSettings = { inputType: 'money' }
/**
 * Keeps the loan rows together: with `installmentFlg` at 'Y' they appear, with another answer they
 * don't.
 */
const inInstalments = { showBy: 'installmentFlg', showAtValue: 'Y' }
/**
 * One key and one value are enough here. Rows that depend on more than one key use `equals`
 * instead.
 */
const online = { showBy: 'sellSignMethod', showAtValue: 'ONLINE' }

/**
 * Values are unknown because a condition may look at keys of different types, such as a flag and
 * the kind of page.
 */
type Values = Record<string, unknown>

/**
 * Turns pairs into the entries of `showList`: `equals(['carReplaceFlg', 'Y'])` gives one entry
 * with key 'carReplaceFlg' and value 'Y'. All conditions of a row belong in one call, since
 * spreading a second result would replace the list of the first.
 */
const equals = (...conditions: [key: string, value: unknown][]) => ({
  showList: conditions.map(([key, value]) => ({ key, value })),
})
/**
 * The type is written out because a bare array would be inferred as `string[]`, which `equals`
 * doesn't take as a pair.
 */
const tradesIn: [string, unknown] = ['carReplaceFlg', 'Y']
/** A changed sale keeps the car that was taken in part payment, and so does one whose purchase names it. */
const keepsTradeIn = {
  // Either reason is enough. 'Y' on a page 'sellEdit' is locked, 'N' is locked on whatever page,
  // and 'Y' on another page stays open.
  lockedWhen: ({ sellReplaceAllowUptFlg, pageType }: Values) =>
    sellReplaceAllowUptFlg === 'N' || pageType === 'sellEdit',
}

/** An amount above zero with at most two decimals. */
const someDeposit = '/^[1-9][0-9]*.?[0-9]{0,2}$|^0.[1-9][0-9]?$|^0.0[1-9]$/'
/**
 * Spread into `equals` by the title, the template, its fields and the question of signing again,
 * so that they appear together. The deposit is held against a pattern, not one value: '500' fits,
 * '0' doesn't.
 */
const withDeposit: [string, unknown][] = [
  ['sellSignMethod', 'ONLINE'],
  ['sellCarDeposit', someDeposit],
]
/**
 * Added to the conditions of both questions about signing again, which make sense only once a sale
 * exists that may have been signed.
 */
const isEdited: [string, unknown] = ['pageType', 'sellEdit']

/** What the buyer pays, which car he gives in exchange, and which contracts he signs. */
export const contractForm: FormTemplateField[] = [
  title('支付信息'),
  text('sellAmt', '售价(元)', { ...money, required: true }),
  opens('sellCarOtherFee', '其他销售收入(元)', '/pages/carSell/feeItem/feeItemList', {
    params: [{ name: 'feeList', valueKey: 'sellOtherFeeList', toJSON: true }],
    takes: incomeWithTotal,
    showBy: 'sellFeeFlag',
    showAtValue: true,
    placeholder: '请输入',
  }),
  select('installmentFlg', '是否分期', { ...yesOrNo, required: true }),
  text('downPayment', '首付金额(元)', { ...money, ...inInstalments }),
  text('bankLoanAmount', '贷款金额(元)', { ...money, ...inInstalments }),
  date('installmentLoanDate', '放款日期', { ...inInstalments, errorMsg: '请选择放款日期' }),
  text('installmentPeriods', '分期期数', { ...inInstalments, inputType: 'digit', placeholder: '请输入分期期数' }),
  text('installmentCompName', '分期公司', { ...inInstalments, placeholder: '请输入分期公司' }),
  text('installmentRateMonth', '分期月利率(%)', {
    ...inInstalments,
    inputType: 'digit',
    placeholder: '请输入分期月利率',
  }),
  text('financierNm', '金融专员', { ...inInstalments, placeholder: '请输入金融专员' }),
  text('saleRebateRatio', '销售返佣比例(%)', {
    ...inInstalments,
    inputType: 'digit',
    placeholder: '请输入销售返佣比例',
  }),
  text('financeRebate', '金融返点', { ...inInstalments, placeholder: '请输入金融返点' }),
  text('sellCarDeposit', '销售定金(元)', { ...money, ...equals(['signSellDepositFlg', true]) }),
  text('saleInvoicePrice', '销售开票价(元)', { ...money, defaultShow: false }),

  title('出售信息'),
  designed('sellRemarkFormParms', '出售备注', 'SELL_REMARK_PARM'),
  select('carReplaceFlg', '是否为置换车', {
    ...yesOrNo,
    ...keepsTradeIn,
    required: true,
    clearValueKey: ['purcReplaceCarOrderNo', 'purcReplaceVinNo', 'replaceCarSellDdtAmt', 'sellReplacePurcPrice'],
  }),
  opens('purcReplaceCarOrderNo', '置换车信息', '/pages/carProcurement/selectReplaceCar', {
    query: { type: 'sell' },
    required: true,
    showValueKey: 'purcReplaceVinNo',
    // The price of the chosen car goes to two keys: a `sellAmt` of 80000 sets both
    // `replaceCarSellAmt` and `sellReplacePurcPrice` to 80000. They stand after the spread, so
    // they win over equal keys from `exchangedCar`. The car's `sellAmt` must not be passed on
    // under its own name, which holds the price of this sale.
    takes: (car) => ({ ...exchangedCar(car), replaceCarSellAmt: car.sellAmt, sellReplacePurcPrice: car.sellAmt }),
    ...keepsTradeIn,
    ...equals(tradesIn, ['sellReplaceAllowUptFlg', 'Y']),
  }),
  text('purcReplaceVinNo', '采购车架号', { disabled: true, ...equals(tradesIn, ['sellReplaceAllowUptFlg', 'N']) }),
  text('replaceCarBrand', '采购车型', { disabled: true, ...equals(tradesIn, ['sellReplaceAllowUptFlg', 'N']) }),
  text('sellReplacePurcPrice', '采购车金额(元)', { ...keepsTradeIn, ...equals(tradesIn) }),
  text('replaceCarSellDdtAmt', '销售抵扣金额(元)', {
    ...money,
    ...keepsTradeIn,
    ...equals(tradesIn),
    required: true,
  }),

  { ...title('全款电子合同'), ...online },
  select('templateCode', '电子合同', {
    ...asks(contractTmpl, ['templatename', 'templateCode'], { contractBusiType: '04', purcTyp: '03' }, [
      { name: 'ownerAccProperty', valueKey: 'ownerAccProperty' },
      { name: 'carOrderNo', valueKey: 'carOrderNo', required: true },
      { name: 'sellAmt', valueKey: 'sellAmt', required: true },
    ]),
    ...online,
    required: true,
    clearValueKey: ['contractFormParms'],
  }),
  {
    ...designedContract('contractFormParms', 'SELL_CONTRACT_PARM', 'templateCode', [
      { name: 'sellAmt', valueKey: 'sellAmt' },
    ]),
    ...online,
  },
  select('resignSellContractFlg', '是否重签全款合同', {
    ...yesOrNo,
    required: true,
    labelIcon: 'help-filled',
    labelExplain: '选择“否”后会导致销售修改后继续使用签署过的销售合同，不重新签署新合同',
    ...equals(['sellSignMethod', 'ONLINE'], ['sellContractSignFlg', 'Y'], isEdited),
  }),
  { type: 'customSign', name: 'sellSignerList', templateCode: 'templateCode' },

  { ...title('定金电子合同'), ...equals(...withDeposit) },
  select('sellDepositTemplateCode', '电子合同', {
    ...asks(contractTmpl, ['templatename', 'templateCode'], { contractBusiType: '041', purcTyp: '03' }, [
      { name: 'ownerAccProperty', valueKey: 'ownerAccProperty' },
      { name: 'carOrderNo', valueKey: 'carOrderNo' },
    ]),
    ...equals(...withDeposit),
    required: true,
    clear: true,
    clearValueKey: ['sellDepositContractFormParams'],
  }),
  {
    ...designedContract('sellDepositContractFormParams', 'earnest', 'sellDepositTemplateCode'),
    ...equals(...withDeposit),
  },
  select('resignSellDepositFlg', '是否重签定金合同', { ...yesOrNo, ...equals(...withDeposit, isEdited) }),
  { type: 'customSign', name: 'sellDepositSignerList', templateCode: 'sellDepositTemplateCode' },
]
