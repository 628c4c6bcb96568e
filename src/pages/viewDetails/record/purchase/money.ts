/*
 * Lists the rows on price, broker, exchange, partners and loan of a purchase. The groups for an
 * exchanged car and for partners are built first with one condition for the whole group, then
 * spread into the list at the place where they are to appear. The flag that opens such a group has
 * its own row just before it, which stays when the group is gone.
 */
import type { RecordedPurchase } from '@/api/fullRecord'
import { type RecordRow, rowsWhen } from '@/components/shapes/car-record-rows/recordRows'
import { postPurcPayFlagClass, purcSignMethodClass, yesNo } from '@/dict/general'
import { navigateTo } from '@/platform/pages'
import { amount, maySee, seenAmount, someAmount } from '../commonRows'

/** A purchase with what else of its order decides about its rows. */
export interface ShownPurchase extends RecordedPurchase {
  /**
   * The price row hands it to the page of payments.
   */
  carOrderNo: string
  /**
   * Only "PRIVATE" brings out the broker's rows.
   */
  ownerAccProperty: string
}
type Row = RecordRow<ShownPurchase>

const hasBroker: Row['shown'] = ({ ownerAccProperty }) => ownerAccProperty === 'PRIVATE'
const hasPartners: Row['shown'] = ({ partnershipCarFlg }) => partnershipCarFlg === 'Y'

/** The car for whose sale this one was taken in exchange. */
const exchanged = rowsWhen<ShownPurchase>(
  ({ carReplaceFlg }) => carReplaceFlg === 'Y',
  [
    { label: '销售车架号', value: 'replaceVinNo', copy: true },
    { label: '销售车型', value: 'replaceCarBrand' },
    amount('销售车金额(元)', 'replaceCarSellAmt'),
    amount('采购抵扣金额(元)', 'replaceCarPurcDdtAmt'),
  ],
)

/**
 * The partners travel in the third argument of `navigateTo`, apart from the page's parameters.
 */
const partnership = rowsWhen(hasPartners, [
  {
    label: '合伙信息',
    link: true,
    tap: ({ copartnerInfoVoList: partners }) => navigateTo('/pages/viewDetails/partList', {}, { partners }),
  },
  amount('采购付款金额(元)', 'purcPayPrice'),
])

/**
 * Each of these hides by itself: a `feeRatio` of -1 takes away the rate and leaves the rest. Rate
 * and days spell out `maySee` because `seenAmount` would format them as money.
 */
const loan: Row[] = [
  seenAmount('车商自付金额(元)', 'selfPayAmt'),
  seenAmount('车商自付到账金额(元)', 'totalSelfAmt'),
  { label: '费率', value: 'feeRatio', shown: maySee('feeRatio') },
  seenAmount('每日费用', 'feePerDay'),
  { label: '回购期限(天)', value: 'buybackPeriod', shown: maySee('buybackPeriod') },
  seenAmount('已产生费用(元)', 'totalFeeAmt'),
  { label: '已购天数(天)', value: 'loanDays', shown: maySee('loanDays') },
]

/** What a car costs, and on which terms. */
export const moneyRows: Row[] = [
  {
    ...seenAmount('采购价(元)', 'purcPrice'),
    // Added to the spread row, so the condition of `seenAmount` still holds: a price of "-1" hides
    // the row and with it the way to the payments.
    tap: ({ carOrderNo }) => navigateTo('/pages/viewDetails/purcPayInfo', { carOrderNo }),
  },
  { ...someAmount('经纪结算金额(元)', 'delegateSettleAmt'), shown: hasBroker },
  { label: '采购备注', value: 'purcRemark', optional: true },
  {
    label: '采购备注',
    link: true,
    // This link bears the label of the row above but has no condition, so it stays when
    // `purcRemark` is empty.
    tap: ({ ossPurcRemarkFormParms: formData }) =>
      navigateTo('/pages/fromH5/index', { val: 'PURC_REMARK_PARM', dis: true }, { formData }),
  },
  { label: '付款模式', value: 'postPurcPayFlag', codes: postPurcPayFlagClass, shown: hasBroker },
  someAmount('其他采购费用(元)', 'otherPurcFee'),
  { label: '签约方式', value: 'purcSignMethod', codes: purcSignMethodClass },
  { label: '置换车', value: 'carReplaceFlg', codes: yesNo },
  ...exchanged,
  { label: '是否为合伙车', value: 'partnershipCarFlg', codes: yesNo },
  ...partnership,
  ...loan,
  { label: '车辆来源', value: 'purcCarSourceName', optional: true },
  { label: '车辆来源备注', value: 'purcCarSourceRemark', optional: true },
]
