import { idTypeOptions } from '@/dict/general'
import type { FieldSettings } from './formTemplate'
import { papers, select } from './templateFields'

/** What forms that name the seller of a car on a page of their own have in common. */
export const ofPerson: FieldSettings = { showBy: 'sellerTyp', showAtValue: '01' }
export const ofCompany: FieldSettings = { showBy: 'sellerTyp', showAtValue: '02' }
/** Of an owner who isn't the seller. */
export const ofOwner: FieldSettings = { showBy: 'ownerFlg', showAtValue: 'N' }

/** Documents with which their holder is photographed. */
export const shownInHand = '^(TWCARD|KMCARD)$'

export const sellerTypes = { '01': '个人', '02': '公司' }

export const identityDocument = (name: string, more?: Parameters<typeof select>[2]) =>
  select(name, '证件类型', {
    options: idTypeOptions,
    defaultValue: 'IDCARD',
    required: true,
    errorMsg: '请选择证件类型',
    ...more,
  })

export const paper = (fileType: string, label: string, more: FieldSettings) =>
  papers(fileType, label, { max: 1, ...more })
