import type { CompanyInfo } from '@/api/recognition'

interface Line {
  text: string
  /** what stands after the first colon, up to the next */
  value: string | null
}

type Field = Exclude<keyof CompanyInfo, 'raw' | 'parsed'>
type Found = { [Name in Field]?: string | null }

const as =
  (field: Field) =>
  ({ value }: Line): Found => ({ [field]: value })

/** What wasn't found leaves what an earlier line has told. */
const told = (found: Found): Found => Object.fromEntries(Object.entries(found).filter(([, value]) => value))

/** Cuts off the number at the end of a value: the first pattern that fits finds it. */
function cut(value: string | null, ...patterns: RegExp[]) {
  const end = patterns.map((pattern) => value?.match(pattern)?.[0]).find(Boolean) ?? ''
  return [value?.slice(0, value.length - end.length).trim(), end]
}

function bankAndNumber({ value }: Line) {
  const [bankName, bankNumber] = cut(value, /\d+$/)
  return { bankInfo: value, ...told({ bankName, bankNumber }) }
}

const accountNumber = /^(\d{12}|\d{15,21}|\d{4}-\d{4}-\d{4}-\d{4,7})$/

function account({ value }: Pick<Line, 'value'>) {
  const digits = value?.replace(/[^\d-]/g, '') ?? ''
  return accountNumber.test(digits) ? { bankAccount: digits } : {}
}

function bankAndAccount({ value }: Line) {
  const [bankName, digits = ''] = cut(value, /[\d-]+$/)
  return { ...told({ bankName }), ...account({ value: digits }) }
}

const mobile = /1[3-9]\d{9}$/
/** With an area code that exists: the address before it may end in digits, too. */
const landline = /(010|02\d|0[3-9]\d\d)[-\s]?\d{7,8}$/

function addressAndPhone({ value }: Line) {
  const [address, phone] = cut(value, mobile, landline, /\d{3,4}[-\s]?\d{7,8}$/)
  return told({ address, phone })
}

/** What stands after one label, up to the other if that follows in the same line. */
const between = (text: string, label: string, other: string) =>
  text.match(new RegExp(`${label}(?:(?!${other})[^:：])*[:：](.*?)(?:(?:公司|单位|联系)?${other}[:：]|$)`))?.[1]?.trim()

const addressOrPhone = ({ text }: Line) =>
  told({ address: between(text, '地址', '电话'), phone: between(text, '电话', '地址') })

/** What is read from a line by its label: the first that fits. */
const rules: [label: RegExp, read: (line: Line) => Found][] = [
  [/开户(银)?行.*(账号|账户|卡号)/, bankAndAccount],
  [/开户银行/, as('bankName')],
  [/银行行号/, as('bankNumber')],
  [/开户行及行号/, bankAndNumber],
  [/开户行/, as('bankName')],
  [/行号/, as('bankNumber')],
  [/单位名称|^(?!.*(识别号|地址|银行|电话)).*名称/, as('companyName')],
  [/纳税人识别号|税号|统一社会信用代码/, as('taxNumber')],
  [/地址.*电话/, addressAndPhone],
  [/地址|电话/, addressOrPhone],
  [/邮箱/, as('email')],
  [/网站/, as('website')],
  [/经营范围/, as('businessScope')],
  [/银行账户|账号|卡号/, account],
  [/(公司|单位)(全称)?$|抬头$/, as('companyName')],
]

function read(row: string): Found {
  const text = row.trim().replaceAll(' ', '')
  const [label = '', value] = text.split(/[:：]/)
  // A line without a colon has no label, and tells nothing.
  if (value === undefined) return {}
  const rule = rules.find(([words]) => words.test(label))
  return rule?.[1]({ text, value: value.trim() || null }) ?? {}
}

const nothing: Record<Field, null> = {
  companyName: null,
  taxNumber: null,
  address: null,
  phone: null,
  email: null,
  website: null,
  businessScope: null,
  bankName: null,
  bankNumber: null,
  bankAccount: null,
  bankInfo: null,
}

/** Reads pasted text whose lines each begin with a label. Later lines win. */
export function parseDetailedCompanyInfo(text: string): CompanyInfo {
  const company: Record<Field, string | null> = Object.assign({ ...nothing }, ...text.split('\n').map(read))
  return { ...company, raw: text, parsed: Boolean(company.companyName) }
}
