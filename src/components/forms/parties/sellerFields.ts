import type { Seller } from '@/api/purchase'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { identityNumber, length, optional, pattern, required, unchecked } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { documentNo, select, text, yesOrNo } from '@/components/forms/template/fields'
import { sellerTypes } from '@/components/forms/template/seller'
import { fileTypes } from '@/dict/fileTypes'
import { idTypeOptions, idTypesOptions } from '@/dict/general'
import { legalPerson } from './partyFields'

/** The fields of who sells a car. A form lists those it asks for, each with what is different about it there. */
export const seller = {
  sellerTyp: select('sellerTyp', '类型', { options: sellerTypes, clear: false, rule: required('请选择类型') }),
  sellerName: text('sellerName', '售车人名称', { rule: required('请输入售车人名称') }),
  sellerTel: text('sellerTel', '售车人联系电话', {
    inputType: 'phone',
    placeholder: '请输入手机号，用于电子签约等',
    rule: required('请输入售车人联系电话', pattern(/^\d{10,12}$/, '请输入正确的手机号或区号+座机号')),
  }),
  sellerAddress: text('sellerAddress', '联系地址', { inputType: 'textarea' }),

  // a person
  sellerCerType: select('sellerCerType', '证件类型', {
    options: idTypeOptions,
    clear: false,
    rule: required('请选择证件类型'),
  }),
  sellerIdCrad: documentNo('sellerIdCrad', '售车人证件号码', { rule: required('请输入售车人证件号', identityNumber) }),

  // a company
  sellerCompCode: documentNo('sellerCompCode', '售车人证件号码', {
    placeholder: '请输入公司统一社会信用代码',
    rule: required('请输入售车人证件号', length(0, 32, '统一社会信用代码长度在 {minLength} 到 {maxLength} ')),
  }),
  legalSignFlg: { type: 'own', name: 'legalSignFlg', rule: required('请选择是否使用法人签约') },
  ...legalPerson,

  // who owns the car, if that isn't the seller
  ownerFlg: select('ownerFlg', '售车人是否为车主', { ...yesOrNo, rule: required('请选择是否为车主') }),
  ownerCerType: select('ownerCerType', '证件类型', { options: idTypesOptions, clear: false, rule: unchecked }),
  ownerNm: text('ownerNm', '车主名称', { rule: required('请输入原车主姓名') }),
  ownerIdCard: documentNo('ownerIdCard', '车主证件号', { rule: required('请输入原车主证件号') }),
  ownerAddr: text('ownerAddr', '车主住址', { rule: optional('请输入原车主住址') }),
} satisfies { [Key in keyof Seller]?: Field<Partial<Seller>> }

/** The photos of his papers, for the tiles of a form. */
export const papers = {
  sellerIdFront: {
    fileType: fileTypes.sellerIdFront,
    label: '售车人身份证人像面',
    reads: { document: 'idCardFace', fills: { name: 'sellerName', idCardNo: 'sellerIdCrad' } },
  },
  sellerIdBack: { fileType: fileTypes.sellerIdBack, label: '售车人身份证国徽面' },
  sellerLicence: {
    fileType: fileTypes.sellerBusinessLicence,
    label: '营业执照',
    reads: {
      document: 'businessLicense',
      fills: { unitName: 'sellerName', socialCreditCode: 'sellerCompCode', address: 'sellerAddress' },
    },
  },
  ownerLicence: {
    fileType: fileTypes.ownerBusinessLicence,
    label: '车主营业执照',
    reads: { document: 'businessLicense', fills: { unitName: 'ownerNm', socialCreditCode: 'ownerIdCard' } },
  },
  ownerIdFront: {
    fileType: fileTypes.ownerIdFront,
    label: '车主身份证人像面',
    reads: { document: 'idCardFace', fills: { name: 'ownerNm', idCardNo: 'ownerIdCard' } },
  },
  /** for a form that knows the address from no other paper */
  ownerIdWithAddress: {
    fileType: fileTypes.ownerIdFront,
    label: '车主身份证人像面',
    reads: { document: 'idCardFace', fills: { name: 'ownerNm', idCardNo: 'ownerIdCard', address: 'sellerAddress' } },
  },
  ownerIdBack: { fileType: fileTypes.ownerIdBack, label: '车主身份证国徽面' },
  consent: { fileType: fileTypes.ownerConsentVideo, label: '车主意愿视频', type: 'video' },
} satisfies Record<string, PhotoSlot<Partial<Seller>>>
