import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { required, unchecked } from '@/components/forms/rules/rules'
import type { Field, TilesField } from '@/components/forms/template/fieldTypes'
import { documentNo, text } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'

// What sellers and buyers have in common.

interface Owner {
  /** "Y": the car is in the name of the party itself */
  ownerFlg?: string
}

interface LegalPerson {
  legalNm?: string
  legalIdCard?: string
  legalPhone?: string
}

/** Marked as required, but left to the back end to judge. */
export const marked = { required: true, rule: unchecked }

/** Read from a photo, so that nobody needs to type it. */
export const scanned = { placeholder: '扫描证件一键识别' }

export const tiles = <R>(...slots: PhotoSlot<R>[]): TilesField<R> => ({ type: 'tiles', tiles: slots })

export const isNotOwner = ({ ownerFlg }: Owner) => ownerFlg === 'N'
export const whenNotOwner = { showWhen: isNotOwner }

/** Rows about whom the car is registered to, if that isn't the party itself. */
export const ofOwner = <R extends Owner>(...rows: Field<R>[]): Field<R>[] =>
  rows.map((row) => ({ ...row, ...whenNotOwner }))

/** The legal representative of a company. */
export const legalPapers: TilesField<LegalPerson> = tiles(
  {
    fileType: fileTypes.legalIdFront,
    label: '法人身份证人像面',
    reads: { document: 'idCardFace', fills: { name: 'legalNm', idCardNo: 'legalIdCard' } },
  },
  { fileType: fileTypes.legalIdBack, label: '法人身份证国徽面' },
)

export const legalPerson = {
  legalNm: text('legalNm', '法人名称', { rule: required('请输入法人姓名') }),
  legalIdCard: documentNo('legalIdCard', '法人证件号', { rule: required('请输入法人证件号') }),
  legalPhone: text('legalPhone', '法人联系电话', {
    rule: required('请输入法人联系电话'),
    inputType: 'phone',
    maxLength: 11,
    placeholder: '请输入手机号用于电子签约',
  }),
} satisfies { [Key in keyof LegalPerson]: Field<LegalPerson> }
