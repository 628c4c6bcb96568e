/*
 * Describes the rows of a client's form as data, one list for persons and one for companies. Both
 * lists write to the same record: the name and the two dates hold what is on a person's card or on
 * a company's licence, and the rows for kind and account are shared. Photos fill the rows by way
 * of "fills", which leads from a recognised value to a field of the record.
 */
import type { FrequentCustomer } from '@/api/frequentCustomer'
import type { BusinessLicense } from '@/api/recognition'
import { businessTerm } from '@/components/forms/payees/businessTerm'
import { identityNumber, mobile, optional, required } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { date, documentNo, select, text, tiles } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'
import { personOrCompany } from '@/dict/general'

const fromPaper = { placeholder: '扫描证件一键识别' }
const fromCard = { placeholder: '扫描银行卡一键识别' }
const needsName = { rule: required('请输入姓名') }

const kind: Field<FrequentCustomer> = select('compTyp', '类型', {
  options: personOrCompany,
  clear: false,
  rule: required('请选择类型'),
})

/** For how long the identity card or the licence is valid. */
const validity = (start: { placeholder: string }): Field<FrequentCustomer>[] => [
  date('idCardStDate', '证件有效期起始日', start),
  date('idCardEdDate', '证件有效期到期日', { ...fromPaper, endless: true }),
]

/**
 * A photo of the card fills in the number alone. The bank isn't among its fills, but its row is
 * tied to the number by naming both fields.
 */
const account: Field<FrequentCustomer>[] = [
  text('acctNo', '收款银行卡号', {
    ...fromCard,
    inputType: 'bankCardNo',
    reads: { document: 'bankCard', fills: { bankCardNumber: 'acctNo' } },
    rule: optional(),
  }),
  text('acctBnk', '银行卡开户行', { ...fromCard, account: { number: 'acctNo', bank: 'acctBnk' } }),
]

/** Some licences tell both ends of their term in one text. */
export function splitTerm(licence: Partial<BusinessLicense>) {
  // A text such as "2018年6月2日 至 2038年6月1日" becomes 2018-06-02 and 2038-06-01. If no start is
  // found, as in "长期" alone, the licence stays as it was. The result is true in either case; what
  // counts is the change to the licence.
  const { businessTermStart, businessTermEnd } = businessTerm(licence)
  if (businessTermStart) Object.assign(licence, { validityStartDate: businessTermStart, validity: businessTermEnd })
  return true
}

/**
 * Name and number come from the front of the card, the two dates from its back. The phone number
 * is on neither side and has to be typed.
 */
export const personRows: Field<FrequentCustomer>[] = [
  kind,
  tiles([
    {
      fileType: fileTypes.clientIdFront,
      label: '购车人身份证人像面',
      reads: { document: 'idCardFace', fills: { name: 'name', idCardNo: 'idCard' } },
    },
    {
      fileType: fileTypes.clientIdBack,
      label: '购车人身份证国徽面',
      reads: { document: 'idCardBack', fills: { issueDate: 'idCardStDate', expirationDate: 'idCardEdDate' } },
    },
  ]),
  text('name', '姓名', { ...fromPaper, ...needsName }),
  documentNo('idCard', '身份证号', { ...fromPaper, rule: required('请输入证件号', identityNumber) }),
  text('phone', '联系电话', {
    inputType: 'phone',
    placeholder: '请输入手机号,用于电子签约',
    rule: required('请输入联系电话', mobile),
  }),
  ...validity(fromPaper),
  ...account,
  text('acctBnkPhone', '银行卡绑定手机号', {
    inputType: 'phone',
    maxLength: 11,
    placeholder: '请输入银行卡绑定的手机号',
    rule: optional(),
  }),
]

/**
 * The dates are those of the licence, which splitTerm has put in order. The card of the legal
 * person fills fields of its own, so it doesn't overwrite the company's name, and its back is kept
 * without being read, which leaves the dates alone.
 */
export const companyRows: Field<FrequentCustomer>[] = [
  kind,
  tiles([
    {
      fileType: fileTypes.clientBusinessLicence,
      label: '营业执照',
      reads: {
        document: 'businessLicense',
        fills: {
          unitName: 'name',
          socialCreditCode: 'compCode',
          validityStartDate: 'idCardStDate',
          validity: 'idCardEdDate',
        },
        mayRead: splitTerm,
      },
    },
  ]),
  text('name', '公司名称', { ...fromPaper, ...needsName }),
  documentNo('compCode', '统一社会信用代码', { ...fromPaper, rule: required('请输入统一社会信用代码') }),
  ...validity({ placeholder: '请选择' }),
  tiles([
    {
      fileType: fileTypes.dealerIdFront,
      label: '法人身份证人像面',
      reads: { document: 'idCardFace', fills: { name: 'legalNm', idCardNo: 'legalIdCard' } },
    },
    { fileType: fileTypes.dealerIdBack, label: '法人身份证国徽面' },
  ]),
  text('legalNm', '法人姓名'),
  documentNo('legalIdCard', '法人身份证号'),
  text('legalPhone', '法人联系电话', { inputType: 'anyPhone' }),
  ...account,
]
