/*
 * Describes the form fields of a payee, one list for persons and one for companies. In the list
 * for persons, the chosen kind decides through isByTransfer which fields are required and which
 * are shown at all.
 */
import type { Payee } from '@/api/payee'
import { identityCard } from '@/components/forms/payees/payeeFields'
import type { Field } from '@/components/forms/template/fieldTypes'
import { date, documentNo, select, text } from '@/components/forms/template/fields'

/** Whoever is paid by hand needs no account. */
const isByTransfer = ({ kind = '' }: Payee) => ['01', '02'].includes(kind)
/**
 * For kind 04, or with no kind yet, such a field stays visible but may be left empty.
 */
const needed = { required: isByTransfer }
/**
 * These fields disappear as well when the payee is paid by hand.
 */
const ofPerson = { ...needed, showWhen: isByTransfer }

export const personFields: Field<Payee>[] = [
  select('kind', '收款人类型', {
    options: { '01': '售车人本人收款', '02': '委托他人收款', '04': '线下收款' },
    defaultValue: '01',
    required: true,
  }),
  ...identityCard.map(({ fileType, label, reads }) => ({
    type: 'file' as const,
    fileType,
    label,
    reads,
    max: 1,
    ...ofPerson,
  })),
  text('name', '收款人姓名', { ...needed, errorMsg: '请输入收款人姓名' }),
  documentNo('idCardNo', '收款人身份证号', { ...ofPerson, errorMsg: '请输入收款人身份证号' }),
  date('issued', '身份证有效期起始日', { ...ofPerson, errorMsg: '请选择身份证有效期起始日' }),
  date('expires', '身份证有效期到期日', { ...ofPerson, errorMsg: '请选择身份证有效期到期日' }),
  text('accountNo', '收款银行卡号(一类卡)', { inputType: 'unspaced', ...needed, errorMsg: '请输入一类借记卡' }),
  text('bank', '银行卡开户行', { ...needed, errorMsg: '请输入银行卡开户行' }),
  text('phone', '银行卡绑定手机号', { inputType: 'anyPhone', ...ofPerson, errorMsg: '请输入银行卡绑定手机号' }),
]

/**
 * Apart from the kind, which is preset, nothing is required, so the form can be submitted
 * untouched.
 */
export const companyFields: Field<Payee>[] = [
  select('kind', '收款人类型', { options: { '05': '企业收款' }, defaultValue: '05', required: true }),
  text('name', '收款人名称'),
  text('accountNo', '收款银行卡号', { inputType: 'unspaced' }),
  text('bank', '银行卡开户行'),
]
