/*
 * Lays out the form for the seller of a group purchase: first who he is, then how he or the legal
 * representative of a company can be reached, and last who owns the cars. What goes for a person,
 * a company or a separate owner is spread into each field from shared settings. A paper with
 * `reads` names in `fills` the keys that the recognised values go to, so a licence and an identity
 * card both fill sellerName and sellerAddress. Whether a particular is required depends on the
 * signMod held by the seller himself, which must therefore be set before the list is checked.
 */
import type { GroupPurchaseSeller } from '@/api/groupPurchase'
import { documentNo, type More, select, text, title } from '@/components/forms/template/fields'
import type { Field, TextField } from '@/components/forms/template/fieldTypes'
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
import { idTypesOptions, yesNo } from '@/dict/general'
import { whenOnline } from './signing'

/**
 * Narrower than Field, so that `asked` can take the names and settings of text fields from it.
 */
type SellerText = TextField<GroupPurchaseSeller>

/**
 * A text that must be filled in only when the seller signs by link: with signMod '02' an empty one
 * brings errorMsg, with '01' it may stay empty. `more` is spread last, so a key in it replaces the
 * one set here; a rule of its own is ruled out by the type.
 */
const asked = (
  name: SellerText['name'],
  label: string,
  errorMsg: string,
  more?: Omit<More<SellerText>, 'rule'>,
): SellerText => text(name, label, { ...whenOnline, errorMsg, ...more })

/**
 * Shared by the name and the identity number of the legal representative, which the photo of his
 * identity card fills in.
 */
const scanned = { placeholder: '扫描证件一键识别', ...ofCompany }

/** Who sells the cars of a group purchase, and who owns them if that is somebody else. */
export const sellerFields: Field<GroupPurchaseSeller>[] = [
  select('sellerTyp', '售车人类型', { options: sellerTypes, defaultValue: '01', required: true }),
  identityDocument('sellerCerType', ofPerson),
  paper(fileTypes.sellerBusinessLicence, '售车人营业执照', {
    ...ofCompany,
    reads: {
      document: 'businessLicense',
      fills: { unitName: 'sellerName', socialCreditCode: 'sellerCompCode', address: 'sellerAddress' },
    },
  }),
  paper(fileTypes.sellerIdFront, '售车人身份证人像面', {
    ...ofPerson,
    reads: {
      document: 'idCardFace',
      kindKey: 'sellerCerType',
      fills: { name: 'sellerName', idCardNo: 'sellerIdCrad', address: 'sellerAddress' },
    },
  }),
  paper(fileTypes.sellerIdBack, '售车人身份证国徽面', ofPerson),
  paper(fileTypes.sellerInHand, '手持证件照', { showWhen: ({ sellerCerType }) => isShownInHand(sellerCerType) }),
  asked('sellerName', '售车人名称', '请输入售车人名称'),
  asked('sellerIdCrad', '售车人身份证号码', '请输入售车人身份证号码', { inputType: 'unspaced', ...ofPerson }),
  asked('sellerCompCode', '统一社会信用代码', '请输入统一社会信用代码', { inputType: 'unspaced', ...ofCompany }),
  asked('sellerAddress', '售车人住址', '请输联系地址'),

  { ...title('公司售车人只支持法人电子签约'), ...ofCompany },
  asked('sellerTel', '售车人联系电话', '请输入售车人联系电话', { inputType: 'anyPhone', ...ofPerson }),
  paper(fileTypes.legalIdFront, '法人身份证人像面', {
    ...ofCompany,
    reads: { document: 'idCardFace', fills: { name: 'legalNm', idCardNo: 'legalIdCard' } },
  }),
  paper(fileTypes.legalIdBack, '法人身份证国徽面', ofCompany),
  asked('legalNm', '法人姓名', '请输入法人姓名', scanned),
  asked('legalIdCard', '法人身份证号', '请输入法人身份证号', { inputType: 'unspaced', ...scanned }),
  asked('legalPhone', '法人联系电话', '请输入法人联系电话', {
    inputType: 'anyPhone',
    placeholder: '请输入手机号,用于电子签约',
    ...ofCompany,
  }),

  select('ownerFlg', '售车人是否为车主', { options: yesNo, defaultValue: 'Y', ...whenOnline }),
  identityDocument('ownerCerType', { options: idTypesOptions, ...ofOwner }),
  paper(fileTypes.ownerBusinessLicence, '车主营业执照', {
    ...ofOwner,
    reads: {
      document: 'businessLicense',
      fills: { unitName: 'ownerNm', socialCreditCode: 'ownerIdCard', address: 'ownerAddr' },
    },
  }),
  paper(fileTypes.ownerIdFront, '车主身份证人像面', {
    ...ofOwner,
    reads: {
      document: 'idCardFace',
      kindKey: 'ownerCerType',
      fills: { name: 'ownerNm', idCardNo: 'ownerIdCard', address: 'ownerAddr' },
    },
    sourceType: 'camera,album',
  }),
  paper(fileTypes.ownerIdBack, '车主身份证国徽', ofOwner),
  paper(fileTypes.ownerInHand, '手持证件照', { showWhen: ({ ownerCerType }) => isShownInHand(ownerCerType) }),
  text('ownerNm', '原车主名称', ofOwner),
  documentNo('ownerIdCard', '原车主身份证号码', ofOwner),
  text('ownerAddr', '原车主住址', { inputType: 'textarea', ...ofOwner }),
]
