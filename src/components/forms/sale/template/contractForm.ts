/*
 * Describes the rest of the sale form as one list of rows: payment, the car given in exchange, the
 * contract for the full price and the one for the deposit. Small conditions on the sale, shared by
 * many rows, decide what is shown, locked or required, so a changed condition moves several rows
 * at once. The order of the rows matters to the user: a contract's template is asked for by the
 * price entered above it, and its fields and signers hang on the template. Hidden values stay in
 * the form, and `applicationOf` later drops those that don't fit the way of signing.
 */
import { contractTmpl } from '@/api/orderOptions'
import type { Instalments } from '@/api/fullRecord'
import { asks, date, designed, designedContract, opens, select, text, title } from '@/components/forms/template/fields'
import type { Field, PageField } from '@/components/forms/template/fieldTypes'
import { exchangedCar } from '@/components/forms/template/trade'
import { contractFor } from '@/dict/contractTypes'
import { yesNo } from '@/dict/general'
import { boughtAs } from '@/dict/purchaseType'
import { amountOf } from '@/utils/format'
import { incomeWithTotal, type SaleForm } from '../record'

type Sale = Partial<SaleForm>

const yesOrNo = { options: yesNo }
const money = { inputType: 'money' } as const
const figure = { inputType: 'digit' } as const
/**
 * Typed by the instalment fields alone, so that `instalmentRows` can also serve a record that
 * isn't a sale.
 */
const inInstalments = { showWhen: ({ installmentFlg }: Instalments) => installmentFlg === 'Y' }

const signsOnline = ({ sellSignMethod }: Sale) => sellSignMethod === 'ONLINE'
/**
 * A deposit has a contract only online and above zero: '0.00' hides its rows, and so does paper
 * with a deposit of 20000. `applicationOf` empties the deposit's template and fields in the same
 * cases, so keep the two in step.
 */
export const hasDeposit = (sale: Sale) => signsOnline(sale) && amountOf(sale.sellCarDeposit) > 0
const isSigned = ({ sellContractSignFlg }: Sale) => sellContractSignFlg === 'Y'
const tradesIn = ({ carReplaceFlg }: Sale) => carReplaceFlg === 'Y'
const isChanged = ({ pageType }: Sale) => pageType === 'sellEdit'
/** The purchase of the other car has made the link. */
const isLinked = ({ sellReplaceAllowUptFlg }: Sale) => sellReplaceAllowUptFlg === 'N'

const online = { showWhen: signsOnline }
const withDeposit = { showWhen: hasDeposit }
const ofOtherCar = { showWhen: tradesIn }
/**
 * These rows stand in for the choice of a car: `otherCar` disappears as soon as the purchase has
 * made the link, and they show the linked car without letting it be edited.
 */
const ofLinkedCar = { disabled: true, showWhen: (sale: Sale) => tradesIn(sale) && isLinked(sale) }
/** A changed sale keeps the car that was taken in part payment, and so does one whose purchase names it. */
const isKept = (sale: Sale) => isLinked(sale) || isChanged(sale)
const keepsTradeIn = { lockedWhen: isKept }
/**
 * Goes together with `keepsTradeIn`. A locked field that is empty can't be filled in, so if it
 * were still required, the sale could never be submitted.
 */
const mayEnterTradeIn = (sale: Sale) => !isKept(sale)

/** Whether the buyer pays in instalments, and how. */
export const instalmentRows: Field<Instalments>[] = [
  select('installmentFlg', '是否分期', { ...yesOrNo, required: true }),
  text('downPayment', '首付金额(元)', { ...money, ...inInstalments, showsZero: true }),
  text('bankLoanAmount', '贷款金额(元)', { ...money, ...inInstalments }),
  date('installmentLoanDate', '放款日期', { ...inInstalments, errorMsg: '请选择放款日期' }),
  text('installmentPeriods', '分期期数', { ...inInstalments, ...figure, placeholder: '请输入分期期数' }),
  text('installmentCompName', '分期公司', { ...inInstalments, placeholder: '请输入分期公司' }),
  text('installmentRateMonth', '分期月利率(%)', { ...inInstalments, ...figure, placeholder: '请输入分期月利率' }),
  text('financierNm', '金融专员', { ...inInstalments, placeholder: '请输入金融专员' }),
  text('saleRebateRatio', '销售返佣比例(%)', { ...inInstalments, ...figure, placeholder: '请输入销售返佣比例' }),
  text('financeRebate', '金融返点', { ...inInstalments, placeholder: '请输入金融返点' }),
]

const payment: Field<Sale>[] = [
  title('支付信息'),
  text('sellAmt', '售价(元)', { ...money, required: true }),
  opens('sellCarOtherFee', '其他销售收入(元)', '/pages/carSell/feeItem/feeItemList', {
    // The fee page gets the items under its own name for them. What it gives back replaces both
    // the list and the total, so that the two can't drift apart: items of 100 and 200 make
    // '300.00'.
    handOver: ({ sellOtherFeeList: feeList }) => ({ feeList }),
    takes: incomeWithTotal,
    isAmount: true,
    // Both this flag and the one for the deposit come from the page's opener by way of
    // `ownFields`, where only the text 'true' switches them on.
    showWhen: ({ sellFeeFlag }) => Boolean(sellFeeFlag),
    placeholder: '请输入',
  }),
  ...instalmentRows,
  text('sellCarDeposit', '销售定金(元)', {
    ...money,
    // An amount from a draft would stay unseen behind a hidden row; `depositLeft` exists to empty
    // it along with the rest of the deposit.
    showWhen: ({ signSellDepositFlg }) => Boolean(signSellDepositFlg),
  }),
  text('saleInvoicePrice', '销售开票价(元)', { ...money, defaultShow: false }),
]

/** The car that the buyer gives in exchange. */
export const otherCar: PageField<Sale> = opens(
  'purcReplaceCarOrderNo',
  '置换车信息',
  '/pages/carProcurement/selectReplaceCar',
  {
    // Hands over the order of the car being sold, not that of the car in exchange.
    query: ({ carOrderNo }) => ({ type: 'sell' as const, carOrderNo }),
    required: true,
    showValueKey: 'purcReplaceVinNo',
    // The chosen car's `sellAmt` fills two fields, as `priceOfOtherCar` can show either of them.
    // Both come after the spread and so win over fields of the same name in it.
    takes: (car) => ({ ...exchangedCar(car), replaceCarSellAmt: car.sellAmt, sellReplacePurcPrice: car.sellAmt }),
    together: ['purcReplaceCarOrderNo', 'purcReplaceVinNo', 'replaceCarSellAmt', 'sellReplacePurcPrice'],
    ...keepsTradeIn,
    // Locked, it can't ask for a car.
    showWhen: (sale) => tradesIn(sale) && !isLinked(sale) && (!isChanged(sale) || Boolean(sale.purcReplaceCarOrderNo)),
  },
)

/** What that car was bought for. */
export const priceOfOtherCar = (name: 'sellReplacePurcPrice' | 'replaceCarSellAmt'): Field<Sale> =>
  text(name, '采购车金额(元)', { ...money, ...keepsTradeIn, ...ofOtherCar, mayRequire: mayEnterTradeIn })

/**
 * Switching `carReplaceFlg` clears the car, its VIN, its price and the deduction, or a sale
 * without an exchange would still carry them. In a linked or changed sale the switch is locked
 * with the rest, so these values can't be lost that way.
 */
const exchange: Field<Sale>[] = [
  title('出售信息'),
  designed('sellRemarkFormParms', '出售备注', 'SELL_REMARK_PARM'),
  select('carReplaceFlg', '是否为置换车', {
    ...yesOrNo,
    ...keepsTradeIn,
    required: true,
    clearValueKey: ['purcReplaceCarOrderNo', 'purcReplaceVinNo', 'replaceCarSellDdtAmt', 'sellReplacePurcPrice'],
  }),
  otherCar,
  text('purcReplaceVinNo', '采购车架号', ofLinkedCar),
  text('replaceCarBrand', '采购车型', ofLinkedCar),
  priceOfOtherCar('sellReplacePurcPrice'),
  text('replaceCarSellDdtAmt', '销售抵扣金额(元)', {
    ...money,
    ...keepsTradeIn,
    ...ofOtherCar,
    required: true,
    mayRequire: mayEnterTradeIn,
  }),
]

/**
 * Templates can't be asked for before there is a price: instead of a query, `asks` then gets the
 * message to show. A new template clears `contractFormParms`, since the values belong to the
 * fields of the former one. The designed fields are handed the price as well, on which their ratio
 * depends.
 */
const contract: Field<Sale>[] = [
  { ...title('全款电子合同'), ...online },
  select('templateCode', '电子合同', {
    options: asks(contractTmpl, ['templatename', 'templateCode'], ({ ownerAccProperty, carOrderNo, sellAmt }: Sale) =>
      sellAmt
        ? { contractBusiType: contractFor.sale, purcTyp: boughtAs.own, ownerAccProperty, carOrderNo, sellAmt }
        : '售价(元) 不能为空',
    ),
    ...online,
    required: true,
    clearValueKey: ['contractFormParms'],
  }),
  {
    ...designedContract<Sale>('contractFormParms', 'SELL_CONTRACT_PARM', 'templateCode', ({ sellAmt }) => ({
      sellAmt,
    })),
    ...online,
  },
  select('resignSellContractFlg', '是否重签全款合同', {
    ...yesOrNo,
    required: true,
    labelIcon: 'help-filled',
    labelExplain: '选择“否”后会导致销售修改后继续使用签署过的销售合同，不重新签署新合同',
    // Only a signed contract raises this question. With 'N', `contractFieldsOf` sends the
    // contract's fields as they were, even if the price has changed since; otherwise the ratio is
    // set anew from the price.
    showWhen: (sale) => signsOnline(sale) && isSigned(sale),
  }),
  { type: 'customSign', name: 'sellSignerList', templateCode: 'templateCode', ...online },
]

/**
 * Built like the contract above, but its templates don't depend on the price, so they can be asked
 * for without one. Each row carries the deposit's condition, and the whole section comes and goes
 * with the amount.
 */
const depositContract: Field<Sale>[] = [
  { ...title('定金电子合同'), ...withDeposit },
  select('sellDepositTemplateCode', '电子合同', {
    options: asks(contractTmpl, ['templatename', 'templateCode'], ({ ownerAccProperty, carOrderNo }: Sale) => ({
      contractBusiType: contractFor.saleDeposit,
      purcTyp: boughtAs.own,
      ownerAccProperty,
      carOrderNo,
    })),
    ...withDeposit,
    required: true,
    clear: true,
    clearValueKey: ['sellDepositContractFormParams'],
  }),
  {
    ...designedContract<Sale>('sellDepositContractFormParams', 'earnest', 'sellDepositTemplateCode'),
    ...withDeposit,
  },
  select('resignSellDepositFlg', '是否重签定金合同', {
    ...yesOrNo,
    // A new sale isn't asked: it keeps the 'Y' that `newSale` sets.
    showWhen: (sale) => hasDeposit(sale) && isChanged(sale),
  }),
  { type: 'customSign', name: 'sellDepositSignerList', templateCode: 'sellDepositTemplateCode', ...withDeposit },
]

/** What the buyer pays, which car he gives in exchange, and which contracts he signs. */
export const contractForm = [...payment, ...exchange, ...contract, ...depositContract]
