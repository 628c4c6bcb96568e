import type { Seller } from '@/api/purchase'
import { idTypeOptions } from '@/dict/general'
import type { FileField, SelectField } from './fieldTypes'
import { type More, papers, select } from './fields'

// What forms that name the seller of a car on a page of their own have in common.

type Party = Partial<Seller>

export const ofPerson = { showWhen: ({ sellerTyp }: Party) => sellerTyp === '01' }
export const ofCompany = { showWhen: ({ sellerTyp }: Party) => sellerTyp === '02' }
/** Of an owner who isn't the seller. */
export const ofOwner = { showWhen: ({ ownerFlg }: Party) => ownerFlg === 'N' }

/** Whether the holder of such a document is photographed with it. */
export const isShownInHand = (cerType?: string) => cerType === 'TWCARD' || cerType === 'KMCARD'

export const sellerTypes = { '01': '个人', '02': '公司' }

export const identityDocument = (
  name: 'sellerCerType' | 'ownerCerType',
  more?: More<SelectField<Party>>,
): SelectField<Party> =>
  select(name, '证件类型', {
    options: idTypeOptions,
    defaultValue: 'IDCARD',
    required: true,
    errorMsg: '请选择证件类型',
    ...more,
  })

export const paper = (fileType: string, label: string, more: Partial<FileField<Party>>): FileField<Party> =>
  papers(fileType, label, { max: 1, ...more })
