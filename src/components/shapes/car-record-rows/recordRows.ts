import type { IconName } from '@/components/parts/car-icon/icons'
import type { Statuses } from '@/dict/statuses'
import type { Amount } from '@/api/amount'
import type { FileRecord } from '@/api/files'
import { formatMoment, moneyText, yuan } from '@/utils/format'
import { codeEntry, type CodeMap } from '@/utils/options'

export interface RecordRow<R = Record<string, unknown>> {
  label: string
  /** field of the record, or what is made of the record; one named …Time or …Date is shown with dashes */
  value?: Extract<keyof R, string> | ((record: R) => unknown)
  /** an amount with thousands separators and two decimals, or a word in its place; a missing one reads "-", since it isn't nothing */
  money?: boolean
  /** an amount as it was sent, after its sign; "-" for none */
  yuan?: boolean
  /** labels of the codes that the value may be */
  codes?: CodeMap
  /** labels and colours of the codes; the value becomes a tag */
  statuses?: Statuses
  /** the value is a list: this field of each entry becomes a tag */
  tags?: string
  /** the value holds file groups: those of this type are shown */
  files?: string
  /** grey text while there is no value */
  placeholder?: string
  /** blue; "点击查看" when there is no value */
  link?: boolean
  bold?: boolean
  /** offers to copy the value */
  copy?: boolean
  /** icon after the value; a row that can be tapped has an arrow unless told otherwise, with "" none */
  icon?: IconName | ''
  shown?: (record: R) => unknown
  /** left out while it has no value, or no file */
  optional?: boolean
  tap?: (record: R) => unknown
}

/** Rows that are shown together. */
export const rowsWhen = <R>(shown: (record: R) => unknown, rows: RecordRow<R>[]) =>
  rows.map((row): RecordRow<R> => ({ ...row, shown: (record) => shown(record) && (!row.shown || row.shown(record)) }))

const isFilled = <R>(row: RecordRow<R>, record: R) =>
  row.files ? filesOf(row, record).length > 0 : Boolean(valueOf(row, record))

export const shownRows = <R>(rows: RecordRow<R>[], record: R) =>
  rows.filter((row) => (!row.shown || row.shown(record)) && (!row.optional || isFilled(row, record)))

export const valueOf = <R>({ value }: RecordRow<R>, record: R) =>
  typeof value === 'function' ? value(record) : value && record[value]

/** The text of a row; zero is one, an empty value isn't. */
export function textOf<R>(row: RecordRow<R>, record: R) {
  const value = valueOf(row, record)
  if (row.money) return moneyText(value) || '-'
  if (row.yuan) return yuan(value as Amount)
  if (row.codes) return codeEntry(row.codes, value) ?? ''
  const plain = typeof value === 'string' || typeof value === 'number' ? String(value) : ''
  const text = typeof row.value === 'string' && /(Time|Date)$/.test(row.value) ? formatMoment(plain) : plain
  return text || (row.link ? '点击查看' : '')
}

export const tagsOf = <R>(row: RecordRow<R>, record: R) =>
  ((valueOf(row, record) ?? []) as Record<string, string>[]).map((entry) => ({ text: entry[row.tags!] }))

export const filesOf = <R>(row: RecordRow<R>, record: R) =>
  ((valueOf(row, record) ?? []) as FileRecord[])
    .filter((group) => group.fileType == row.files)
    .flatMap((group) => group.filePathVoList ?? [])
