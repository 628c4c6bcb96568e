/*
 * Builds the form rows of a settlement account, once for a body and once for a person. The two
 * records name the same details differently, so a key map for each tells accountRows which fields
 * to write. The entries of places are merged by position, so they must stay in the order in which
 * placeFields returns its rows.
 */
import { required } from '@/components/forms/rules/rules'
import { placeFields } from '@/components/forms/template/account'
import type { AccountKeys } from '@/components/forms/template/accountKeys'
import type { Field, TextField } from '@/components/forms/template/fieldTypes'
import { text } from '@/components/forms/template/fields'
import type { Holder } from './holderRecord'

const bodyAccount = {
  number: 'accountNo',
  bank: 'bankName',
  province: 'accountProvince',
  city: 'accountCity',
  branch: 'openAccBank',
  branchNo: 'openBankCode',
} as const

/**
 * Province and city have the same keys as for a body; the other four differ.
 */
const personAccount = {
  number: 'bankCardNo',
  bank: 'accountBnkNm',
  province: 'accountProvince',
  city: 'accountCity',
  branch: 'accountSubLbnkNm',
  branchNo: 'accountSubLbnkNo',
} as const

/** What is different here about bank, city and branch. */
const places = [
  { label: '结算行开户行', placeholder: '请选择', rule: required('请输入结算开户行') },
  { rule: required('请输入开户行城市') },
  { label: '开户行支行', rule: required('请输入开户行支行') },
]

/** The account to which the money of a holder goes. Nothing of it may be missing. */
const accountRows = (keys: AccountKeys & { number: TextField<Holder>['name'] }): Field<Holder>[] => [
  ...placeFields<Holder>(keys).map((row, number) => ({ ...row, ...places[number] })),
  text(keys.number, '结算账号', { inputType: 'number', rule: required('请输入结算账号') }),
]

export const accountOfBody = accountRows(bodyAccount)
export const accountOfPerson = accountRows(personAccount)

/**
 * Any value but 'Y', undefined included, counts as no, and forms that use this as showWhen then
 * hide the account.
 */
export const wantsAccount = ({ isOpenElec }: Holder) => isOpenElec === 'Y'
