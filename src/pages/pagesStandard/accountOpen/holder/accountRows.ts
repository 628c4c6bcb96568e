import { required, type RuleTable } from '@/components/forms/rules/rules'
import type { AccountKeys } from '@/components/forms/template/accountKeys'
import { ruledTemplate } from '@/components/forms/template/formConfig'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { placeFields } from '@/components/forms/template/placeFields'
import { changed, text } from '@/components/forms/template/templateFields'

const bodyAccount: AccountKeys = {
  bank: 'bankName',
  province: 'accountProvince',
  city: 'accountCity',
  branch: 'openAccBank',
  branchNo: 'openBankCode',
}

const personAccount: AccountKeys = {
  bank: 'accountBnkNm',
  province: 'accountProvince',
  city: 'accountCity',
  branch: 'accountSubLbnkNm',
  branchNo: 'accountSubLbnkNo',
}

/** The account to which the money of a holder goes. */
const accountRows = (keys: AccountKeys, accountNo: string): FormTemplateField[] => [
  ...changed(placeFields(keys), {
    开户银行: { label: '结算行开户行', placeholder: '请选择' },
    开户银行支行: { label: '开户行支行' },
  }),
  text(accountNo, '结算账号', { inputType: 'number' }),
]

export const accountOfBody = accountRows(bodyAccount, 'accountNo')
export const accountOfPerson = accountRows(personAccount, 'bankCardNo')

/** What an account needs, in the order of its rows. */
const messages = ['请输入结算开户行', '请输入开户行城市', '请输入开户行支行', '请输入结算账号']

export const accountRules = (rows: FormTemplateField[]): RuleTable =>
  Object.fromEntries(rows.map(({ name = '' }, place) => [name, required(messages[place])]))

/** The same rows where nothing of the account may be missing. */
export const complete = (rows: FormTemplateField[]) => ruledTemplate(rows, accountRules(rows))
