import {
  buyerType,
  isNotOwner,
  isOwner,
  ownerFields,
  ownersLicence,
  whenNotOwner,
} from '@/components/forms/parties/buyerFields'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { readsIdCard, select, text } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'
import { idTypeOptions } from '@/dict/general'

const idType = { options: idTypeOptions, clear: false }

/** A person who buys a car. */
export const presonForm: FormTemplateField[] = [
  buyerType,
  select('perCerType', '证件类型', idType),
  {
    type: 'tiles',
    tiles: [
      {
        fileType: fileTypes.buyerIdFront,
        label: '购车人身份证正面',
        ...readsIdCard('perCerType', { name: 'perName', idCardNo: 'perIdCard', address: 'address' }),
      },
      { fileType: fileTypes.buyerIdBack, label: '购车人身份证反面' },
      { fileType: fileTypes.buyerInHand, label: '手持证件照', showWhen: ({ perCerType }) => perCerType !== 'IDCARD' },
      {
        fileType: fileTypes.buyerConsentVideo,
        label: '自愿购买车辆视频',
        type: 'video',
        name: 'volunteerBuyCarVideo',
        defaultShow: false,
      },
    ],
  },
  text('perName', '姓名'),
  text('perIdCard', '身份证号'),
  text('perPhone', '联系电话', { inputType: 'phone' }),
  isOwner,
  select('ownerCerType', '证件类型', { ...idType, ...whenNotOwner }),
  ...ownerFields,
  {
    type: 'tiles',
    tiles: [
      ownersLicence,
      {
        fileType: fileTypes.newOwnerIdFront,
        label: '过户人身份证正面',
        ...whenNotOwner,
        ...readsIdCard('ownerCerType', { name: 'ownerNm', idCardNo: 'ownerIdCard' }),
      },
      { fileType: fileTypes.newOwnerIdBack, label: '过户人身份证反面', ...whenNotOwner },
      {
        fileType: fileTypes.newOwnerInHand,
        label: '手持证件照',
        showWhen: (values) => isNotOwner(values) && values.ownerCerType !== 'IDCARD',
      },
    ],
  },
  text('address', '联系地址'),
]
