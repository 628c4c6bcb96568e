/*
 * Describes the form with which a car is entered, as one flat list of fields put together from
 * sections, and derives from it the list for editing. Conditions and options that several fields
 * share are small objects, spread into a field or passed to it as they are. A field with
 * `showWhen` looks at the record that is being filled in, so the kind of car and the two insurance
 * answers decide which rows appear. `trade` and `source` are exported by themselves too, so a
 * change to them reaches more than the full form.
 */
import { compTradingBody } from '@/api/orderOptions'
import type { QuickEntry } from '@/api/quickEnter'
import { fuelAndBody, modelAndColor, readsDrivingLicence } from '@/components/forms/template/car'
import type { Field, FileField } from '@/components/forms/template/fieldTypes'
import { asks, changed, date, designed, select, text, title } from '@/components/forms/template/fields'
import { carSource, carTags, tradeMode, tradeParty } from '@/components/forms/template/trade'
import { fileTypes } from '@/dict/fileTypes'
import { yesNo } from '@/dict/general'

/**
 * The key has to match the name of the select in `car`, whose default is this very value. While
 * the record has no category, these rows stay hidden.
 */
const secondHand = { showWhen: ({ carCatetory }: QuickEntry) => carCatetory === 'SECOND_HAND_CAR' }
const yesOrNo = { options: yesNo }
/**
 * Only "Y" shows the row: "N" and a question not yet answered both hide it.
 */
const compulsory = { showWhen: ({ carCompulsoryInsureFlg }: QuickEntry) => carCompulsoryInsureFlg === 'Y' }
const business = { showWhen: ({ carBusinessInsureFlg }: QuickEntry) => carBusinessInsureFlg === 'Y' }
const description = { inputType: 'textarea', maxLength: 300 } as const

/**
 * `more` is spread last, so it wins: a tile takes one photo unless a `max` such as 10 or 99
 * replaces the 1.
 */
const tile = (label: string, fileType: string, more?: Partial<FileField<QuickEntry>>): FileField<QuickEntry> => ({
  type: 'file',
  label,
  fileType,
  max: 1,
  ...more,
})

/**
 * Built once because it serves twice: the licence tile reads with it, and `ofLicence` flattens its
 * `fills` into one list of field names.
 */
const readsLicence = readsDrivingLicence<QuickEntry>({ address: 'sellerAddress' })
/** What a photographed licence fills in. */
export const ofLicence = Object.values(readsLicence.fills ?? {}).flat()

const documents = [
  tile('机动车登记证', fileTypes.registration, { ...secondHand, max: 10 }),
  tile('VIN码图片', fileTypes.vinPhoto, { reads: { document: 'vehicleLicenseVIN', fills: { vinNo: 'vinNo' } } }),
  tile('行驶证', fileTypes.drivingLicence, { ...secondHand, reads: readsLicence }),
]

export const trade: Field<QuickEntry>[] = [
  { ...tradeMode, clearValueKey: ['brokerId', 'traderId', 'traderName', 'traderTyp'] },
  { ...tradeParty, required: false },
  text('purcPrice', '预估采购价（元）', { inputType: 'money', errorMsg: '请输入采购价' }),
]

/**
 * Setting `filledText` to undefined after the spread takes away whatever text the designed field
 * brought along.
 */
const purchase: Field<QuickEntry>[] = [
  title('采购信息'),
  ...trade,
  { ...designed('purcRemarkFormParms', '采购备注', 'PURC_REMARK_PARM'), filledText: undefined, disabledIsTo: true },
  date('expireTime', '过期时间'),
  select('brokerId', '经纪方', {
    options: asks(compTradingBody, ['compName', 'tradeBodyId']),
    // Stands for no real body.
    mayNotSelect: ['-1'],
    // Any other value, also a missing one, hides the broker.
    showWhen: ({ ownerAccProperty }) => ownerAccProperty === 'PRIVATE',
  }),
]

const licence: Field<QuickEntry>[] = [
  title('车辆证件信息'),
  { type: 'group', items: documents },
  text('vinNo', 'VIN码', { inputType: 'vinNo', required: true, errorMsg: '请输入正确VIN码', vinToCarBrand: true }),
  text('carBrandModel', '行驶证品牌型号', { inputType: 'textarea', ...secondHand }),
  text('carNo', '车牌号码', secondHand),
  text('carVehicleType', '行驶证车辆类型', secondHand),
  text('registrationNo', '机动车登记证编号', secondHand),
]

const car: Field<QuickEntry>[] = [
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
  date('firstLicDt', '首次上牌日期', { ...secondHand, past: true }),
  text('carProp', '行驶证使用性质', secondHand),
  ...fuelAndBody,
  text('engineNo', '发动机号', secondHand),
  text('carDescription', '车况说明(对内)', description),
  text('carDescriptionOut', '车况说明(对外)', description),
  carTags,
]

/**
 * `[^]` also matches line breaks, which a plain dot would not: 120 characters pass over several
 * lines, 121 fail, and an empty remark is fine.
 */
export const source: Field<QuickEntry>[] = [
  title('来源信息'),
  carSource,
  text('purcCarSourceRemark', '车辆来源备注', { regExp: '^[^]{0,120}$', errorMsg: '车辆来源备注超长' }),
]

const certificates: Field<QuickEntry>[] = [
  title('牌证信息'),
  text('carTransNum', '过户次数'),
  text('carKeyNum', '钥匙数量(把)'),
  select('carCompulsoryInsureFlg', '交强险', yesOrNo),
  date('carCompulsoryInsureDueDt', '交强险到期日', compulsory),
  select('carBusinessInsureFlg', '商业险', yesOrNo),
  date('carBusinessInsureDueDt', '商业险到期日', business),
  text('carBusinessInsureAmt', '商业险金额', { inputType: 'money', ...business }),
  date('carAnnualInspectDueDt', '年检到期日'),
]

/**
 * The sections are joined without copying their fields: the objects in `trade` and `source` are
 * the same ones here, so changing one in place would show in both.
 */
export const entryTemplate = [...purchase, ...licence, ...car, ...source, ...certificates]

/** An edited car keeps its VIN. */
export const editTemplate = changed(entryTemplate, { vinNo: { disabled: true } })
