/*
 * Describes the form for a car of a group purchase as one ordered list, put together from the
 * shared field helpers. Conditions on the car being filled in decide what shows: `carInputMethod`
 * parts a single car, which has a VIN and papers, from a batch, which has a quantity, and
 * `carCatetory` hides what is asked of used cars only. The VIN and licence photos carry a `reads`
 * that says what they fill in.
 */
import type { GroupPurchaseCar } from '@/api/groupPurchase'
import { fuelAndBody, modelAndColor, readsDrivingLicence } from '@/components/forms/template/car'
import { changed, date, designed, photo, picked, select, text, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { fileTypes } from '@/dict/fileTypes'

type Car = Partial<GroupPurchaseCar>

const isSingle = ({ carInputMethod }: Car) => carInputMethod === 'SG'
const single = { showWhen: isSingle }
/**
 * Both conditions sit in one function because a field has room for one `showWhen`: of two spread
 * into it, the later would replace the earlier. For SG with NEW_CAR the VIN still shows, but the
 * plate, the licence and the engine number don't.
 */
const singleUsed = { showWhen: (car: Car) => isSingle(car) && car.carCatetory === 'SECOND_HAND_CAR' }

const money = { inputType: 'money' } as const
const digits = { inputType: 'digit' } as const
const description = { inputType: 'textarea', maxLength: 300 } as const

/**
 * Sets the duty and its message together. A message alone doesn't set `required`, as with the
 * service fee below.
 */
const needed = (errorMsg: string) => ({ required: true, errorMsg })

/**
 * The keys Y and N are the values that `compulsory` and `business` compare with. Other keys here
 * would keep the due dates hidden whatever is chosen.
 */
const insured = (flag: 'carCompulsoryInsureFlg' | 'carBusinessInsureFlg', label: string): Field<Car> =>
  select(flag, label, { options: { Y: '有', N: '无' } })
/**
 * While nothing has been chosen the flag is no 'Y' either, so the due date stays hidden just as it
 * does for 'N'.
 */
const compulsory = { showWhen: ({ carCompulsoryInsureFlg }: Car) => carCompulsoryInsureFlg === 'Y' }
const business = { showWhen: ({ carBusinessInsureFlg }: Car) => carBusinessInsureFlg === 'Y' }

/** One car of a group purchase, or several of one model. */
export const carFields: Field<Car>[] = [
  title('基础信息'),
  text('purcPrice', '单车采购价（元）', { ...needed('请输入采购价'), ...money }),
  text('purcServicePrice', '单车服务费（元）', { ...money, defaultShow: false, errorMsg: '请输入服务费' }),
  text('saleInvoicePrice', '销售开票价(元)', { ...money, defaultShow: false }),
  select('carCatetory', '车辆类别', {
    ...needed('请选择车辆类别'),
    defaultValue: 'SECOND_HAND_CAR',
    options: { NEW_CAR: '新车', SECOND_HAND_CAR: '二手车(含包牌包税车)' },
  }),
  { ...designed<Car>('purcRemarkFormParms', '采购备注', 'PURC_REMARK_PARM'), disabledIsTo: true },
  text('carNum', '采购数量', {
    ...needed('请输入采购数量'),
    ...digits,
    // The counterpart of `isSingle`: BT shows the quantity and none of the single car's papers. A
    // car with neither value shows neither.
    showWhen: ({ carInputMethod }) => carInputMethod === 'BT',
  }),

  { ...title('车辆证件信息'), ...single },
  photo('carCertificate', '机动车登记证', fileTypes.registration, { ...singleUsed, max: 10 }),
  photo('vinPhoto', 'VIN码图片', fileTypes.vinPhoto, {
    ...single,
    reads: { document: 'vehicleLicenseVIN', fills: { vinNo: 'vinNo' } },
  }),
  photo('drivingLicense', '行驶证', fileTypes.drivingLicence, {
    ...singleUsed,
    reads: readsDrivingLicence<Car>({ address: 'sellerAddress' }),
  }),
  text('vinNo', 'VIN码', {
    ...single,
    inputType: 'vinNo',
    required: true,
    vinToCarBrand: true,
    labelTip: '提示:若无法确定VIN码，可点击下方随机生成VIN码，后续进行修改',
  }),
  text('carBrandModel', '行驶证品牌型号', { ...needed('请输入行驶证品牌型号'), ...singleUsed }),
  text('carNo', '车牌号码', { ...needed('请输入车牌号码'), ...singleUsed }),
  text('carVehicleType', '行驶证车辆类型', { ...needed('请输入行驶证车辆类型'), ...singleUsed }),
  text('registrationNo', '机动车登记证编号', singleUsed),

  title('车辆信息'),
  photo('externalPhotos', '对外照片', fileTypes.photosForCustomers, { max: 60 }),
  photo('internalPhotos', '对内照片', fileTypes.photosForStaff, { max: 60 }),
  ...picked(modelAndColor, { carBrand: needed('请选择品牌车型'), appeColor: needed('请选择车辆颜色') }),
  text('mileage', '表显里程(万公里)', needed('请输入表显里程')),
  date('firstLicDt', '首次上牌日期', { ...needed('请选择首次上牌日期'), ...singleUsed, past: true }),
  text('carProp', '行驶证使用性质', { ...needed('请输入行驶证使用性质'), ...singleUsed }),
  ...changed(fuelAndBody, { fuelTyp: needed('请选择燃料类型'), carBodyType: needed('请选择车身类型') }),
  text('engineNo', '发动机号', { ...needed('请输入发动机号'), ...singleUsed }),
  text('carDescription', '车况说明(对内)', description),
  text('carOpention', '车辆选配(对内)', description),

  title('牌证信息'),
  text('carTransNum', '过户次数(次)', digits),
  text('carKeyNum', '钥匙数量(把)', digits),
  insured('carCompulsoryInsureFlg', '交强险'),
  date('carCompulsoryInsureDueDt', '交强险到期日', compulsory),
  insured('carBusinessInsureFlg', '商业险'),
  date('carBusinessInsureDueDt', '商业险到期日', business),
  text('carBusinessInsureAmt', '商业险金额', { ...money, ...business }),
  date('carAnnualInspectDueDt', '年检到期日', { mayRequire: ({ carCatetory }) => carCatetory !== 'NEW_CAR' }),
]
