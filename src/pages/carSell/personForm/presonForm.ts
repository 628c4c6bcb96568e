/*
 * Lays out, top to bottom, the rows of a buyer who is a person: his papers and contact data first,
 * then those of the owner where that is someone else. Rows work on one shared `Partial<Buyer>`, so
 * a photo can fill rows below it: the front of the buyer's card writes `perName`, `perIdCard` and
 * `address`, the owner's writes `ownerNm` and `ownerIdCard`. The order of the array is the order
 * of the rows.
 */
import type { Buyer } from '@/api/sale'
import { buyerType, isOwner, ownerFields, ownersLicence } from '@/components/forms/parties/buyerFields'
import { isNotOwner, whenNotOwner } from '@/components/forms/parties/partyFields'
import { optional, required } from '@/components/forms/rules/rules'
import { documentNo, select, text, tiles } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { fileTypes } from '@/dict/fileTypes'
import { idTypeOptions } from '@/dict/general'

/**
 * Spread first into both selects of a kind of document, so that each adds its own rule: the
 * buyer's is required, the owner's optional.
 */
const idType = { options: idTypeOptions, clear: false }

/** A person who buys a car. */
export const presonForm: Field<Partial<Buyer>>[] = [
  buyerType,
  select('perCerType', '证件类型', { ...idType, rule: required('请选择证件类型') }),
  tiles([
    {
      fileType: fileTypes.buyerIdFront,
      label: '购车人身份证正面',
      reads: {
        document: 'idCardFace',
        kindKey: 'perCerType',
        fills: { name: 'perName', idCardNo: 'perIdCard', address: 'address' },
      },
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
  ]),
  text('perName', '姓名', { rule: required('请输入姓名') }),
  documentNo('perIdCard', '身份证号', { rule: required('请输入身份证号') }),
  text('perPhone', '联系电话', { inputType: 'phone', rule: required('请输入联系电话') }),
  { ...isOwner, rule: required('请选择') },
  select<Partial<Buyer>>('ownerCerType', '证件类型', { ...idType, ...whenNotOwner, rule: optional('请选择证件类型') }),
  ...ownerFields,
  tiles([
    ownersLicence,
    {
      fileType: fileTypes.newOwnerIdFront,
      label: '过户人身份证正面',
      ...whenNotOwner,
      reads: { document: 'idCardFace', kindKey: 'ownerCerType', fills: { name: 'ownerNm', idCardNo: 'ownerIdCard' } },
    },
    { fileType: fileTypes.newOwnerIdBack, label: '过户人身份证反面', ...whenNotOwner },
    {
      fileType: fileTypes.newOwnerInHand,
      label: '手持证件照',
      // An object holds one `showWhen`, so both conditions are joined here. With `ownerCerType`
      // still empty the photo is asked too, as '' differs from 'IDCARD'.
      showWhen: (buyer) => isNotOwner(buyer) && buyer.ownerCerType !== 'IDCARD',
    },
  ]),
  text('address', '联系地址', { inputType: 'textarea', rule: required('请输入公司地址') }),
]
