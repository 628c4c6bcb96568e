/*
 * Lists the rows that ask for the seller of a car and for its owner if that is somebody else, and
 * derives from them the types of file that belong to the seller. Which rows apply follows from
 * values in the same record, such as `sellerTyp`, `ownerFlg` and `purcSignMethod`. The list is
 * also used outside the form: to compare stored values, to find a seller's first mistake and to
 * split files. A paper row added here therefore makes `settlementOf` take that type of file from
 * the seller and drop it from the settlement's own files.
 */
import type { SettledSeller } from '@/api/consignment'
import type { Field, TextField } from '@/components/forms/template/fieldTypes'
import { type More, select, text } from '@/components/forms/template/fields'
import {
  identityDocument,
  isShownInHand,
  ofCompany,
  ofOwner,
  ofPerson,
  paper,
  sellerTypes,
} from '@/components/forms/template/seller'
import { fileTypes } from '@/dict/fileTypes'
import { yesNo } from '@/dict/general'
import { whenOnline } from './signing'

/**
 * Restricts `asked` to names that a text row of a seller may have, so that a wrong one fails to
 * compile.
 */
type Name = TextField<SettledSeller>['name']

/**
 * A text row that is required for electronic signing. `more` is spread last, so a `required` or
 * `errorMsg` in it would win over the ones given here.
 */
const asked = (name: Name, label: string, errorMsg?: string, more?: Omit<More<TextField<SettledSeller>>, 'rule'>) =>
  text<SettledSeller>(name, label, { ...whenOnline, errorMsg, ...more })

/** Who gets the money for a consigned car, and who owns it if that is somebody else. */
export const sellerFields: Field<SettledSeller>[] = [
  select<SettledSeller>('sellerTyp', '售车人类型', {
    options: sellerTypes,
    defaultValue: '01',
    clearValueKey: ['sellerName'],
    ...whenOnline,
  }),
  identityDocument('sellerCerType'),
  paper(fileTypes.sellerBusinessLicence, '售车人营业执照', {
    ...ofCompany,
    reads: { document: 'businessLicense', fills: { unitName: 'sellerName', socialCreditCode: 'sellerCompCode' } },
  }),
  paper(fileTypes.sellerIdFront, '售车人身份证人像面', {
    ...ofPerson,
    reads: {
      document: 'idCardFace',
      kindKey: 'sellerCerType',
      fills: { name: 'sellerName', idCardNo: 'sellerIdCrad' },
    },
  }),
  paper(fileTypes.sellerIdBack, '售车人身份证国徽面', ofPerson),
  paper(fileTypes.sellerInHand, '手持证件照', { showWhen: ({ sellerCerType }) => isShownInHand(sellerCerType) }),
  asked('sellerName', '售车人名称', '请输入正确的售车人名称'),
  asked('sellerIdCrad', '售车人证件号码', '请输入正确的售车人证件号码', { inputType: 'unspaced', ...ofPerson }),
  asked('sellerCompCode', '统一社会信用代码', '请输入正确的统一社会信用代码', {
    inputType: 'unspaced',
    ...ofCompany,
  }),
  asked('sellerTel', '售车人联系电话', '请输入正确的售车人联系电话', { inputType: 'number' }),
  select('legalSignFlg', '是否使用法人签约', { options: yesNo, required: true, disabled: true, ...ofCompany }),
  asked('legalNm', '法人姓名', '请输入正确的法人姓名', ofCompany),
  asked('legalIdCard', '法人证件号码', '请输入正确的法人证件号码', { inputType: 'unspaced', ...ofCompany }),
  asked('legalPhone', '法人联系电话', '请输入正确的法人联系电话', { inputType: 'phone', ...ofCompany }),
  select<SettledSeller>('ownerFlg', '售车人是否为车主', { options: yesNo, defaultValue: 'Y', ...whenOnline }),
  identityDocument('ownerCerType', ofOwner),
  paper(fileTypes.ownerBusinessLicence, '车主营业执照', ofOwner),
  paper(fileTypes.ownerIdFront, '车主身份证人像面', {
    ...ofOwner,
    reads: {
      document: 'idCardFace',
      kindKey: 'ownerCerType',
      fills: { name: 'ownerNm', idCardNo: 'ownerIdCard' },
    },
  }),
  paper(fileTypes.ownerIdBack, '车主身份证国徽', ofOwner),
  paper(fileTypes.ownerInHand, '手持证件照', {
    // The kind of document alone isn't enough: a kind may be set while the seller himself is the
    // owner, and then no photo of an owner is wanted.
    showWhen: ({ ownerFlg, ownerCerType }) => ownerFlg === 'N' && isShownInHand(ownerCerType),
  }),
  asked('ownerNm', '车主名称', '请输入正确的姓名', ofOwner),
  asked('ownerIdCard', '车主身份证号码', undefined, { inputType: 'unspaced', ...ofOwner }),
  asked('sellerAddress', '联系地址', '请输联系地址'),
]

/** The files that his form holds. */
export const sellerFileTypes = sellerFields.flatMap((field) => ('fileType' in field ? field.fileType : []))
