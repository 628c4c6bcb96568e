import type { BusinessLicense } from '@/api/recognition'
import type { Payee } from '@/api/payee'
import { optional, required, type RuleTable } from '@/components/forms/rules/rules'
import { ruledTemplate } from '@/components/forms/template/formConfig'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { changed, type Changes, select, text } from '@/components/forms/template/templateFields'
import { payeeLevels } from '@/dict/fees'
import { businessTerm } from './businessTerm'
import { levelsFor } from './feePayee'
import { bankOfCard, cardNo, collectionCodes, company, complete, electronic, place, placeTexts } from './payeeFields'
import { companyNames, type PayeeKind } from './payeeKinds'
import { isCompany, isOfLevel } from './payeeRecord'

// What each form asks, and in which words.

type Shown = (payee: Payee & Partial<PayeeKind>) => boolean

const section = (rows: FormTemplateField[], isShown: Shown, checked: RuleTable = {}): FormTemplateField[] =>
  ruledTemplate(rows, checked).map((row) => ({ ...row, showWhen: (payee) => isShown(payee as unknown as Payee) }))

interface Sections {
  /** about a person of whom all is known */
  complete?: FormTemplateField[]
  /** about one of whom little is */
  simple: FormTemplateField[]
  checked: RuleTable
  /** what is checked of a company that is paid through an electronic account */
  checkedElectronic?: RuleTable
}

const sections = ({ simple, checked, checkedElectronic, ...more }: Sections) => [
  ...section(more.complete ?? complete, (payee) => isOfLevel(payee, 'COMPLETE'), checked),
  ...section(simple, (payee) => isOfLevel(payee, 'SIMPLE')),
  ...section(company, isCompany),
  ...section(electronic, (payee) => isCompany(payee) && payee.isOpenElecAccount === 'Y', checkedElectronic),
]

const named = { name: required('请输入收款人姓名'), idCardNo: required('请输入收款人身份证号') }

// Who is paid for a car

const kind = { rule: required('请选择收款账户类型') }
const validity = {
  issued: required('请输入有效期起始日'),
  expires: required('请输入有效期到期日'),
  phone: required('请输入银行卡绑定手机号'),
}
export const carRules = { ...named, ...validity, accountNo: required('请输入收款银行卡号'), kind: kind.rule }

/** @param sellerTyp "02": a company sells the car, which has choices of its own */
export const carPayeeRows = (sellerTyp: string): FormTemplateField[] => [
  sellerTyp === '02'
    ? select('companyChoice', '收款账户类型', { options: companyNames, ...kind, clear: false })
    : { type: 'own', name: 'kind', ...kind },
  { type: 'own', name: 'bankInfos' },
  ...sections({
    simple: [text('name', '收款人户名'), cardNo('收款银行卡号'), bankOfCard, collectionCodes],
    checked: { ...named, ...validity },
    checkedElectronic: validity,
  }),
]

function readTerm(licence: Partial<BusinessLicense>, record: object) {
  Object.assign(record, businessTerm(licence))
  return true
}

/** What is different once a purchase is an order. */
const ofOrder: Changes = {
  // A company that has chosen nothing yet is paid on its account.
  收款账户类型: { required: true, rule: optional() },
  ...placeTexts,
  营业执照照片: { mayRead: readTerm },
  法人联系地址: { required: false },
  法人身份证有效期起始日: { label: '身份证有效期起始日' },
  法人身份证有效期到期日: { label: '身份证有效期到期日' },
  联系手机号: { placeholder: '请输入联系电话' },
}

const locked = { disabled: true }

/** The seller himself, once all is known of him: he stays the same person. */
const ofKnownSeller: Changes = {
  收款人身份证人像面: { ocrType: undefined },
  收款人姓名: locked,
  收款人身份证号: locked,
  营业执照照片: locked,
  法人身份证人像面: locked,
  法人身份证国徽面: locked,
}

export function orderPayeeRows(sellerTyp: string, isKnownSeller: boolean) {
  const hasChoice = ['01', '02'].includes(sellerTyp)
  const rows = carPayeeRows(sellerTyp).filter(({ name }) => name !== 'bankInfos' && (name !== 'kind' || hasChoice))
  return changed(changed(rows, ofOrder), isKnownSeller ? ofKnownSeller : {})
}

// Who is paid fees

const firstClassCard = '收款银行卡号(一类卡)'
const feeTexts: Changes = {
  ...placeTexts,
  [firstClassCard]: { placeholder: undefined },
  联系手机号: { placeholder: '请输入法人联系手机号' },
}
const nameAndCard = [text('name', '收款人姓名'), cardNo(firstClassCard)]

/**
 * @param payeeType the company's setting `PAYEE_TYPE`
 * @param ofPartner a partner is paid by card: where the account is need not be known
 */
export function feePayeeRows(payeeType?: string, ofPartner?: boolean): FormTemplateField[] {
  const offered = levelsFor(payeeType)
  const levels = [...new Set([...offered, ...Object.keys(payeeLevels)])]
  const rows = sections({
    complete: complete.map((row) => ({ ...row, required: true })),
    simple: [...nameAndCard, ...(ofPartner ? [bankOfCard] : [...place, collectionCodes])],
    checked: {
      ...named,
      issued: required('请选择身份证有效期起始日'),
      expires: required('请选择身份证有效期到期日'),
      accountNo: carRules.accountNo,
      bank: required('请输入银行卡开户行'),
    },
  })
  return [
    select('level', '收款账户类型', {
      options: levels.map((value) => ({ value, label: payeeLevels[value]![0] })),
      maySelect: offered,
      requiredBy: 'level',
      requiredAtValue: 'COMPLETE',
      clear: false,
    }),
    ...changed(rows, feeTexts),
  ]
}
