/*
 * Describes the trade part of a purchase form as a list of field objects, built anew on each call
 * of tradeRows. Nothing here keeps state: most conditions are functions that get the current
 * purchase, so which rows show, lock or query follows from the values of other rows. The rows for
 * the exchanged car share one set of conditions and one selection page, and the order number given
 * to tradeRows goes to that page alone. The row of the other party gets either a query or a
 * message in its place, depending on whether a trade mode is chosen.
 */
import { compTradingBody, getDepList } from '@/api/orderOptions'
import type { PurchaseApplication } from '@/api/purchase'
import { optional, required, unchecked } from '@/components/forms/rules/rules'
import type { Field, PageField, TextField } from '@/components/forms/template/fieldTypes'
import {
  asks,
  designed,
  type More,
  opens,
  papers,
  select,
  text,
  title,
  yesOrNo,
} from '@/components/forms/template/fields'
import { carSource, carTags, partyValues, purchaser, tradeMode, tradeParty } from '@/components/forms/template/trade'
import { fileTypes } from '@/dict/fileTypes'
import { brokerOf, carCategories, postPurcPayFlagClass, purcSignMethodClass } from '@/dict/general'
import { boughtAs, purchaseTypes } from '@/dict/purchaseType'
import { hasPermi } from '@/store/permission'

type Purchase = PurchaseApplication

const isOwn = ({ purcTyp }: Purchase) => purcTyp === boughtAs.own
/**
 * Both parts must hold: with 'PRIVATE' under another plan than the company's own, neither the
 * broker row nor the payment mode row shows.
 */
const isBrokered = (purchase: Purchase) => isOwn(purchase) && purchase.ownerAccProperty === 'PRIVATE'
/**
 * Looks at the mode alone, whatever the plan is. It hides the questions about exchange and
 * partners.
 */
const isConsigned = ({ ownerAccProperty }: Purchase) => ownerAccProperty === 'DELETGATE_SELL'

/**
 * `more` is spread last, so a row can overrule the defaults, as replacedAmount does with
 * showsZero.
 */
const amount = (
  name: TextField<Purchase>['name'],
  label: string,
  more?: More<TextField<Purchase>>,
): TextField<Purchase> => text(name, label, { inputType: 'money', showsZero: true, ...more })

/**
 * useEnteredCar sets replaceDisabled when the entry of a car already says 'Y' to the exchange; the
 * question and the rows below it then lock together.
 */
const keptCar = { lockedWhen: ({ replaceDisabled }: Purchase) => replaceDisabled }
const replacedCar = { ...keptCar, showWhen: ({ carReplaceFlg }: Purchase) => carReplaceFlg === 'Y' }
/**
 * These amounts turn off the showsZero that `amount` switches on, and show the placeholder
 * instead.
 */
const replacedAmount = { ...replacedCar, showsZero: false, placeholder: '请输入' }

/** Plate and model come with the chosen car, which may have no plate: they are never asked for by themselves. */
const ofReplacedCar = (name: PageField<Purchase>['name'], label: string, carOrderNo?: string): PageField<Purchase> =>
  opens(name, label, '/pages/carProcurement/selectReplaceCar', {
    query: { carOrderNo },
    // Any of the three rows that open the page fills all five values, among them sellAmt for the
    // amount row further down. A value added here belongs in `together` as well, so that the five
    // stay one group.
    takes: ({ carOrderNo, vinNo, carNo, carBrand, sellAmt }) => ({
      replaceCarOrderNo: carOrderNo,
      replaceVinNo: vinNo,
      replaceCarNo: carNo,
      replaceCarBrand: carBrand,
      replaceCarSellAmt: sellAmt,
    }),
    together: ['replaceCarOrderNo', 'replaceVinNo', 'replaceCarNo', 'replaceCarBrand', 'replaceCarSellAmt'],
    rule: unchecked,
    ...replacedCar,
  })

/** What decides which parties may trade the car. */
export const partyQuery = (purchase: Purchase) =>
  purchase.ownerAccProperty
    ? { type: purchase.ownerAccProperty, brokerId: brokerOf(purchase), qryPerson: purchase.purchaser }
    : '请选择交易模式'

function partyQueryOfDepartment(purchase: Purchase) {
  const query = partyQuery(purchase)
  // A message has to pass through unchanged: spreading the string would give an object with a key
  // for each character, which would then look like a query.
  return typeof query === 'string' ? query : { ...query, deptId: purchase.deptId }
}

/** Where the company has the car from. */
export const sourceRows: Field<Partial<Pick<Purchase, 'purcCarSourceId' | 'purcCarSourceRemark'>>>[] = [
  { ...carSource, defaultShow: true },
  text('purcCarSourceRemark', '车辆来源备注', { inputType: 'textarea', maxLength: 120, defaultShow: true }),
]

/**
 * Who trades the car, at which prices, and how the contract is signed.
 * @param carOrderNo of a car that has been bought before, or whose purchase was returned
 */
export const tradeRows = (carOrderNo?: string): Field<Purchase>[] => [
  title('采购信息'),
  {
    type: 'select-search',
    name: 'deptId',
    label: '采购部门',
    placeholder: '请选择采购部门',
    clear: false,
    defaultShow: false,
    options: asks(getDepList, ['deptName', 'deptId']),
    required: true,
  },
  { ...purchaser, required: true, showWhen: () => hasPermi('allocation:purcPerson') },
  select('purcTyp', '采购方案', { options: purchaseTypes, disabled: true, rule: required('请选择采购方式') }),
  {
    ...tradeMode,
    required: true,
    labelIcon: 'help-filled',
    labelPage: '/pages/pagesStandard/common/dealExplain',
    // Choosing the mode again begins the trade anew.
    repeats: true,
    showWhen: isOwn,
  },
  opens('traderName', '交易方', '/pages/carProcurement/selectDeal', {
    query: partyQueryOfDepartment,
    takes: partyValues,
    together: tradeParty.together,
    required: true,
  }),
  select('brokerId', '经纪方', {
    placeholder: '请选择经纪方',
    showWhen: isBrokered,
    options: asks(compTradingBody, ['compName', 'tradeBodyId'], ({ traderId, purchaser }) => ({
      eliminateTradeBodyId: traderId,
      qryPerson: purchaser,
    })),
    required: true,
  }),
  select('postPurcPayFlag', '付款模式', {
    options: postPurcPayFlagClass,
    placeholder: '请选择付款模式',
    defaultShow: false,
    showWhen: isBrokered,
    required: true,
    rule: unchecked,
  }),
  amount('purcPrice', '采购合同价(元)', { rule: required('请输入采购价') }),
  amount('actualPurcPrice', '实际采购价(元)', { showWhen: ({ purcTyp }) => purcTyp === boughtAs.affiliated }),
  amount('otherPurcFee', '其他采购费用(元)', { defaultShow: false }),
  select('purcSignMethod', '签约方式', { options: purcSignMethodClass, required: true }),
  select('resignPurcContractFlg', '是否重新签订电子合同', {
    ...yesOrNo,
    required: true,
    // Asked only when an online contract is already signed. A change to 'OFFLINE' hides this and
    // shows the row for the contract papers instead.
    showWhen: (purchase) => purchase.purcSignMethod === 'ONLINE' && purchase.purcContractSignFlg === 'Y',
  }),
  amount('saleInvoicePrice', '销售开票价(元)', { defaultShow: false, rule: optional() }),
  papers(fileTypes.purchaseContract, '车辆采购合同(售车人)', {
    name: 'purcOfflineContractFileDtoList',
    showWhen: ({ purcSignMethod }) => purcSignMethod === 'OFFLINE',
  }),

  select('carReplaceFlg', '是否为置换车', {
    ...yesOrNo,
    ...keptCar,
    required: true,
    rule: optional('请选择是否置换车'),
    // This question and the one about partners exclude each other. While both flags are 'N' both
    // show; 'Y' here hides the partner question, and 'Y' there hides this one. The comparison is
    // with 'N', so an empty partnershipCarFlg hides this row too.
    showWhen: (purchase) => !isConsigned(purchase) && purchase.partnershipCarFlg === 'N',
  }),
  { ...ofReplacedCar('replaceVinNo', '销售车架号', carOrderNo), rule: optional('请输入销售车架号') },
  ofReplacedCar('replaceCarNo', '销售车牌号码', carOrderNo),
  ofReplacedCar('replaceCarBrand', '销售车型', carOrderNo),
  amount('replaceCarSellAmt', '销售车金额(元)', replacedAmount),
  amount('replaceCarPurcDdtAmt', '采购抵扣金额(元)', { ...replacedAmount, required: true }),
  select('partnershipCarFlg', '是否为合伙车', {
    ...yesOrNo,
    rule: optional('请选择是否合伙车'),
    // Mirrors the condition of carReplaceFlg; change the two together, or a car could be given in
    // exchange and have partners at once.
    showWhen: (purchase) => !isConsigned(purchase) && purchase.carReplaceFlg === 'N',
  }),
  { type: 'own', name: 'carPartnerVoList', showWhen: ({ partnershipCarFlg }) => partnershipCarFlg === 'Y' },

  ...sourceRows,
  { ...carTags, placeholder: '请选择车辆标签', sheetTitle: '选择车辆标签', defaultShow: true },
  select('carCatetory', '车辆类别', {
    options: carCategories,
    clear: false,
  }),
  { ...designed('purcRemarkFormParms', '采购备注', 'PURC_REMARK_PARM'), rule: optional('请输入采购备注') },
]
