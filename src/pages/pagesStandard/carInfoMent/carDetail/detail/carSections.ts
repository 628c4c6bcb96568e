/*
 * Describes as data what a car's page shows: one list of rows for the facts and one for the
 * papers, gathered under their headings. A row names a field of the car and how to present it, so
 * a new fact needs only a new row.
 */
import type { StockCarInfo } from '@/api/inventory'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { modelClass } from '@/dict/colors'
import { fileTypes } from '@/dict/fileTypes'
import { fuelTypClass } from '@/dict/general'
import { trimColorClass } from '@/dict/standardCar'
import { navigateTo } from '@/platform/pages'

type Row = RecordRow<StockCarInfo>

/**
 * With codes, a row shows the name behind the stored code, and copying takes that name too, such
 * as 深灰色. The configuration row has no value: it leads to another page.
 */
const basics: Row[] = [
  { label: '车辆编号', value: 'carOrderNo', copy: true },
  { label: 'VIN码', value: 'vinNo', copy: true },
  { label: '车牌号码', value: 'carNo' },
  { label: '表显里程(万公里)', value: 'mileage' },
  { label: '首次上牌日期', value: 'firstLicDt' },
  { label: '车辆颜色', value: 'appeColor', codes: modelClass, copy: true },
  { label: '内饰颜色', value: 'trimColor', codes: trimColorClass, copy: true },
  { label: '燃料类型', value: 'fuelTyp', codes: fuelTypClass },
  { label: '发动机号', value: 'engineNo' },
  { label: '行驶证品牌型号', value: 'carBrandModel' },
  { label: '行驶证车辆类型', value: 'carVehicleType' },
  { label: '行驶证使用性质', value: 'carProp' },
  { label: '机动车登记证编号', value: 'registrationNo' },
  { label: '车辆配置', link: true, tap: ({ carId }) => navigateTo('/pages/viewDetails/carConfig', { carId }) },
  { label: '车况说明(对内)', value: 'carDescription' },
  { label: '车辆选配(对内)', value: 'carOpention' },
]

/**
 * All three rows read the same field, ordCarFiles; the file type picks the photos or the video out
 * of it.
 */
const papers: Row[] = [
  { label: '车辆登记证', value: 'ordCarFiles', files: fileTypes.registration },
  { label: '行驶证', value: 'ordCarFiles', files: fileTypes.drivingLicence },
  { label: '车主意愿视频', value: 'ordCarFiles', files: fileTypes.ownerConsentVideo },
]

/** What the standard edition tells of a car. */
export const carSections = { 基本信息: basics, 车辆证件照片: papers }
