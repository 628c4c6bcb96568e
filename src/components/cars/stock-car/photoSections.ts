import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'

const tile = (fileType: string, label: string, type?: PhotoSlot['type']): PhotoSlot => ({ fileType, label, type })

/** The papers of a car, by what they belong to. */
export const paperSections: Record<string, PhotoSlot[]> = {
  车辆行驶证照片: [
    { fileType: '142', label: '行驶证照片', disabled: true },
    tile('178', '行驶证副页', 'list'),
    tile('185', '12123截图', 'list'),
    tile('170', '新车合格证'),
    tile('188', '人法网图片', 'list'),
    tile('189', '保险单图片', 'list'),
  ],
  车辆登记证照片: [tile('108', '', 'list')],
  车主身份证照片: [tile('145', '车主身份证人像面'), tile('146', '车主身份证国徽面')],
  车主意愿视频: [tile('149', '', 'video'), tile('175', '委托过户照片')],
}

/** The types that are kept, in their order; the video of the car comes last. */
export const fileTypes = '108 142 178 185 170 145 146 149 175 INT OUT 188 189 186'.split(' ')
