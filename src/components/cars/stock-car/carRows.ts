/*
 * Describes as data the rows in which a car's record is shown: carRows for its particulars,
 * paperRows for its photographed papers. A row names the field it reads and, where needed, the
 * codes that translate it, a condition for being shown, or a tap. The order of the arrays is the
 * order of the rows.
 */
import type { RecordedCar } from '@/api/fullRecord'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { modelClass } from '@/dict/colors'
import { fileTypes } from '@/dict/fileTypes'
import { carBodyTypeListClass, carCategories, fuelTypClass } from '@/dict/general'
import { navigateTo } from '@/platform/pages'

/**
 * RecordedCar is widened by an optional carId, which the link to the configuration page needs.
 */
type Row = RecordRow<RecordedCar & { carId?: string }>

/** What a car is, by its papers and by looking at it. */
export const carRows: Row[] = [
  { label: 'VIN码', value: 'vinNo', copy: true },
  { label: '车辆标签', value: 'tagList', tags: 'tagName' },
  { label: '行驶证品牌型号', value: 'carBrandModel' },
  { label: '车牌号码', value: 'carNo' },
  { label: '行驶证车辆类型', value: 'carVehicleType' },
  { label: '行驶证所有人', value: 'vehicleLicenseOwner' },
  { label: '行驶证住址', value: 'vehicleLicAddr' },
  { label: '机动车登记证编号', value: 'registrationNo' },
  { label: '首次上牌日期', value: 'firstLicDt' },
  { label: '表显里程(万公里)', value: 'mileage' },
  { label: '新车指导价(万元)', value: 'carGuidePrice' },
  { label: '车辆颜色', value: 'appeColor', codes: modelClass },
  { label: '行驶证使用性质', value: 'carProp' },
  { label: '燃料类型', value: 'fuelTyp', codes: fuelTypClass },
  { label: '车身类型', value: 'carBodyType', codes: carBodyTypeListClass },
  { label: '发动机号', value: 'engineNo' },
  { label: '车辆类别', value: 'carCatetory', codes: carCategories },
  {
    label: '车辆配置',
    link: true,
    // The id itself serves as the condition: without one the row stays away, so tap doesn't
    // navigate with an empty carId.
    shown: ({ carId }) => carId,
    tap: ({ carId }) => navigateTo('/pages/viewDetails/carConfig', { carId }),
  },
  { label: '车况说明(对内)', value: 'carDescription', copy: true },
  { label: '车况说明(对外)', value: 'carDescriptionOut', copy: true },
  { label: '车辆选配(对内)', value: 'carOpention', copy: true },
]

/**
 * These rows all read ordCarFiles and differ by the file type they pick from it.
 */
export const paperRows: Row[] = [
  { label: '车辆登记证', value: 'ordCarFiles', files: fileTypes.registration },
  {
    label: '行驶证',
    value: 'ordCarFiles',
    files: fileTypes.drivingLicence,
    // This condition and that of the certificate below exclude each other. A car of neither
    // category shows neither row.
    shown: ({ carCatetory }) => carCatetory === 'SECOND_HAND_CAR',
  },
  {
    label: '新车合格证',
    value: 'ordCarFiles',
    files: fileTypes.newCarCertificate,
    shown: ({ carCatetory }) => carCatetory === 'NEW_CAR',
  },
  { label: '行驶证副页', value: 'ordCarFiles', files: fileTypes.drivingLicenceBack },
]
