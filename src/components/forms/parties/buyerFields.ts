import type { FormerPhotoSlot as PhotoSlot } from '@/components/forms/template/formTemplate'
import { modelClass, ownerFlgClass } from '@/components/forms/rules/buyerRules'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { readsLicence, select, text } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'

type Values = Record<string, unknown>

export const isNotOwner = ({ ownerFlg }: Values) => ownerFlg === 'N'
export const whenNotOwner = { showWhen: isNotOwner }

export const buyerType = select('sellType', '类型', { options: modelClass, clear: false })
export const isOwner = select('ownerFlg', '购车人是否为过户人', {
  options: ownerFlgClass,
  clear: false,
})

/** In whose name the car is registered if that isn't the buyer. */
export const ownerFields: FormTemplateField[] = [
  text('ownerNm', '过户人名称', whenNotOwner),
  text('ownerIdCard', '过户人证件号', whenNotOwner),
]

export const ownersLicence: PhotoSlot = {
  fileType: fileTypes.newOwnerBusinessLicence,
  label: '营业执照',
  ...whenNotOwner,
  ...readsLicence({ unitName: 'ownerNm', socialCreditCode: 'ownerIdCard' }),
}
