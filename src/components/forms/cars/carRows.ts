/*
 * Describes the papers and fields of a car as data for the form template. `carRows` takes in
 * `carTiles` as its first block, and the two are tied by key: what is read from a photo goes into
 * fields such as `vinNo` or `carBrandModel`, so renaming a key means changing both lists. The VIN
 * photo and the new car's certificate can both fill `vinNo`; for the photo, `mayReplaceVin` is
 * consulted. Shared rows for model, colour, fuel and body are adapted through `changed`.
 */
import type { PurchasedCar } from '@/api/purchase'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { optional, required, vinLength } from '@/components/forms/rules/rules'
import { fuelAndBody, modelAndColor, readsDrivingLicence } from '@/components/forms/template/car'
import type { Field } from '@/components/forms/template/fieldTypes'
import { changed, date, text, tiles, title } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'
import { keepLicenceVin, mayReplaceVin } from './licenceVin'

/** A car of which more or less is known. */
type Car = Partial<PurchasedCar>

/**
 * Tells the user that the field is recognised from an uploaded paper. It is spread last where
 * other settings are given, so its placeholder wins.
 */
const read = { placeholder: '上传证件后自动识别' }
/**
 * `as const` keeps 'textarea' a literal type instead of widening it to string. The car's options
 * reuse this object and put their own placeholder after the spread, which replaces the one here.
 */
const description = { inputType: 'textarea', maxLength: 300, placeholder: '请输入车况说明', defaultShow: true } as const

/**
 * The comparison is exact, so while the category is not known neither this condition nor the next
 * holds, and the tiles of both kinds stay hidden. Papers that either kind of car may have, such as
 * the registration, carry no condition.
 */
const secondHand = { showWhen: ({ carCatetory }: Car) => carCatetory === 'SECOND_HAND_CAR' }
const newCar = { showWhen: ({ carCatetory }: Car) => carCatetory === 'NEW_CAR' }

/** The papers of the car. */
export const carTiles: PhotoSlot<Car>[] = [
  {
    fileType: fileTypes.drivingLicence,
    label: '行驶证',
    required: true,
    reads: readsDrivingLicence<Car>(
      { owner: ['owner', 'vehicleLicenseOwner'], address: 'vehicleLicAddr' },
      keepLicenceVin,
    ),
    ...secondHand,
  },
  {
    fileType: fileTypes.drivingLicenceBack,
    label: '行驶证副页',
    type: 'list',
    name: 'carVicePage',
    defaultShow: false,
    ...secondHand,
  },
  {
    fileType: fileTypes.trafficScreenshots,
    label: '12123截图',
    type: 'list',
    name: 'printscreenPic',
    defaultShow: true,
    ...secondHand,
  },
  {
    fileType: fileTypes.newCarCertificate,
    label: '新车合格证',
    reads: {
      document: 'vehicleCertificate',
      fills: { vinNo: 'vinNo', engineNo: 'engineNo', carBrandModel: 'carBrandModel' },
    },
    ...newCar,
  },
  { fileType: fileTypes.registration, label: '机动车登记证', type: 'list' },
  {
    fileType: fileTypes.vinPhoto,
    label: 'VIN码照片',
    name: 'vinPhotoPic',
    defaultShow: true,
    reads: { document: 'vehicleLicenseVIN', fills: { vinNo: 'vinNo' }, mayRead: mayReplaceVin },
  },
  {
    fileType: fileTypes.courtScreenshots,
    label: '人法网图片',
    type: 'list',
    name: 'legislationPic',
    defaultShow: false,
  },
  {
    fileType: fileTypes.insurancePolicies,
    label: '保险单图片',
    type: 'list',
    name: 'insurancePic',
    defaultShow: false,
  },
]

/** The papers of the car, and what they and the buyer tell of it. */
export const carRows: Field<Car>[] = [
  title('车辆证件信息'),
  tiles(carTiles),
  text('vinNo', 'VIN码', {
    inputType: 'vinNo',
    vinToCarBrand: true,
    rule: required('请输入VIN码', vinLength),
    ...read,
  }),
  text('carBrandModel', '行驶证品牌型号', { inputType: 'textarea', rule: required('请输入品牌型号'), ...read }),
  text('carNo', '车牌号码', { required: true, ...read }),
  text('carVehicleType', '行驶证车辆类型', { rule: required('请输入车辆类型'), ...read }),
  text('vehicleLicenseOwner', '行驶证所有人', read),
  text('vehicleLicAddr', '行驶证住址', { inputType: 'textarea', ...read }),
  text('registrationNo', '机动车登记证编号', { defaultShow: true, ...read }),

  title('车辆信息'),
  { type: 'own', name: 'photos' },
  ...changed<Car>(modelAndColor, {
    carBrand: { required: true },
    carGuidePrice: { rule: optional('请选择有新车指导价的车型') },
    appeColor: { required: true },
  }),
  text('mileage', '表显里程(万公里)', { inputType: 'figure', decimalPlaces: 4, required: true }),
  date('firstLicDt', '首次上牌日期', { past: true, clear: false }),
  text('carProp', '行驶证使用性质', { rule: required('请选择车辆性质') }),
  ...changed<Car>(fuelAndBody, { fuelTyp: { required: true } }),
  text('engineNo', '发动机号', { inputType: 'code', required: true }),
  text('carDescription', '车况说明(对内)', description),
  text('carDescriptionOut', '车况说明(对外)', description),
  text('carOpention', '车辆选配(对内)', { ...description, placeholder: '请输入车辆选配' }),
]
