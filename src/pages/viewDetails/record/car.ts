import type { RecordedCar } from '@/api/fullRecord'
import { carRows, paperRows } from '@/components/cars/stock-car/carRows'
import { certificates } from '@/components/cars/stock-car/certificates'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { fileTypes } from '@/dict/fileTypes'
import { amount } from './commonRows'

type Row = RecordRow<RecordedCar & { carId?: string }>

/** The rows of a car in stock, but for what this record tells otherwise, by field. */
const adapted = (rows: Row[], changes: Partial<Record<keyof RecordedCar, Partial<Row>>>) =>
  rows.map((row): Row => (typeof row.value === 'string' ? { ...row, ...changes[row.value as keyof RecordedCar] } : row))

const copy = { copy: true }
const insured = { codes: { Y: '有', N: '无' } }

/** All that is known of the car of an order, by the titles of its cards. */
export const carSections: Record<string, Row[]> = {
  基本信息: adapted(carRows, { carBrandModel: copy, carNo: copy, registrationNo: copy, engineNo: copy }),
  车辆证件照片: [
    ...paperRows,
    { label: '12123截图', value: 'ordCarFiles', files: fileTypes.trafficScreenshots },
    { label: '人法网图片', value: 'ordCarFiles', files: fileTypes.courtScreenshots },
    { label: '保险单图片', value: 'ordCarFiles', files: fileTypes.insurancePolicies },
  ],
  车辆照片: [
    { label: '对外照片', value: 'ordCarFiles', files: fileTypes.photosForCustomers },
    { label: '对内照片', value: 'ordCarFiles', files: fileTypes.photosForStaff },
  ],
  牌证信息: adapted(certificates, {
    carCompulsoryInsureFlg: insured,
    carBusinessInsureFlg: insured,
    carBusinessInsureAmt: amount('商业险金额(元)', 'carBusinessInsureAmt'),
  }),
}
