import type { FieldConfig } from '@/api/appForm'
import type { StdCarRecord } from '@/api/carInfo'
import { carRows } from '@/components/forms/cars/carRows'
import { certificateRows } from '@/components/forms/cars/certificateRows'
import { optional, required, unchecked, vinLength } from '@/components/forms/rules/rules'
import { readsDrivingLicence } from '@/components/forms/template/car'
import { placeNames, placeOf } from '@/components/forms/template/chosen'
import { type Changes, changed, opens, picked, select, text, tiles, title } from '@/components/forms/template/fields'
import type { Field, TextField } from '@/components/forms/template/fieldTypes'
import { yesNo } from '@/dict/general'
import { fileTypes } from '@/dict/fileTypes'
import { microStoreStsClass, trimColorClass } from '@/dict/standardCar'
import { standardStatuses, stockStatuses } from '@/dict/stock'
import { isShow } from '@/store/permission'
import { optionsOfCodes } from '@/utils/options'

type Rows = Field<StdCarRecord>[]

const insurance = { options: optionsOfCodes(yesNo) }

/** Fields of a purchase as they are here, where no company hides them and hardly any is checked. */
const here = (rows: Rows, changes: Changes<StdCarRecord>): Rows =>
  changed(
    rows.map((row) => ({
      ...row,
      defaultShow: undefined,
      required: undefined,
      rule: unchecked,
      ...(row.type === 'date-picker' && { clear: false }),
    })),
    changes,
  )

const fields = here([...carRows, select('trimColor', '内饰颜色', { options: trimColorClass })], {
  vinNo: {
    vinToCarBrand: 'best',
    reads: readsDrivingLicence(),
    keptAs: fileTypes.drivingLicence,
    rule: required('请输入VIN码', vinLength),
  },
  carBrand: { rule: required('请选择品牌车型') },
  mileage: { label: '表显里程' },
  engineNo: { inputType: 'capitals' },
})
const certificates = here(certificateRows, { carCompulsoryInsureFlg: insurance, carBusinessInsureFlg: insurance })

const photos: Field<StdCarRecord> = { type: 'own', name: 'photos' }
const papers: Field<StdCarRecord> = tiles([
  {
    fileType: fileTypes.drivingLicence,
    label: '行驶证照片',
    reads: readsDrivingLicence({ owner: 'vehicleLicenseOwner' }),
  },
  {
    fileType: fileTypes.vinPhoto,
    label: 'VIN码照片',
    reads: { document: 'vehicleLicenseVIN', fills: { vinNo: 'vinNo' } },
  },
])

const inventorySts: Field<StdCarRecord> = select('inventorySts', '库存状态', {
  options: { ...standardStatuses, ...stockStatuses('ABOLISH') },
  // Pages of their own discard a car, and ask for price and date of the sale when it leaves.
  mayNotSelect: ['ABOLISH', 'OUTBOUND'],
  lockedWhen: (car) => car.inventorySts === 'ABOLISH',
  clear: false,
})
const place: Field<StdCarRecord> = opens('inventoryLocation', '库位', '/pages/carMent/storeLocation', {
  takes: placeOf,
  together: placeNames,
})

const stock: Rows = [
  title('库存信息'),
  inventorySts,
  select('microStoreSts', '微店上架', { options: microStoreStsClass, clear: false }),
]

const price = (name: TextField<StdCarRecord>['name'], label: string): TextField<StdCarRecord> =>
  text(name, label, { inputType: 'figure', decimalPlaces: 4 })
const prices: Rows = [
  title('标价信息'),
  price('networkPrice', '销售标价'),
  price('exhibitionPrice', '展厅标价'),
  price('salesBasePrice', '销售底价'),
  price('wholesalePrice', '批发价'),
]

/** The kinds of photos and papers for which a car has a place. */
export const photoTypes = [
  fileTypes.registration,
  fileTypes.drivingLicence,
  fileTypes.newCarCertificate,
  fileTypes.ownerIdFront,
  fileTypes.ownerIdBack,
  fileTypes.ownerConsentVideo,
  fileTypes.transferMandate,
  fileTypes.drivingLicenceBack,
  fileTypes.trafficScreenshots,
  fileTypes.carVideo,
  fileTypes.photosForStaff,
  fileTypes.photosForCustomers,
  fileTypes.courtScreenshots,
  fileTypes.insurancePolicies,
  fileTypes.vinPhoto,
]

/** What stands behind the value of a field. */
export const units = {
  mileage: '万公里',
  networkPrice: '万元',
  exhibitionPrice: '万元',
  salesBasePrice: '万元',
  wholesalePrice: '万元',
}

/** The full edition owes the seller what was agreed with him. A car that was merely entered has none. */
const isAgreed = ({ hasOrdFlag }: StdCarRecord) => hasOrdFlag !== 'N'

interface Page {
  isNew: boolean
  isStandard: boolean
  /** the company decides whether the place of a car in stock is shown */
  configs?: FieldConfig[]
}

/** All that is known of a car. Its place in stock and its prices are asked of a new one only. */
export const carDataRows = ({ isNew, isStandard, configs }: Page): Rows => [
  title('基础信息'),
  photos,
  text('carCustomCode', '车辆编码', { maxLength: 30 }),
  text('purcPrice', '采购价', {
    inputType: 'money',
    lockedWhen: isNew || isStandard ? undefined : isAgreed,
    rule: unchecked,
  }),
  papers,
  ...picked(fields, {
    vinNo: {},
    carBrand: {},
    carGuidePrice: {},
    carNo: {},
    mileage: {},
    firstLicDt: {},
    appeColor: {},
  }),

  title('更多车辆信息'),
  ...picked(fields, {
    fuelTyp: {},
    trimColor: {},
    engineNo: {},
    carBrandModel: {},
    carVehicleType: {},
    vehicleLicenseOwner: {},
    carProp: {},
    registrationNo: {},
    carDescription: {},
    carDescriptionOut: {},
    carOpention: {},
  }),
  ...(isShow(configs, 'inventorySts', false) ? [inventorySts] : []),
  ...(isShow(configs, 'inventoryLocation', false) ? [place] : []),

  ...(isNew ? stock : []),
  ...certificates,
  ...(isNew ? prices : []),
]

/** Must be there, although the form doesn't mark it. */
const needed = (errorMessage: string) => ({ rule: optional(errorMessage, { required: true, errorMessage }) })

/** What the agreements of a car need to know of it. */
export const completionRows: Rows = [
  title('基础信息'),
  photos,
  ...picked(fields, {
    vinNo: {
      disabled: true,
      rule: optional('请输入VIN码', { required: true, errorMessage: '请输入VIN码' }, vinLength),
    },
    carNo: needed('请输入车牌号码'),
    carBrand: needed('请选择品牌车型'),
    mileage: needed('请输入表显里程'),
    firstLicDt: needed('请选择首次上牌日期'),
    appeColor: needed('请选择车辆颜色'),
  }),
  title('更多车辆信息'),
  ...picked(fields, {
    fuelTyp: needed('请选择燃料类型'),
    trimColor: needed('请选择内饰颜色'),
    engineNo: needed('请选择发动机号'),
    carBrandModel: needed('请选择品牌型号'),
    carVehicleType: needed('请选择车辆类型'),
    carProp: needed('请选择使用性质'),
    registrationNo: {},
    carDescription: {},
  }),
]
