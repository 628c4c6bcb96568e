/*
 * Keeps three tables about filling in forms: which fields a built-in form shows and requires,
 * whole forms made of designed fields, and the further signers of contract templates. Small
 * helpers supply the defaults, so an entry states little more than what differs from them. The
 * tables are keyed apart, by formTyp, code and templateCode, but some codes, such as M1401 and
 * M2102, stand in both of the last two, so a change to such a template may concern two entries.
 */
import type { ContractSigner } from '@/api/agreement'
import type { FieldConfig } from '@/api/appForm'
import { Records } from '../core/records'

/**
 * A field is optional unless the second argument is true: shown('carKeyNum') may stay empty,
 * shown('purcCarSourceId', true) may not. Further settings are added around the result by a
 * spread, as with the defaultValue of carReplaceFlg.
 */
const shown = (name: string, isRequired = false): FieldConfig => ({ name, isShow: true, isRequired })
/**
 * A hidden field stays in the list with isShow false instead of being left out. It can't be
 * required, since nobody could fill it in.
 */
const hidden = (name: string): FieldConfig => ({ name, isShow: false, isRequired: false })

/** What the sample companies decide about the fields of their forms. */
export const formConfigs = new Records<{ formTyp: string; fields: FieldConfig[]; productCode?: string }>(
  'formTyp',
  () => [
    {
      formTyp: 'carPurc',
      fields: [
        shown('purcCarSourceId', true),
        shown('carKeyNum'),
        shown('carVicePage'),
        hidden('carOpention'),
        { ...shown('carReplaceFlg'), defaultValue: 'N' },
      ],
    },
    { formTyp: 'carEndorse', fields: [shown('endorseTime', true)] },
    {
      formTyp: 'carSell',
      fields: [shown('sellCustomerSourceId', true), shown('volunteerBuyCarVideo'), shown('bookSellerNm')],
    },
    { formTyp: 'carTrans', fields: [shown('transOwnerAddr', true), shown('transOwnerFee')] },
    { formTyp: 'feeItemForm', fields: [shown('internalRemark'), shown('feeItemInvoice')] },
    { formTyp: 'priceSign', productCode: 'PRO', fields: [shown('priceChangeReason'), hidden('inventTaxFee')] },
    { formTyp: 'carDataUpdate', fields: [shown('inventorySts'), shown('inventoryLocation')] },
  ],
)

/**
 * What a field may change in its __config__. designed spreads it over its own defaults, so each
 * member can be left out: the label is then shown, the field is optional and it has no rules. For
 * defaultValue there is no such fallback, and a field that names none lacks the key altogether.
 */
interface Design {
  showLabel?: boolean
  required?: boolean
  /**
   * A pattern is kept as text and isn't bound to be an expression: amount writes one between
   * slashes, while the rule of salesman is the bare word select-user and has no message.
   */
  regList?: { pattern: string; message?: string }[]
  /**
   * Its kind goes with the tag: a number for el-input-number, such as 7 for refundDays, and the
   * text of one of the options for el-select and el-radio-group.
   */
  defaultValue?: unknown
}

/** One field as the form designer of the back end describes it. */
const designed = (__vModel__: string, tag: string, label: string, more: object = {}, config: Design = {}) => ({
  __vModel__,
  __config__: { tag, label, showLabel: true, required: false, regList: [], ...config },
  ...more,
})

/**
 * Label and value of an option are the same text, so renaming a label changes the value as well,
 * and a defaultValue has to repeat it exactly. The result lands beside __config__, not in it, and
 * can be spread together with other attributes, as gifts does to add max.
 */
const choices = (...labels: string[]) => ({ __slot__: { options: labels.map((label) => ({ label, value: label })) } })

/**
 * Passed as it is where a field is merely required, and spread where rules or a default value come
 * with it. designed copies the entries into a new object, so the fields don't share this one.
 */
const required = { required: true }
/**
 * Accepts a lone "/" or digits with at most two decimals: "380", "1234.5" and "/" match, while
 * "1234.567", "-5", "1,000" and an empty text don't. The backslashes are doubled because the
 * expression stands in a string.
 */
const amount = { pattern: '/^(\\/|\\d+(\\.\\d{1,2})?)$/', message: '请输入正确的金额，没有时填“/”' }
/**
 * plateCity has 上海 as its default, so that entry must stay in the list. The last one takes in all
 * places that aren't named.
 */
const cities = ['上海', '苏州', '无锡', '常州', '南京', '杭州', '嘉兴', '宁波', '湖州', '合肥', '芜湖', '其他']

/**
 * The fields for SELL_REMARK_PARM. Every tag that the designed forms use occurs here at least
 * once, which makes it the form to look at when the display of a tag changes. Its dates are
 * written with 年, 月 and 日, whereas the other forms use dashes.
 */
const saleRemark = [
  designed('salesman', 'el-input', '销售顾问', {}, { ...required, regList: [{ pattern: 'select-user' }] }),
  designed('customerNeed', 'el-input', '客户用途', { placeholder: '如：家用代步' }),
  designed('accessoryFee', 'el-input', '精品加装金额', {}, { ...required, regList: [amount] }),
  designed('transferTimes', 'el-input-number', '过户次数', {}, { defaultValue: 1 }),
  designed('payWay', 'el-select', '付款方式', choices('全款', '按揭', '置换补差'), required),
  designed('plateCity', 'el-select', '落户城市', choices(...cities), { defaultValue: '上海' }),
  designed('warranty', 'el-radio-group', '延保服务', choices('有', '无'), { ...required, defaultValue: '无' }),
  designed('gifts', 'el-checkbox-group', '赠送项目', { ...choices('脚垫', '贴膜', '首次保养', '加满油'), max: 3 }),
  designed('payDay', 'el-date-picker', '尾款日期', { type: 'date', format: 'yyyy年MM月dd日' }, required),
  designed('handover', 'el-date-picker', '交车时间', { type: 'datetime', format: 'yyyy年MM月dd日HH时mm分' }),
  designed('trial', 'el-time-picker', '试驾时段', { 'is-range': true, format: 'HH:mm:ss' }),
  designed('saleProof', 'el-upload', '客户确认单', {}, required),
  designed('remark', 'el-input', '备注', { type: 'textarea' }),
]

/** Forms that the companies designed themselves, by the scene or the contract template in which they are filled in. */
export const designedForms = new Records<{ code: string; fields: object[] }>('code', () => [
  {
    code: 'PURC_REMARK_PARM',
    fields: [
      designed('handover', 'el-radio-group', '交车方式', choices('到店交车', '上门提车')),
      designed('handoverDate', 'el-date-picker', '预计交车日期', { type: 'date', format: 'yyyy-MM-dd' }),
      designed('belongings', 'el-checkbox-group', '随车物品', choices('备用钥匙', '千斤顶', '备胎', '三角警示牌')),
      designed('remark', 'el-input', '备注', { type: 'textarea', placeholder: '请输入采购备注' }),
    ],
  },
  { code: 'SELL_REMARK_PARM', fields: saleRemark },
  {
    code: 'INVENTORY_REMARK_PARM',
    fields: [
      designed('outTime', 'el-date-picker', '出库时间', { type: 'datetime', format: 'yyyy-MM-dd HH:mm' }, required),
      designed('taker', 'el-input', '提车人', {}, required),
      designed('mileage', 'el-input', '出库里程(万公里)'),
    ],
  },
  {
    code: 'BATCH_SELL_REMARK_PARM',
    fields: [
      designed('handoverPlace', 'el-input', '交车地点', {}, required),
      designed('remark', 'el-input', '备注', { type: 'textarea' }),
    ],
  },
  { code: 'M1401', fields: [designed('refund', 'el-input', '已付款项处理', {}, required)] },
  {
    code: 'M2102',
    fields: [
      designed('guarantee', 'el-select', '担保范围', choices('车辆权属', '车况', '违章及保险'), required),
      designed('guaranteeEnd', 'el-date-picker', '担保到期日', { type: 'date', format: 'yyyy-MM-dd' }),
    ],
  },
  {
    code: 'M0303',
    fields: [designed('settleDay', 'el-date-picker', '最晚结算日期', { type: 'date', format: 'yyyy-MM-dd' }, required)],
  },
  {
    code: 'M0402',
    fields: [
      designed('loanBank', 'el-input', '按揭银行', {}, required),
      designed('loanAmount', 'el-input', '按揭金额', {}, { ...required, regList: [amount] }),
      designed('latestPay', 'el-time-picker', '最晚付款时间', { format: 'HH:mm:ss' }),
      designed('sellPriceRatio', 'el-input', '服务费比例', {}, { showLabel: false }),
    ],
  },
  {
    code: 'M0411',
    fields: [designed('refundDays', 'el-input-number', '定金退还期限（天）', {}, { ...required, defaultValue: 7 })],
  },
  ...['M1902', 'M3302'].map((code) => ({
    code,
    fields: [
      designed('firstDelivery', 'el-date-picker', '首批交车日期', { type: 'date', format: 'yyyy-MM-dd' }, required),
      designed('batches', 'el-input-number', '交车批次', {}, { defaultValue: 2 }),
    ],
  })),
  {
    code: 'M1912',
    fields: [designed('guarantee', 'el-select', '担保范围', choices('车辆权属', '车况', '违章及保险'), required)],
  },
  {
    code: 'M3401',
    fields: [designed('deliveryDate', 'el-date-picker', '最晚交车日期', { type: 'date', format: 'yyyy-MM-dd' })],
  },
  {
    code: 'M3502',
    fields: [
      designed('lossShare', 'el-radio-group', '亏损分担', choices('按股份比例', '平均分担')),
      designed('latestSale', 'el-date-picker', '最晚出售日期', { type: 'date', format: 'yyyy-MM-dd' }),
    ],
  },
  {
    code: 'STD_03',
    fields: [
      designed('belongings', 'el-checkbox-group', '随车物品', choices('备用钥匙', '千斤顶', '备胎', '三角警示牌')),
      designed('handoverDay', 'el-date-picker', '交车日期', { type: 'date', format: 'yyyy-MM-dd' }, required),
      designed('conditionProof', 'el-upload', '车况确认单'),
    ],
  },
  {
    code: 'STD_04',
    fields: [
      designed('payWay', 'el-radio-group', '付款方式', choices('全款', '按揭'), required),
      designed('gifts', 'el-checkbox-group', '赠送项目', choices('脚垫', '贴膜', '首次保养')),
      designed('handoverTime', 'el-time-picker', '交车时段', { 'is-range': true, format: 'HH:mm' }),
      designed('promise', 'el-input', '其他约定', { type: 'textarea' }),
    ],
  },
  {
    code: 'CPN20230419005',
    fields: [
      designed('carNo', 'el-input', '车牌号', {}, required),
      designed('sellAmt', 'el-input', '销售价', {}, { ...required, regList: [amount] }),
    ],
  },
])

/**
 * A template knows only the part that somebody plays, so name and idCard start out empty. The
 * signKey tells signers apart within one template only: guarantor occurs in several of them.
 */
const signer = (signKey: string, signName: string): ContractSigner => ({
  signKey,
  signName,
  signatoryType: 'P',
  name: '',
  idCard: '',
})

/**
 * Every template lists its signers, but only M2102 and M1912 have recorded ones, so a reader must
 * allow for their absence.
 */
interface TemplateSigners {
  templateCode: string
  signers: ContractSigner[]
  /** whom the order of the car tells */
  recorded?: ContractSigner[]
}

/** Whom contract templates ask to sign beside the buyer and the seller. */
export const templateSigners = new Records<TemplateSigners>('templateCode', () => [
  { templateCode: 'M1401', signers: [signer('witness', '见证人')] },
  { templateCode: 'M2102', signers: [signer('guarantor', '担保人')], recorded: [signer('owner', '原车主')] },
  { templateCode: 'M1912', signers: [signer('guarantor', '担保人')], recorded: [signer('seller', '售车人')] },
  { templateCode: 'M3101', signers: [signer('payee', '收款人')] },
  { templateCode: 'M0302', signers: [signer('coOwner', '车辆共有人')] },
  { templateCode: 'M0402', signers: [signer('coBorrower', '共同借款人'), signer('guarantor', '担保人')] },
  { templateCode: 'M3502', signers: [signer('partner', '合伙人'), signer('guarantor', '担保人')] },
])
