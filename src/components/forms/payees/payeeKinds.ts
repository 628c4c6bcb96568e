import type { CarPayee } from '@/api/payee'
import type { NamedNode } from '@/components/controls/car-names-choice/names'
import type { Codes } from '@/dict/types'

/** Who is paid, and how much is known of him. */
export type PayeeKind = Pick<CarPayee, 'kind' | 'level'>

const types: Codes = {
  '01': '售车人本人收款',
  '02': '委托他人收款',
  '03': '委托车商收款',
  '04': '线下收款',
  '05': '企业收款',
  '06': '个人收款',
}
const levels: Codes = { SIMPLE: '简易信息', COMPLETE: '完整信息', COMP: '企业账户' }

export const textOfKind = ({ kind, level = '' }: PayeeKind, names = levels) =>
  [types[kind], names[level]].filter(Boolean).join('-')

interface Choice extends PayeeKind {
  /** as the two columns of the wheel have them */
  names: [string, string]
}

const choice = (kind: string, level: 'SIMPLE' | 'COMPLETE' | 'COMP', name = types[kind]!): Choice => ({
  kind,
  level,
  names: [name, levels[level]!],
})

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
  const offered = personChoices.filter(({ level }) => !isOnly || ['COMP', payeeType].includes(level!))
  const first = new Set(offered.map(({ names }) => names[0]))
  return [...first].map((name) => ({
    name,
    below: offered.filter(({ names }) => names[0] === name).map(({ names }) => ({ name: names[1] })),
  }))
}

export const namesOfKind = ({ kind, level }: PayeeKind) =>
  personChoices.find((choice) => choice.kind === kind && (choice.level === level || !level))?.names

export function kindOfNames([type, known]: string[]): PayeeKind {
  const { kind, level } = personChoices.find(({ names }) => names[0] === type && names[1] === known)!
  return { kind, level }
}

/** Whom a company may have paid for a car, by the codes of that choice. */
export const companyChoices: Record<string, PayeeKind> = {
  '05': { kind: '05', level: 'SIMPLE' },
  '06': { kind: '06', level: 'COMPLETE' },
  '07': { kind: '06', level: 'SIMPLE' },
}
export const companyNames: Codes = { '05': '企业收款', '06': '个人收款-完整信息', '07': '个人收款-简易信息' }

/** The choice that a stored payee stands for. Persons are copied from the frequent payees as somebody else's. */
export const companyChoiceOf = ({ kind, level }: PayeeKind, sellerTyp = '') => {
  if (kind === '06' || (kind === '02' && sellerTyp === '02')) return level === 'COMPLETE' ? '06' : '07'
  return kind === '05' ? '05' : ''
}

/** The kind of a new payee. */
export function firstKind(sellerTyp: string, payeeType = ''): PayeeKind {
  if (sellerTyp === '02') return companyChoices['05']!
  const isComplete = payeeType === 'COMPLETE' || payeeType === 'COM_AND_SIM'
  return { kind: '01', level: isComplete ? 'COMPLETE' : 'SIMPLE' }
}
