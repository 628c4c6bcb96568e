import type { CarSource } from '@/api/carMarket'
import type { FileRecord } from '@/api/files'
import type { Field } from '@/components/forms/template/fieldTypes'
import { colleague, opens, photo, select, text, title } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'
import type { OptionItem } from '@/dict/types'

/** A car source as its form holds it. */
export interface Offer extends Partial<CarSource> {
  carOrderNo: string
  /** whether somebody has inspected it, in words */
  offlineDetectName: string
  kvrsFileDtoList?: FileRecord[]
  /** "update": it is there already */
  type?: string
}

/** @param contacts who may answer for a source; anybody of the staff when the company has appointed nobody */
export const offerFields = (contacts: OptionItem[]): Field<Offer>[] => [
  title('车源信息'),
  photo('pic1', '对外照片', fileTypes.photosForCustomers, { max: 99 }),
  text('price', '车源广场标价(万元)', { inputType: 'money', decimalPlaces: 4, errorMsg: '请输入车源广场标价' }),
  contacts.length
    ? select('contactUserId', '销售对接人', { options: contacts })
    : colleague('contactUserId', '销售对接人', ['contactUserName', 'contactUserId'], { required: true }),
  opens('offlineDetectFlag', '检测报告', '/pages/carMent/reportList', {
    disabled: true,
    disabledIsTo: true,
    showValueKey: 'offlineDetectName',
    query: ({ vinNo, carOrderNo }) => ({ vinNo, carOrderNo, type: 'Offline' }),
  }),
  select('status', '车源状态', {
    options: { UP: '上架', DOWN: '下架' },
    clear: false,
    showWhen: ({ type }) => type === 'update',
  }),
]
