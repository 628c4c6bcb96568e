import { compTradingBody } from '@/api/orderOptions'
import { fuelAndBody, modelAndColor, readsDrivingLicence } from '@/components/forms/template/carFields'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { asks, date, designed, fills, select, text, title } from '@/components/forms/template/templateFields'
import { carSource, carTags, tradeMode, tradeParty } from '@/components/forms/template/tradeFields'
import { fileTypes } from '@/dict/fileTypes'
import { yesNo } from '@/dict/general'

const secondHand = { showBy: 'carCatetory', showAtValue: 'SECOND_HAND_CAR' }
const yesOrNo = { options: yesNo }
const when = (flag: string) => ({ showBy: flag, showAtValue: 'Y' })
const description = { inputType: 'textarea', maxLength: 300 } as const

const tile = (label: string, fileType: string, more?: FieldSettings): FormTemplateField => ({
  type: 'file',
  label,
  fileType,
  max: 1,
  ...more,
})

const documents: FormTemplateField[] = [
  tile('机动车登记证', fileTypes.registration, { ...secondHand, max: 10 }),
  tile('VIN码图片', fileTypes.vinPhoto, { ocrType: 'vehicleLicenseVIN', orcMap: fills({ vinNo: 'vinNo' }) }),
  tile('行驶证', fileTypes.drivingLicence, {
    ...secondHand,
    ...readsDrivingLicence({ address: 'sellerAddress' }),
  }),
]

/** Nothing of what a photographed licence leaves in the form. */
export const emptyLicence = {
  ...Object.fromEntries(documents.flatMap(({ orcMap = [] }) => orcMap.map(({ valueKey }) => [valueKey, '']))),
  kvrsFileDtoList: [],
}

export const trade: FormTemplateField[] = [
  { ...tradeMode, clearValueKey: ['brokerId', 'traderId', 'traderName', 'traderTyp'] },
  { ...tradeParty, required: false },
  text('purcPrice', '预估采购价（元）', { inputType: 'money', errorMsg: '请输入采购价' }),
]

const purchase: FormTemplateField[] = [
  title('采购信息'),
  ...trade,
  { ...designed('purcRemarkFormParms', '采购备注', 'PURC_REMARK_PARM'), filledText: undefined, disabledIsTo: true },
  date('expireTime', '过期时间'),
  select('brokerId', '经纪方', {
    ...asks(compTradingBody, ['compName', 'tradeBodyId']),
    // Stands for no real body.
    mayNotSelect: ['-1'],
    showBy: 'ownerAccProperty',
    showAtValue: 'PRIVATE',
  }),
]

const licence: FormTemplateField[] = [
  title('车辆证件信息'),
  { type: 'group', items: documents },
  text('vinNo', 'VIN码', { inputType: 'vinNo', required: true, errorMsg: '请输入正确VIN码', vinToCarBrand: true }),
  text('carBrandModel', '行驶证品牌型号', secondHand),
  text('carNo', '车牌号码', secondHand),
  text('carVehicleType', '行驶证车辆类型', secondHand),
  text('registrationNo', '机动车登记证编号', secondHand),
]

const car: FormTemplateField[] = [
  title('车辆信息'),
  {
    type: 'group',
    items: [
      tile('对外照片', fileTypes.photosForCustomers, { max: 99 }),
      tile('对内照片', fileTypes.photosForStaff, { max: 99 }),
    ],
  },
  select('carCatetory', '车辆类别', {
    options: { NEW_CAR: '新车', SECOND_HAND_CAR: '二手车' },
    defaultValue: 'SECOND_HAND_CAR',
  }),
  ...modelAndColor,
  text('mileage', '表显里程(万公里)'),
  date('firstLicDt', '首次上牌日期', secondHand),
  text('carProp', '行驶证使用性质', secondHand),
  ...fuelAndBody,
  text('engineNo', '发动机号', secondHand),
  text('carDescription', '车况说明(对内)', description),
  text('carDescriptionOut', '车况说明(对外)', description),
  carTags,
]

export const source: FormTemplateField[] = [
  title('来源信息'),
  carSource,
  text('purcCarSourceRemark', '车辆来源备注', { regExp: '^.{0,120}$', errorMsg: '车辆来源备注超长' }),
]

const certificates: FormTemplateField[] = [
  title('牌证信息'),
  text('carTransNum', '过户次数'),
  text('carKeyNum', '钥匙数量(把)'),
  select('carCompulsoryInsureFlg', '交强险', yesOrNo),
  date('carCompulsoryInsureDueDt', '交强险到期日', when('carCompulsoryInsureFlg')),
  select('carBusinessInsureFlg', '商业险', yesOrNo),
  date('carBusinessInsureDueDt', '商业险到期日', when('carBusinessInsureFlg')),
  text('carBusinessInsureAmt', '商业险金额', { inputType: 'money', ...when('carBusinessInsureFlg') }),
  date('carAnnualInspectDueDt', '年检到期日'),
]

export const entryTemplate = [...purchase, ...licence, ...car, ...source, ...certificates]

/** An edited car keeps its VIN. */
export const editTemplate = entryTemplate.map((field) =>
  field.name === 'vinNo' ? { ...field, disabled: true } : field,
)
