/*
 * Describes the rows of the qualification form as data: labels, controls, rules and the conditions
 * under which a row shows or is locked. `dealerRows` puts the groups together by the dealer's
 * type. What it leaves out for a person is filled in by `sentDealer` on submission, so the two
 * have to agree on which fields are asked.
 */
import { identityNumber, length, pattern, required } from '@/components/forms/rules/rules'
import { placeFields } from '@/components/forms/template/account'
import { date, documentNo, picked, select, text, tiles, title } from '@/components/forms/template/fields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { photosOf } from './dealerPhotos'
import type { Dealer } from './dealerRecord'

type Row = Field<Dealer>

/**
 * Each caller words its own message for an empty number, while a malformed one gets the same
 * message everywhere.
 */
const identity = (missing: string) => required(missing, { ...identityNumber, errorMessage: '请输入正确的证件号码' })

const kind: Row = select('carMercType', '车商类型', {
  options: { P: '个人', I: '个体', C: '企业' },
  rule: required('请选择经销商类型'),
  // A company starts with '00', a sole trader keeps what he had, and a person gets an empty type.
  // Were '00' to stay behind for a person, the phone row below would remain hidden, though he is
  // paid on a private account.
  changes: ({ carMercType }) => (carMercType === 'I' ? {} : { settleAccountType: carMercType === 'C' ? '00' : '' }),
})

/**
 * One flag locks both rows, since name and identity number describe the same person.
 */
const authoriser = (disabled: boolean): Row[] => [
  title('基本信息'),
  text('applyNm', '授权人姓名', { disabled }),
  documentNo('idNo', '授权人身份证号', { disabled }),
]

const licence: Row[] = [
  text('carMercNm', '车商名称', { rule: required('请输入经销商名称') }),
  documentNo('busLicNo', '统一社会信用代码', {
    rule: required('请输入统一社会信用代码', length(0, 32, '统一社会信用代码长度在 {minLength} 到 {maxLength} ')),
  }),
  date('businessTermSt', '营业期限起始日', { rule: required('请选择营业期限起始日') }),
  date('businessTermEd', '营业期限到期日', { endless: true, rule: required('请输入营业期限到期日') }),
]

const store: Row[] = [
  {
    type: 'select-region',
    name: 'region',
    label: '门店所在地区',
    region: { province: 'carMercProvince', city: 'carMercCity', district: 'carMercDistrict' },
    rule: required('请输入门店所在地区'),
  },
  text('carMercAddress', '门店详细地址(不含省市区)', { inputType: 'textarea', rule: required('请输入门店详细地址') }),
]

const legalPerson: Row[] = [
  title('法人信息'),
  text('legalNm', '法人姓名', { rule: required('请输入法人/负责人姓名') }),
  documentNo('legalIdCard', '法人身份证号码', { rule: identity('请输入法人/负责人身份证号码') }),
]

/**
 * '11' is not among the options of the account type below, so it comes from a stored record. With
 * '10' or '00' the holder follows from other fields and needn't be asked.
 */
const isOfOther = ({ settleAccountType }: Dealer) => settleAccountType === '11'

const holder: Row[] = [
  select('settleAccountType', '结算账户类型', {
    options: { '10': '对私法人结算', '00': '对公' },
    // Choosing the dealer's type resets the account type, so it can't be chosen before.
    lockedWhen: ({ carMercType }) => !carMercType,
    rule: required('请输入结算账户类型'),
  }),
  text('settleAccountNm', '结算人姓名', { showWhen: isOfOther, rule: required('请输入结算人姓名') }),
  documentNo('settleAccountIdCard', '结算人身份证', { showWhen: isOfOther, rule: identity('请输入结算人身份证号码') }),
]

/**
 * Shared by the bank and branch rows and the city row, so that all of them work on the same fields
 * of the dealer.
 */
const accountKeys = {
  number: 'settleAccountNo',
  bank: 'settleAccountHeadNm',
  province: 'settleAccountProvince',
  city: 'settleAccountCity',
  branch: 'settleAccountSubbranchNm',
  branchNo: 'settleAccountSubbranchLbnkNo',
}
const place = placeFields<Dealer>(accountKeys)

const account: Row[] = [
  text('settleAccountNo', '账户号', { inputType: 'number', rule: required('请输入账户号') }),
  text('settleAccountPhone', '银行卡预留手机号', {
    inputType: 'phone',
    maxLength: 11,
    // Hidden only for '00'. An account type that is still empty shows the row, which is what a
    // person relies on, as he never sees the choice of type.
    showWhen: ({ settleAccountType }) => settleAccountType !== '00',
    rule: required('请输入账户预留手机号', pattern(/^1\d{10}$/, '请输入正确的手机号码')),
  }),
  ...picked(place, { settleAccountHeadNm: { rule: required('请输入开户银行') } }),
  {
    type: 'select-city',
    name: 'selectBankProCity',
    label: '开户行城市',
    account: accountKeys,
    rule: required('请选择开户行城市'),
  },
  ...picked(place, { settleAccountSubbranchNm: { rule: required('请输入开户银行支行') } }),
]

/** @param isReopened the account is opened once more, for which a person may correct who he is */
export function dealerRows(carMercType: string, isReopened: boolean): Row[] {
  // A person gets an optional store name in place of the licence, and no rows for legal person or
  // holder. His own name and number are open to change only when both conditions hold; a company's
  // applicant stays locked even when the account is reopened.
  const isPerson = carMercType === 'P'
  return [
    kind,
    ...authoriser(!(isPerson && isReopened)),
    ...(isPerson ? [text<Dealer>('carMercNm', '车商名称')] : licence),
    ...store,
    ...(isPerson ? [] : legalPerson),
    title('结算账户信息'),
    ...(isPerson ? [] : holder),
    ...account,
    title('影像件信息'),
    tiles(photosOf(carMercType)),
  ]
}
