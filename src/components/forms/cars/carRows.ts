import type { FormerPhotoSlot as PhotoSlot } from '@/components/forms/template/formTemplate'
import { fuelAndBody, modelAndColor, readsDrivingLicence } from '@/components/forms/template/carFields'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { date, fills, text, title } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'
import { keepLicenceVin, mayReplaceVin } from './licenceVin'

type Values = Record<string, unknown>

const read = { placeholder: '上传证件后自动识别' }
const description = { inputType: 'textarea', maxLength: 300, placeholder: '请输入车况说明', defaultShow: true } as const

const secondHand = { showWhen: ({ carCatetory }: Values) => carCatetory === 'SECOND_HAND_CAR' }
const newCar = { showWhen: ({ carCatetory }: Values) => carCatetory === 'NEW_CAR' }

const licence = readsDrivingLicence({ owner: 'owner', address: 'vehicleLicAddr' })

/** The papers of the car. */
export const carTiles: PhotoSlot[] = [
  {
    fileType: fileTypes.drivingLicence,
    label: '行驶证',
    required: true,
    ocrType: licence.ocrType,
    orcMap: [...licence.orcMap, ...fills({ owner: 'vehicleLicenseOwner' })],
    mayRead: keepLicenceVin,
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
    ocrType: 'vehicleCertificate',
    orcMap: fills({ vinNo: 'vinNo', engineNo: 'engineNo', carBrandModel: 'carBrandModel' }),
    ...newCar,
  },
  { fileType: fileTypes.registration, label: '机动车登记证', type: 'list' },
  {
    fileType: fileTypes.vinPhoto,
    label: 'VIN码照片',
    name: 'vinPhotoPic',
    defaultShow: true,
    ocrType: 'vehicleLicenseVIN',
    orcMap: fills({ vinNo: 'vinNo' }),
    mayRead: mayReplaceVin,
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
export const carRows: FormTemplateField[] = [
  title('车辆证件信息'),
  { type: 'tiles', tiles: carTiles },
  text('vinNo', 'VIN码', { inputType: 'vinNo', vinToCarBrand: true, ...read }),
  text('carBrandModel', '行驶证品牌型号', read),
  text('carNo', '车牌号码', read),
  text('carVehicleType', '行驶证车辆类型', read),
  text('vehicleLicenseOwner', '行驶证所有人', read),
  text('vehicleLicAddr', '行驶证住址', read),
  text('registrationNo', '机动车登记证编号', { defaultShow: true, ...read }),

  title('车辆信息'),
  { type: 'own', name: 'photos' },
  ...modelAndColor,
  text('mileage', '表显里程(万公里)', { inputType: 'figure', decimalPlaces: 4 }),
  date('firstLicDt', '首次上牌日期', { clear: false }),
  text('carProp', '行驶证使用性质'),
  ...fuelAndBody,
  text('engineNo', '发动机号', { inputType: 'code' }),
  text('carDescription', '车况说明(对内)', description),
  text('carDescriptionOut', '车况说明(对外)', description),
  text('carOpention', '车辆选配(对内)', { ...description, placeholder: '请输入车辆选配' }),
]
