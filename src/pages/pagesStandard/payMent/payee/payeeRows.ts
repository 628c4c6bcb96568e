import { bankOfCard, cardNo, complete, identityCard, place } from '@/components/forms/payees/payeeFields'
import { carRules } from '@/components/forms/payees/payeeRows'
import { failureOf, identityNumber, required, type RuleTable } from '@/components/forms/rules/rules'
import { ruledTemplate } from '@/components/forms/template/formConfig'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { changed, type Changes, select, text } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'
import type { Codes } from '@/dict/types'

type Values = Record<string, unknown>
type Shown = (payee: Values) => boolean

const isPerson: Shown = ({ kind }) => kind === '02'
const isOffline: Shown = ({ kind }) => kind === '04'
const isCompany: Shown = ({ kind }) => kind === '05'
/** Also while nobody has said what he is. */
const mayBePerson: Shown = ({ kind }) => !['03', '04', '05'].includes(String(kind))

/** Whom a person and a company may have paid for a car. */
export const kindOfSeller: Codes = { '01': '02', '02': '05' }

const { name, accountNo, phone, issued, expires } = carRules
const idCardNo = required('请输入收款人身份证号', identityNumber)
const rules: RuleTable = { name, idCardNo, accountNo, phone }
const strictRules: RuleTable = { ...rules, issued, expires, bank: required('请输入开户银行') }

/** @param offered the only one that can be chosen */
const kindRow = (label: string, offered?: string) =>
  select('kind', label, {
    options: { '02': '个人', '05': '公司' },
    maySelect: offered ? [offered] : undefined,
    rule: carRules.kind,
    clear: false,
  })

/** The licence of a company has the place of the front of a card. */
export const photoTypes = identityCard.map(({ fileType }) => fileType)

const person = changed(complete, { '收款银行卡号(一类卡)': { placeholder: undefined } })

const unmarked = { required: false }
const informationChanges: Changes = {
  收款人身份证人像面: unmarked,
  收款人身份证国徽面: unmarked,
  银行卡绑定手机号: { showWhen: isPerson },
}

/** A payee with all that is known of him. */
export function informationRows(sellerTyp = ''): FormTemplateField[] {
  const [photos, ...texts] = ruledTemplate(changed(person, informationChanges), strictRules)
  return [
    { type: 'own', name: 'title' },
    kindRow('收款人类型', kindOfSeller[sellerTyp]),
    { type: 'own', name: 'advice', showWhen: isPerson },
    { ...photos!, showWhen: isPerson },
    { type: 'tiles', tiles: [{ fileType: fileTypes.payeeIdFront, label: '营业执照' }], showWhen: isCompany },
    ...texts,
  ]
}

const section = (rows: FormTemplateField[], showWhen: Shown, checked: RuleTable = {}): FormTemplateField[] =>
  ruledTemplate(rows, checked).map((row) => ({ ...row, showWhen }))

/** What is there stays as it is, unless it would be refused. */
function locked(row: FormTemplateField, stored: Values): FormTemplateField {
  const value = stored[row.name ?? '']
  return { ...row, disabled: Boolean(value) && !(row.rule && failureOf(row.rule, value)) }
}

const unread = { ocrType: undefined }

const personOfPayment = section(changed(person, { 银行卡开户行: { required: true } }), mayBePerson, rules)

/**
 * What a payment needs to know of a payee.
 * @param stored one of whom only what is missing is added
 */
export const paymentRows = (sellerTyp?: string, stored?: object): FormTemplateField[] => [
  kindRow('收款账户类型', sellerTyp === '02' ? '05' : '02'),
  ...(stored
    ? changed(personOfPayment, { 收款人身份证人像面: unread, 收款人身份证国徽面: unread }).map((row) =>
        locked(row, stored as Values),
      )
    : personOfPayment),
  ...section([text('name', '收款人户名'), cardNo('收款银行卡号'), bankOfCard], isOffline),
  ...section([text('accountNo', '收款银行卡号', { inputType: 'number' }), ...place], isCompany, { accountNo }),
]
