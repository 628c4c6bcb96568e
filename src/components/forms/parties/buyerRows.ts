/*
 * Lays out the signing form of a buyer as two lists of rows, keyed by the values of `sellType`:
 * "P" and "C". Both start with the same select and reuse the shared fields, with labels, hints and
 * checks adapted to each. Photos fill the text rows below them through `reads`.
 */
import type { SigningBuyer } from '@/api/signingParty'
import { mobile, required } from '@/components/forms/rules/rules'
import { changed, documentNo, text, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { fileTypes } from '@/dict/fileTypes'
import { buyerType, isOwner, ownerFields, ownersLicence } from './buyerFields'
import { legalPapers, legalPerson, marked, ofOwner, scanned, tiles } from './partyFields'

type Rows = Field<SigningBuyer>[]

const first: Rows = [title('购车人信息'), { ...buyerType, label: '购车人类型' }]

/**
 * The owner may be a company or a person: the licence and the front of the identity card both aim
 * at `ownerNm` and `ownerIdCard`.
 */
const ownersPapers = tiles<SigningBuyer>(
  { ...ownersLicence, label: '过户人营业执照' },
  {
    fileType: fileTypes.newOwnerIdFront,
    label: '过户人身份证人像面',
    reads: { document: 'idCardFace', fills: { name: 'ownerNm', idCardNo: 'ownerIdCard' } },
  },
  { fileType: fileTypes.newOwnerIdBack, label: '过户人身份证国徽面' },
)

/**
 * The phone must be a mobile one, since it serves for signing: the landline 02152347788 is refused
 * here.
 */
const person: Rows = [
  ...first,
  tiles(
    {
      fileType: fileTypes.buyerIdFront,
      label: '购车人身份证人像面',
      reads: { document: 'idCardFace', fills: { name: 'perName', idCardNo: 'perIdCard', address: 'address' } },
    },
    { fileType: fileTypes.buyerIdBack, label: '购车人身份证国徽面' },
  ),
  text('perName', '姓名', { ...scanned, rule: required('请输入姓名') }),
  documentNo('perIdCard', '身份证号', { ...scanned, rule: required('请输入身份证号') }),
  text('perPhone', '联系电话', {
    inputType: 'phone',
    placeholder: '请输入手机号,用于电子签约',
    rule: required('请输入联系电话', mobile),
  }),
  isOwner,
  ...ofOwner(ownersPapers),
  ...changed<SigningBuyer>(ownerFields, { ownerNm: scanned, ownerIdCard: scanned }),
  text('address', '联系地址', { inputType: 'textarea' }),
]

/**
 * `marked` is spread last, so its `unchecked` rule wins: the row looks required but is not checked
 * here. The rows of the legal representative follow the order of the keys in `legalPerson`: name,
 * number, phone.
 */
const company: Rows = [
  ...first,
  tiles({
    fileType: fileTypes.buyerBusinessLicence,
    label: '购车人营业执照',
    reads: {
      document: 'businessLicense',
      fills: { unitName: 'compName', socialCreditCode: 'buyerCompCode', address: 'address' },
    },
  }),
  text('compName', '公司名称', { ...scanned, rule: required('请输入公司名称') }),
  documentNo('buyerCompCode', '统一社会信用代码', {
    ...scanned,
    labelTip: '公司购车人只支持法人电子签约',
    rule: required('请输入统一社会信用代码'),
  }),
  legalPapers,
  ...Object.values(legalPerson),
  { ...isOwner, ...marked },
  ...ofOwner(ownersPapers),
  ...changed<SigningBuyer>(ownerFields, { ownerNm: { label: '车主名称' }, ownerIdCard: { label: '车主证件号' } }),
  text('address', '联系地址', { inputType: 'textarea', ...marked }),
]

/** Who buys a car: a person or a company. */
export const buyerRows = { P: person, C: company }
