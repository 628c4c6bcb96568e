import { fileTypes } from '@/dict/fileTypes'
import { idTypeOptions, idTypesOptions } from '@/dict/general'
import { modelClass, ownerFlgClass } from '../rules/buyerRules'
import { branchValues, buyerAccount } from './accountKeys'
import type { FormTemplateField } from './formTemplate'
import { opens, photo, readsIdCard, readsLicence, select, text } from './templateFields'

const person = { showBy: 'sellType', showAtValue: 'P' }
const company = { showBy: 'sellType', showAtValue: 'C' }
const legalPerson = {
  showList: [
    { key: 'sellType', value: 'C' },
    { key: 'legalSignFlg', value: 'Y' },
  ],
}
const otherOwner = { showBy: 'ownerFlg', showAtValue: 'N' }
const travelPermit = '^(TWCARD|KMCARD)$'

/** An electronic contract names its parties in full. */
const ifOnline = { requiredBy: 'sellSignMethod', requiredAtValue: 'ONLINE' }

const yesNo = { required: true, defaultValue: 'Y', options: ownerFlgClass }
const idType = { required: true, defaultValue: 'IDCARD', errorMsg: '请选择证件类型' }

/** The buyer's part of a sale form. */
const buyerInfo: FormTemplateField[] = [
  { type: 'title', label: '买方信息' },
  select('sellType', '类型', {
    required: true,
    defaultValue: 'P',
    options: modelClass,
    clearValueKey: ['perCerType', 'ownerCerType'],
  }),
  select('perCerType', '证件类型', { ...person, ...idType, options: idTypeOptions }),
  photo('buyerIdCardFace', '购车人身份证正面', fileTypes.buyerIdFront, {
    ...person,
    ...readsIdCard('perCerType', { name: 'perName', idCardNo: 'perIdCard', address: 'address' }),
  }),
  photo('buyerIdCardBack', '购车人身份证反面', fileTypes.buyerIdBack, person),
  photo('buyerIdCardBack', '手持证件照', fileTypes.buyerInHand, { showBy: 'perCerType', showAtValue: travelPermit }),
  photo('volunteerBuyCarVideo', '自愿购买车辆视频', fileTypes.buyerConsentVideo, {
    ...person,
    sourceType: 'video',
    defaultLable: '添加视频',
  }),
  text('perName', '姓名', { ...person, ...ifOnline, errorMsg: '请输入姓名' }),
  text('perIdCard', '身份证', { ...person, ...ifOnline, errorMsg: '请输入身份证' }),
  text('address', '购车人住址', { ...person, ...ifOnline, errorMsg: '请输购车人住址' }),
  text('perPhone', '联系电话', { ...person, ...ifOnline, inputType: 'phone', errorMsg: '请输入联系电话' }),
  photo('compPicture', '营业执照', fileTypes.buyerBusinessLicence, {
    ...company,
    ...readsLicence({ unitName: 'compName', socialCreditCode: 'buyerCompCode', address: 'address' }),
  }),
  photo('legalIdCardFace', '法人身份证正面', fileTypes.buyerLegalIdFront, {
    ...company,
    ...readsIdCard('perCerType', { name: 'legalNm', idCardNo: 'legalIdCard' }),
  }),
  photo('legalIdCardBack', '法人身份证反面', fileTypes.buyerLegalIdBack, company),
  text('compName', '公司名称', { ...company, ...ifOnline, errorMsg: '请输入公司名称' }),
  text('buyerCompCode', '统一社会信用代码', { ...company, ...ifOnline, errorMsg: '请输入统一社会信用代码' }),
  text('address', '联系住址', { ...company, ...ifOnline, errorMsg: '请输联系住址' }),
  text('accountNo', '银行账号', { ...company, errorMsg: '请输入银行账号' }),
  { type: 'select-bank', name: 'acctBnk', label: '开户银行', ...company },
  { type: 'select-city', name: 'accountCity', label: '开户行城市', ...company },
  opens('acctBrBnk', '开户银行支行', '/pages/openingBank/index', {
    ...company,
    takes: (branch) => branchValues(buyerAccount, branch),
    params: [
      { name: 'params', valueKey: 'selectBankProCity', required: true },
      { name: 'bankName', valueKey: 'acctBnk', required: true },
    ],
    placeholder: '请输入',
  }),
  select('legalSignFlg', '是否使用法人签约', { ...company, ...yesNo, disabled: true }),
  text('legalNm', '法人姓名', { ...legalPerson, ...ifOnline, errorMsg: '请输入法人姓名' }),
  text('legalIdCard', '法人证件号', { ...legalPerson, ...ifOnline, errorMsg: '请输入正确的法人证件号' }),
  text('legalPhone', '法人联系电话', { ...legalPerson, ...ifOnline, errorMsg: '请输入正确的法人联系电话' }),
  select('ownerFlg', '购车人是否为过户人', yesNo),
  select('ownerCerType', '证件类型', { ...otherOwner, ...idType, options: idTypesOptions }),
  text('compPhone', '公司电话', { ...company, ...ifOnline, errorMsg: '请输公司电话' }),
  text('ownerNm', '过户人名称', { ...otherOwner, errorMsg: '请输过户人名称' }),
  text('ownerIdCard', '过户人证件号', { ...otherOwner, errorMsg: '请输过户人过户人证件号' }),
  text('ownerAddr', '过户人住址', { ...otherOwner, errorMsg: '请输入过户人住址' }),
  photo('idCardFace', '营业执照', fileTypes.newOwnerBusinessLicence, {
    ...otherOwner,
    ...readsLicence({ unitName: 'ownerNm', socialCreditCode: 'ownerIdCard', address: 'ownerAddr' }),
  }),
  photo('ownerIdCardFace', '过户人身份证正面', fileTypes.newOwnerIdFront, {
    ...otherOwner,
    ...readsIdCard('ownerCerType', { name: 'ownerNm', idCardNo: 'ownerIdCard', address: 'ownerAddr' }),
  }),
  photo('ownerIdCardBack', '过户人身份证反面', fileTypes.newOwnerIdBack, otherOwner),
  photo('buyerIdCardBack', '手持证件照', fileTypes.newOwnerInHand, {
    showBy: 'ownerCerType',
    showAtValue: travelPermit,
  }),
]

export default buyerInfo
