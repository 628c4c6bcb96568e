/*
 * Describes the form of a store as rows of data: name, region, address, what the shared page
 * shows, and photos. The region row ties one text to three stored fields.
 */
import type { StoreDescription } from '@/api/share'
import { required } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { select, text } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'
import { yesNo } from '@/dict/general'
import type { KeyOf } from '@/utils/keys'

/**
 * Saved photo groups follow this order, which differs from that of the tiles below.
 */
export const photoTypes = [fileTypes.storeFront, fileTypes.storeInside, fileTypes.storeCover]

/** `city`: the names of its region in one text */
type Store = StoreDescription & { city?: string }

/**
 * The report's name goes into both label and message, so the message for 车辆出险报告 reads
 * 请选择分享页面是否展示车辆出险报告.
 */
const shows = (name: KeyOf<Store, string>, report: string): Field<Store> => {
  const label = `分享页面是否展示${report}`
  return select(name, label, { options: yesNo, rule: required(`请选择${label}`) })
}

/**
 * The region's rule looks at city, the joined text such as 江苏省-苏州市-昆山市, not at the three fields.
 */
export const storeRows: Field<Store>[] = [
  text('mercShortName', '门店简称', { rule: required('请输入门店简称') }),
  {
    type: 'select-region',
    name: 'city',
    label: '门店所在地区',
    region: { province: 'carMercProvince', city: 'carMercCity', district: 'carMercDistrict' },
    rule: required('请选择门店所在地区'),
  },
  text('carMercAddress', '门店详细地址', { inputType: 'textarea', rule: required('请输入门店详细地址') }),
  shows('showAccidentReport', '车辆出险报告'),
  shows('showMaintenReport', '车辆维保报告'),
  shows('showDetectionReport', '线下检测报告'),
  {
    type: 'tiles',
    // The star invites to add them; the store can be saved without.
    tiles: [
      { fileType: fileTypes.storeCover, label: '店铺缩略图', required: true },
      { fileType: fileTypes.storeFront, label: '门头照片', required: true, type: 'list' },
      { fileType: fileTypes.storeInside, label: '内景照片', required: true },
    ],
  },
]
