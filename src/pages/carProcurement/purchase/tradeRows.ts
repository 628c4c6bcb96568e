import { compTradingBody, getDepList } from '@/api/orderOptions'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { asks, designed, opens, papers, select, text, title, yesOrNo } from '@/components/forms/template/templateFields'
import { carSource, carTags, partyValues, purchaser, tradeMode } from '@/components/forms/template/tradeFields'
import { fileTypes } from '@/dict/fileTypes'
import { carCategories, postPurcPayFlagClass, purcSignMethodClass } from '@/dict/general'
import { hasPermi } from '@/store/permission'

type Values = Record<string, unknown>

const plans = { '01': '联合采购', '02': '挂靠采购', '03': '自营采购' }

const isOwn = ({ purcTyp }: Values) => purcTyp === '03'
const isBrokered = (values: Values) => isOwn(values) && values.ownerAccProperty === 'PRIVATE'
const isConsigned = ({ ownerAccProperty }: Values) => ownerAccProperty === 'DELETGATE_SELL'

const amount = (name: string, label: string, more?: FieldSettings) =>
  text(name, label, { inputType: 'money', showsZero: true, ...more })

const keptCar = { lockedWhen: ({ replaceDisabled }: Values) => Boolean(replaceDisabled) }
const replacedCar = { ...keptCar, showWhen: ({ carReplaceFlg }: Values) => carReplaceFlg === 'Y' }

const ofReplacedCar = (name: string, label: string, carOrderNo?: string): FormTemplateField =>
  opens(name, label, '/pages/carProcurement/selectReplaceCar', {
    query: { carOrderNo },
    takes: ({ carOrderNo, vinNo, carNo, carBrand, sellAmt }) => ({
      replaceCarOrderNo: carOrderNo,
      replaceVinNo: vinNo,
      replaceCarNo: carNo,
      replaceCarBrand: carBrand,
      replaceCarSellAmt: sellAmt,
    }),
    ...replacedCar,
  })

/** What decides which parties may trade the car. */
export const partyQuery = [
  { name: 'type', valueKey: 'ownerAccProperty', required: true, missing: '请选择交易模式' },
  { name: 'brokerId', valueKey: 'brokerId' },
  { name: 'qryPerson', valueKey: 'purchaser' },
]

/**
 * Who trades the car, at which prices, and how the contract is signed.
 * @param carOrderNo of a car that has been bought before, or whose purchase was returned
 */
export const tradeRows = (carOrderNo?: string): FormTemplateField[] => [
  title('采购信息'),
  {
    type: 'select-search',
    name: 'deptId',
    label: '采购部门',
    placeholder: '请选择采购部门',
    clear: false,
    defaultShow: false,
    ...asks(getDepList, ['deptName', 'deptId']),
  },
  { ...purchaser, showWhen: () => hasPermi('allocation:purcPerson') },
  select('purcTyp', '采购方案', { options: plans, disabled: true }),
  {
    ...tradeMode,
    labelIcon: 'help',
    labelPage: '/pages/pagesStandard/common/dealExplain',
    // Choosing the mode again begins the trade anew.
    repeats: true,
    showWhen: isOwn,
  },
  opens('traderName', '交易方', '/pages/carProcurement/selectDeal', {
    params: [...partyQuery, { name: 'deptId', valueKey: 'deptId' }],
    takes: partyValues,
  }),
  select('brokerId', '经纪方', {
    placeholder: '请选择经纪方',
    showWhen: isBrokered,
    ...asks(compTradingBody, ['compName', 'tradeBodyId'], undefined, [
      { name: 'eliminateTradeBodyId', valueKey: 'traderId' },
      { name: 'qryPerson', valueKey: 'purchaser' },
    ]),
  }),
  select('postPurcPayFlag', '付款模式', {
    options: postPurcPayFlagClass,
    placeholder: '请选择付款模式',
    defaultShow: false,
    showWhen: isBrokered,
    required: true,
  }),
  amount('purcPrice', '采购合同价(元)'),
  amount('actualPurcPrice', '实际采购价(元)', { showWhen: ({ purcTyp }) => purcTyp === '02' }),
  amount('otherPurcFee', '其他采购费用(元)', { defaultShow: false }),
  select('purcSignMethod', '签约方式', { options: purcSignMethodClass }),
  amount('saleInvoicePrice', '销售开票价(元)', { defaultShow: false }),
  papers(fileTypes.purchaseContract, '车辆采购合同(售车人)', {
    name: 'purcOfflineContractFileDtoList',
    showWhen: ({ purcSignMethod }) => purcSignMethod === 'OFFLINE',
  }),

  select('carReplaceFlg', '是否为置换车', {
    ...yesOrNo,
    ...keptCar,
    required: true,
    showWhen: (values) => !isConsigned(values) && values.partnershipCarFlg === 'N',
  }),
  ofReplacedCar('replaceVinNo', '销售车架号', carOrderNo),
  ofReplacedCar('replaceCarNo', '销售车牌号码', carOrderNo),
  ofReplacedCar('replaceCarBrand', '销售车型', carOrderNo),
  amount('replaceCarSellAmt', '销售车金额(元)', { ...replacedCar, showsZero: false, placeholder: '请输入' }),
  amount('replaceCarPurcDdtAmt', '采购抵扣金额(元)', { ...replacedCar, showsZero: false, placeholder: '请输入' }),
  select('partnershipCarFlg', '是否为合伙车', {
    ...yesOrNo,
    showWhen: (values) => !isConsigned(values) && values.carReplaceFlg === 'N',
  }),
  { type: 'own', name: 'carPartnerVoList', showWhen: ({ partnershipCarFlg }) => partnershipCarFlg === 'Y' },

  { ...carSource, defaultShow: true },
  text('purcCarSourceRemark', '车辆来源备注', { inputType: 'textarea', maxLength: 120, defaultShow: true }),
  { ...carTags, placeholder: '请选择车辆标签', sheetTitle: '选择车辆标签', defaultShow: true },
  select('carCatetory', '车辆类别', {
    options: carCategories,
    clear: false,
  }),
  designed('purcRemarkFormParms', '采购备注', 'PURC_REMARK_PARM'),
]
