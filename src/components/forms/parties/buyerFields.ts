/*
 * Holds the fields of a buyer that forms build upon: his type, whether the car will be in his own
 * name, and who the owner is otherwise. Everything about that owner shares `whenNotOwner`, so it
 * appears at "N" and stays hidden while the flag is unset.
 */
import type { Buyer } from '@/api/sale'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { optional, required } from '@/components/forms/rules/rules'
import { documentNo, select, text } from '@/components/forms/template/fields'
import type { Field, SelectField } from '@/components/forms/template/fieldTypes'
import { modelClass, ownerFlgClass } from '@/dict/buyer'
import { fileTypes } from '@/dict/fileTypes'
import { whenNotOwner } from './partyFields'

export const buyerType: SelectField<{ sellType?: string }> = select('sellType', '类型', {
  options: modelClass,
  clear: false,
  rule: required('请选择类型'),
})
export const isOwner: SelectField<{ ownerFlg?: string }> = select('ownerFlg', '购车人是否为过户人', {
  options: ownerFlgClass,
  clear: false,
})

/** In whose name the car is registered if that isn't the buyer. */
export const ownerFields: Field<Partial<Buyer>>[] = [
  text<Partial<Buyer>>('ownerNm', '过户人名称', { ...whenNotOwner, rule: optional('请输入过户人名称') }),
  documentNo<Partial<Buyer>>('ownerIdCard', '过户人证件号', { ...whenNotOwner, rule: optional('请输入过户人证件号') }),
]

/**
 * The code of a company goes into the same field as the identity number of a person, so one pair
 * of fields serves both kinds of owner.
 */
export const ownersLicence: PhotoSlot<Partial<Buyer>> = {
  fileType: fileTypes.newOwnerBusinessLicence,
  label: '营业执照',
  ...whenNotOwner,
  reads: { document: 'businessLicense', fills: { unitName: 'ownerNm', socialCreditCode: 'ownerIdCard' } },
}
