/*
 * Lists the rows on price, exchange, instalments and settlement of a sale. The groups for the
 * exchanged car and for instalments hang on one condition each and are spread in after the row of
 * their flag. The exchanged car's rows read `purcReplaceCarInfo` without checking it, relying on
 * their group's condition that it is there. Amounts the user may not see vanish, and a deduction
 * shows only above zero, so "0.00" hides it.
 */
import type { RecordedSale } from '@/api/fullRecord'
import { type RecordRow, rowsWhen } from '@/components/shapes/car-record-rows/recordRows'
import { purcSignMethodClass, yesNo } from '@/dict/general'
import { navigateTo } from '@/platform/pages'
import { formatMoment, money } from '@/utils/format'
import { amount, maySee, seenAmount, someAmount } from '../commonRows'

/** A sale with what else decides about its rows. */
export interface ShownSale extends RecordedSale {
  /**
   * Needed by the taps that lead to the payments and to the fee items.
   */
  carOrderNo: string
  /** the user sells the car */
  sellPersonFlg?: boolean
}
type Row = RecordRow<ShownSale>

/** The car that was taken in part payment. */
const exchanged = rowsWhen<ShownSale>(
  ({ purcReplaceCarInfo, purcReplaceCarFlg }) => purcReplaceCarInfo && purcReplaceCarFlg === 'Y',
  [
    { label: '采购车架号', value: ({ purcReplaceCarInfo }) => purcReplaceCarInfo!.vinNo, copy: true },
    { label: '采购车型', value: ({ purcReplaceCarInfo }) => purcReplaceCarInfo!.carBrand, copy: true },
    { label: '采购车金额', value: ({ purcReplaceCarInfo }) => money(purcReplaceCarInfo!.purcPrice) },
    someAmount('销售抵扣金额(元)', 'replaceCarSellDdtAmt'),
  ],
)

/**
 * An `installmentFlg` of "-1" isn't "Y" either, so whoever may not see the flag doesn't get these
 * rows.
 */
const instalments = rowsWhen<ShownSale>(
  ({ installmentFlg }) => installmentFlg === 'Y',
  [
    amount('首付金额(元)', 'downPayment'),
    amount('贷款金额(元)', 'bankLoanAmount'),
    { label: '放款日期', value: 'installmentLoanDate' },
    { label: '分期期数', value: 'installmentPeriods' },
    { label: '分期公司', value: 'installmentCompName' },
    { label: '分期月利率(%)', value: 'installmentRateMonth' },
    { label: '金融专员', value: 'financierNm' },
    { label: '销售返佣比例(%)', value: 'saleRebateRatio' },
    { label: '金融返点', value: 'financeRebate' },
  ],
)

/** What a car brings in, and on which terms. */
export const moneyRows: Row[] = [
  {
    ...seenAmount('车辆售价(元)包含定金和全款', 'buyerPrice'),
    // The tap goes with the row: a price of "-1" leaves no way to the payments from here.
    tap: ({ carOrderNo }) => navigateTo('/pages/viewDetails/sellPayInfo', { carOrderNo }),
  },
  someAmount('销售定金(元)', 'sellCarDeposit'),
  {
    ...amount('其他销售收入(元)', 'sellCarOtherFee'),
    // The amount has no condition and reads 0.00 when missing, so the list of fee items can be
    // reached even then.
    tap: ({ carOrderNo }) => navigateTo('/pages/carSell/feeItem/feeItemList', { carOrderNo, disable: 'disable' }),
  },
  {
    label: '出售备注',
    link: true,
    // The remark's form data go in the third argument, apart from the parameters that name the
    // form.
    tap: ({ ossSellRemarkFormParms: formData }) =>
      navigateTo('/pages/fromH5/index', { val: 'SELL_REMARK_PARM', dis: true }, { formData }),
  },
  { label: '置换车', value: 'purcReplaceCarFlg', codes: yesNo },
  ...exchanged,
  { label: '是否分期', value: 'installmentFlg', codes: yesNo, shown: maySee('installmentFlg') },
  ...instalments,
  seenAmount('售车款已到账金额', 'totalCarAmt'),
  { ...amount('预售抵扣金额', 'deductionAmt'), shown: ({ deductionAmt }) => Number(deductionAmt) > 0 },
  seenAmount('售车结算费用总计', 'totalFeeAmt'),
  seenAmount('车商结算金额', 'shareBenefitAmt'),
  {
    label: '出售日期',
    // Both forms of a date end up alike: "20260818103000" and "2026-08-18" give "2026-08-18", the
    // time being cut off after ten characters.
    value: ({ sellDt }) => formatMoment(sellDt).slice(0, 10),
    // Two conditions must hold: the user sells the car, and the date isn't "-1". Without
    // `sellPersonFlg` the date stays hidden.
    shown: (sale) => sale.sellPersonFlg && maySee('sellDt')(sale),
  },
  { label: '签约方式', value: 'sellSignMethod', codes: purcSignMethodClass },
  { label: '客户来源', value: 'sellCustomerSourceName', optional: true },
  { label: '客户来源备注', value: 'sellCustomerSourceRemark', optional: true },
]
