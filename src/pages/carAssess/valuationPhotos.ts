import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import type { Field } from '@/components/forms/template/fieldTypes'
import { title } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'

/** Every type that an order holds, in the order in which they are sent. */
export const photoTypes = Array.from({ length: 37 }, (_, place) =>
  place === 13 ? fileTypes.drivingLicence : String(101 + place),
)

interface Vin {
  vinNo: string
}

/** Of a photo that tells nothing about the car. */
type Slot = PhotoSlot<object>

const required = (types: Record<string, string>) =>
  Object.entries(types).map(([label, fileType]): Slot => ({ fileType, label, required: true }))

const lite = required({
  '登记证1~2页': '123',
  '登记证3~4页': '124',
  车辆左前照片: fileTypes.frontLeftPhoto,
  左AB柱照片: '126',
  右AB柱照片: '128',
  铭牌照片: '107',
  仪表盘照片: '106',
  中控台全景照片: '130',
})
const full = required({
  '登记证1~2页': '123',
  '登记证3~4页': '124',
  '登记证5~6页': '125',
  行驶证正面: fileTypes.drivingLicence,
  车辆左前45度: fileTypes.frontLeftPhoto,
  车辆右后45度: '104',
  左AB柱: '126',
  左BC柱: '127',
  右AB柱: '128',
  右BC柱: '129',
  仪表盘: '106',
  中控台全景: '130',
  左后排水槽: '131',
  右后排水槽: '132',
  车辆铭牌: '107',
  右前减震器: '133',
  左前减震器: '134',
  '发动机舱+发动机盖': '135',
})
const video: Slot = { fileType: '137', label: '车辆视频', type: 'video', required: true }
const others: Slot = { fileType: '136', label: '其他照片', type: 'list' }

/** The nameplate tells the VIN. */
const read = (slots: Slot[]) =>
  slots.map((slot): PhotoSlot<Vin> =>
    slot.fileType === '107' ? { ...slot, reads: { document: 'vehicleLicenseVIN', fills: { vinNo: 'vinNo' } } } : slot,
  )

const photosTitle: Field<object> = title('车辆照片信息(必填)')
const photos = <R>(tiles: PhotoSlot<R>[]): Field<R> => ({
  type: 'tiles',
  tiles,
  labelTip: '请正确上传以上照片，评估师将根据提交的照片内容对车辆价值进行评估。预计用时0.5个工作日。',
})
const film: Field<object>[] = [
  title('车辆视频(必填)'),
  {
    type: 'tiles',
    tiles: [video],
    labelTip: '请录制包含车架号、左前门、内饰天窗、挡板、方向盘内容的视频上传',
  },
]
const more: Field<object>[] = [
  title('补充照片(选填)'),
  {
    type: 'tiles',
    tiles: [others],
    labelTip: '建议提交更多的补充照片，如保险单、机动车登记证书其他页、磕碰细节照片等，以进一步提升评估结果的准确性',
  },
]

/** The photos that an appraiser needs, for a short valuation or a full one, and below the first of them `rows`. */
export const photoFields = (isFull: boolean, rows: Field<Vin>[]): Field<Vin>[] => [
  photosTitle,
  photos(read(isFull ? full : lite)),
  ...rows,
  ...(isFull ? film : []),
  ...more,
]

/** The same photos to look at. */
export const shownPhotos = (isFull: boolean): Field<object>[] =>
  isFull ? [photosTitle, photos(full), ...film, ...more] : [photosTitle, photos([...lite, others])]

/** The types of those that can't be left out. */
export const requiredTypes = (isFull: boolean) => (isFull ? [...full, video] : lite).map(({ fileType }) => fileType)
