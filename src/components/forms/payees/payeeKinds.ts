import type { PayeeRecord } from '@/api/payee'
import type { NamedNode } from '@/components/controls/car-names-choice/names'
import type { Codes } from '@/dict/types'

/** Who is paid, and how much is known of him. */
export type PayeeKind = Pick<PayeeRecord, 'sellerRecAcctType' | 'recAcctInfoType'>

const types: Codes = {
  '01': '售车人本人收款',
  '02': '委托他人收款',
  '03': '委托车商收款',
  '04': '线下收款',
  '05': '企业收款',
  '06': '个人收款',
}
const levels: Codes = { SIMPLE: '简易信息', COMPLETE: '完整信息', COMP: '企业账户' }

export const textOfKind = ({ sellerRecAcctType, recAcctInfoType }: PayeeKind, names = levels) =>
  [types[sellerRecAcctType], names[recAcctInfoType]].filter(Boolean).join('-')

interface Choice extends PayeeKind {
  /** as the two columns of the wheel have them */
  names: [string, string]
}

const choice = (
  sellerRecAcctType: string,
  recAcctInfoType: PayeeKind['recAcctInfoType'],
  name = types[sellerRecAcctType]!,
): Choice => ({ sellerRecAcctType, recAcctInfoType, names: [name, levels[recAcctInfoType]!] })

/** Whom a person may have paid for a car. */
const personChoices = [
  choice('01', 'SIMPLE'),
  choice('01', 'COMPLETE'),
  choice('02', 'SIMPLE'),
  choice('02', 'COMPLETE'),
  choice('05', 'COMP', '委托企业收款'),
]

/** The names to choose from. `payeeType` is the company's setting `PAYEE_TYPE`: it may want one level only. */
export function kindNames(payeeType = ''): NamedNode[] {
  const isOnly = payeeType === 'SIMPLE' || payeeType === 'COMPLETE'
  const offered = personChoices.filter(
    ({ recAcctInfoType }) => !isOnly || ['COMP', payeeType].includes(recAcctInfoType),
  )
  const first = new Set(offered.map(({ names }) => names[0]))
  return [...first].map((name) => ({
    name,
    below: offered.filter(({ names }) => names[0] === name).map(({ names }) => ({ name: names[1] })),
  }))
}

export const namesOfKind = (kind: PayeeKind) =>
  personChoices.find(
    (choice) =>
      choice.sellerRecAcctType === kind.sellerRecAcctType &&
      [choice.recAcctInfoType, ''].includes(kind.recAcctInfoType),
  )?.names

export function kindOfNames([type, level]: string[]): PayeeKind {
  const { sellerRecAcctType, recAcctInfoType } = personChoices.find(
    ({ names }) => names[0] === type && names[1] === level,
  )!
  return { sellerRecAcctType, recAcctInfoType }
}

/** Whom a company may have paid for a car, by the codes of that choice. */
export const companyChoices: Record<string, PayeeKind> = {
  '05': { sellerRecAcctType: '05', recAcctInfoType: 'SIMPLE' },
  '06': { sellerRecAcctType: '06', recAcctInfoType: 'COMPLETE' },
  '07': { sellerRecAcctType: '06', recAcctInfoType: 'SIMPLE' },
}
export const companyNames: Codes = { '05': '企业收款', '06': '个人收款-完整信息', '07': '个人收款-简易信息' }

/** The choice that a stored payee stands for. */
export const companyChoiceOf = ({ sellerRecAcctType, recAcctInfoType }: PayeeKind) => {
  if (sellerRecAcctType === '06') return recAcctInfoType === 'COMPLETE' ? '06' : '07'
  return sellerRecAcctType === '05' ? '05' : ''
}

/** The kind of a new payee. */
export function firstKind(sellerTyp: string, payeeType = ''): PayeeKind {
  if (sellerTyp === '02') return companyChoices['05']!
  const isComplete = payeeType === 'COMPLETE' || payeeType === 'COM_AND_SIM'
  return { sellerRecAcctType: '01', recAcctInfoType: isComplete ? 'COMPLETE' : 'SIMPLE' }
}
