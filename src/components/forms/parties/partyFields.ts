import type { FormerPhotoSlot as PhotoSlot } from '@/components/forms/template/formTemplate'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { readsIdCard, text } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'
import { whenNotOwner } from './buyerFields'

export const marked = { required: true }

/** Read from a photo, so that nobody needs to type it. */
export const scanned: FieldSettings = { placeholder: '扫描证件一键识别' }

export const tiles = (...slots: PhotoSlot[]): FormTemplateField => ({ type: 'tiles', tiles: slots })

/** Rows about whom the car is registered to, if that isn't the party itself. */
export const ofOwner = (...rows: FormTemplateField[]) => rows.map((row) => ({ ...row, ...whenNotOwner }))

/** The legal representative of a company. */
export const legalPapers = tiles(
  {
    fileType: fileTypes.legalIdFront,
    label: '法人身份证人像面',
    ...readsIdCard('', { name: 'legalNm', idCardNo: 'legalIdCard' }),
  },
  { fileType: fileTypes.legalIdBack, label: '法人身份证国徽面' },
)
export const legalRows = (more?: FieldSettings) => [
  text('legalNm', '法人名称', { ...marked, ...more }),
  text('legalIdCard', '法人证件号', { ...marked, ...more }),
  text('legalPhone', '法人联系电话', {
    ...marked,
    inputType: 'phone',
    maxLength: 11,
    placeholder: '请输入手机号用于电子签约',
  }),
]
