/*
 * Describes the buyer's part of a sale form as rows of data. What a row does at a given moment
 * follows from conditions that are evaluated against the same buyer record: `sellType` separates
 * the rows of persons from those of companies, `ownerFlg` opens those of a different new owner,
 * and `sellSignMethod` decides whether the parties' details are required. The conditions are small
 * predicates, bundled into option objects that the rows spread. Photos also say which document
 * they are read as and under which names of the record the results go, so those names have to
 * match the text rows.
 */
import type { Buyer } from '@/api/sale'
import { modelClass, ownerFlgClass } from '@/dict/buyer'
import { fileTypes } from '@/dict/fileTypes'
import { idTypeOptions, idTypesOptions } from '@/dict/general'
import { branchValues, buyerAccount } from './accountKeys'
import { documentNo, opens, photo, select, text, title } from './fields'
import type { Field } from './fieldTypes'

/** A buyer as the form of a sale holds him. */
type SaleBuyer = Partial<Buyer> & { sellSignMethod?: string }

/**
 * While `sellType` is empty neither this nor `isCompany` holds, and the rows of both stay hidden.
 */
const isPerson = ({ sellType }: SaleBuyer) => sellType === 'P'
const isCompany = ({ sellType }: SaleBuyer) => sellType === 'C'
/**
 * Only an explicit 'N' counts; with an empty flag the buyer is taken for the new owner.
 */
const hasOtherOwner = ({ ownerFlg }: SaleBuyer) => ownerFlg === 'N'
const isOwnedByCompany = ({ ownerCerType }: SaleBuyer) => ownerCerType === 'BUS_LICE'
/**
 * The type has to be tested too: `setLegalSigner` sets the flag to 'Y' for every electronic
 * contract, a person's as well.
 */
const signsLegally = (buyer: SaleBuyer) => isCompany(buyer) && buyer.legalSignFlg === 'Y'
/** Its holder is photographed with it. */
const isTravelPermit = (idType?: string | null) => idType === 'TWCARD' || idType === 'KMCARD'

const ofPerson = { showWhen: isPerson }
const ofCompany = { showWhen: isCompany }
const ofOwner = { showWhen: hasOtherOwner }
/**
 * For a new owner with 'BUS_LICE' these photos are still shown, but the company's configuration
 * can't make them required; for him it can require the licence instead.
 */
const idCardOfOwner = { ...ofOwner, mayRequire: (buyer: SaleBuyer) => !isOwnedByCompany(buyer) }

/** An electronic contract names its parties in full. */
const ifOnline = { required: ({ sellSignMethod }: SaleBuyer) => sellSignMethod === 'ONLINE' }
/**
 * Because `required` is a function here, `configuredTemplate` keeps it even where the company's
 * entry says `isRequired: false`: with 'ONLINE' the name stays required. An entry with
 * `isRequired: true` makes it required whatever the contract is.
 */
const personally = { ...ofPerson, ...ifOnline }
const forCompany = { ...ofCompany, ...ifOnline }
const forLegalPerson = { showWhen: signsLegally, ...ifOnline }

/**
 * With 'Y' preset for `ownerFlg`, the rows that use `ofOwner` stay hidden until the user answers
 * 'N'.
 */
const yesNo = { required: true, defaultValue: 'Y', options: ownerFlgClass }
/**
 * Has no options, because buyer and new owner choose from different lists.
 */
const idType = { required: true, defaultValue: 'IDCARD', errorMsg: '请选择证件类型' }

/**
 * In `fills` the left side is what the reading calls a value, the right side the key of the record
 * that takes it. Two rows share the name `buyerIdCardBack`, so one entry of the company's
 * configuration applies to both.
 */
export const buyersIdCard: Field<SaleBuyer>[] = [
  photo('buyerIdCardFace', '购车人身份证正面', fileTypes.buyerIdFront, {
    ...ofPerson,
    reads: {
      document: 'idCardFace',
      kindKey: 'perCerType',
      fills: { name: 'perName', idCardNo: 'perIdCard', address: 'address' },
    },
  }),
  photo('buyerIdCardBack', '购车人身份证反面', fileTypes.buyerIdBack, ofPerson),
  photo('buyerIdCardBack', '手持证件照', fileTypes.buyerInHand, {
    showWhen: ({ perCerType }) => isTravelPermit(perCerType),
  }),
]

/**
 * The address that is read goes to `address`, the key that a person's card fills, too. `buyerInfo`
 * has a text row of that name for either kind of buyer, and their `showWhen` never lets both
 * appear.
 */
export const buyersLicence: Field<SaleBuyer> = photo('compPicture', '营业执照', fileTypes.buyerBusinessLicence, {
  ...ofCompany,
  reads: {
    document: 'businessLicense',
    fills: { unitName: 'compName', socialCreditCode: 'buyerCompCode', address: 'address' },
  },
})

/** @param places where his address goes, if the form asks for it */
export const ownersIdCard = (places?: { address: 'ownerAddr' }): Field<SaleBuyer>[] => [
  photo('ownerIdCardFace', '过户人身份证正面', fileTypes.newOwnerIdFront, {
    ...idCardOfOwner,
    reads: {
      document: 'idCardFace',
      kindKey: 'ownerCerType',
      fills: { name: 'ownerNm', idCardNo: 'ownerIdCard', ...places },
    },
  }),
  photo('ownerIdCardBack', '过户人身份证反面', fileTypes.newOwnerIdBack, idCardOfOwner),
  photo('buyerIdCardBack', '手持证件照', fileTypes.newOwnerInHand, {
    showWhen: ({ ownerCerType }) => isTravelPermit(ownerCerType),
  }),
]

/** The buyer's part of a sale form. */
export const buyerInfo: Field<SaleBuyer>[] = [
  title('买方信息'),
  select('sellType', '类型', {
    required: true,
    defaultValue: 'P',
    options: modelClass,
    clearValueKey: ['perCerType', 'ownerCerType'],
  }),
  select('perCerType', '证件类型', { ...ofPerson, ...idType, options: idTypeOptions }),
  ...buyersIdCard,
  photo('volunteerBuyCarVideo', '自愿购买车辆视频', fileTypes.buyerConsentVideo, {
    ...ofPerson,
    sourceType: 'video',
    defaultLable: '添加视频',
  }),
  text('perName', '姓名', { ...personally, errorMsg: '请输入姓名' }),
  documentNo('perIdCard', '身份证', { ...personally, errorMsg: '请输入身份证' }),
  text('address', '购车人住址', { inputType: 'textarea', ...personally, errorMsg: '请输购车人住址' }),
  text('perPhone', '联系电话', { ...personally, inputType: 'phone', errorMsg: '请输入联系电话' }),
  buyersLicence,
  photo('legalIdCardFace', '法人身份证正面', fileTypes.buyerLegalIdFront, {
    ...ofCompany,
    reads: { document: 'idCardFace', kindKey: 'perCerType', fills: { name: 'legalNm', idCardNo: 'legalIdCard' } },
  }),
  photo('legalIdCardBack', '法人身份证反面', fileTypes.buyerLegalIdBack, ofCompany),
  text('compName', '公司名称', { ...forCompany, errorMsg: '请输入公司名称' }),
  documentNo('buyerCompCode', '统一社会信用代码', { ...forCompany, errorMsg: '请输入统一社会信用代码' }),
  text('address', '联系住址', { inputType: 'textarea', ...forCompany, errorMsg: '请输联系住址' }),
  text('accountNo', '银行账号', { inputType: 'unspaced', ...ofCompany, errorMsg: '请输入银行账号' }),
  { type: 'select-bank', name: 'acctBnk', label: '开户银行', ...ofCompany },
  { type: 'select-city', name: 'accountCity', label: '开户行城市', ...ofCompany },
  opens('acctBrBnk', '开户银行支行', '/pages/openingBank/index', {
    ...ofCompany,
    // The rows for bank and city above name no account; `choiceOf` falls back to `buyerAccount`
    // for them, so the branch has to be kept under the same set of keys.
    takes: (branch) => branchValues(buyerAccount, branch),
    // The bank is checked first: an empty form asks for the bank, one with a bank but no city asks
    // for the city.
    query({ acctBnk: bankName, selectBankProCity: params }) {
      if (!bankName) return '[开户银行] 不能为空'
      return params ? { params, bankName } : '[开户行城市] 不能为空'
    },
    placeholder: '请输入',
  }),
  select('legalSignFlg', '是否使用法人签约', { ...ofCompany, ...yesNo, disabled: true }),
  text('legalNm', '法人姓名', { ...forLegalPerson, errorMsg: '请输入法人姓名' }),
  documentNo('legalIdCard', '法人证件号', { ...forLegalPerson, errorMsg: '请输入正确的法人证件号' }),
  text('legalPhone', '法人联系电话', {
    inputType: 'anyPhone',
    ...forLegalPerson,
    errorMsg: '请输入正确的法人联系电话',
  }),
  select('ownerFlg', '购车人是否为过户人', yesNo),
  select('ownerCerType', '证件类型', { ...ofOwner, ...idType, options: idTypesOptions }),
  text('compPhone', '公司电话', { inputType: 'anyPhone', ...forCompany, errorMsg: '请输公司电话' }),
  text('ownerNm', '过户人名称', { ...ofOwner, errorMsg: '请输过户人名称' }),
  documentNo('ownerIdCard', '过户人证件号', { ...ofOwner, errorMsg: '请输过户人过户人证件号' }),
  text('ownerAddr', '过户人住址', { inputType: 'textarea', ...ofOwner, errorMsg: '请输入过户人住址' }),
  // Companies decide about it together with the contract on paper.
  photo('idCardFace', '营业执照', fileTypes.newOwnerBusinessLicence, {
    ...ofOwner,
    mayRequire: isOwnedByCompany,
    reads: {
      document: 'businessLicense',
      fills: { unitName: 'ownerNm', socialCreditCode: 'ownerIdCard', address: 'ownerAddr' },
    },
  }),
  ...ownersIdCard({ address: 'ownerAddr' }),
]
