import { feeDirections } from '@/dict/fees'
import { newNumber, Records } from '../core/records'
import type { Entry } from './entries'
import { lineOf } from './journal'

/** Journals that somebody wanted as a table. Whoever has the address of one can read it for thirty days. */
const journals = new Records<{ key: string; text: string; until: number }>('key')

/** Quotes what would end a cell, and keeps a table program from reading a text as a formula. */
const cell = (value: unknown) =>
  `"${String(value ?? '')
    .replace(/^(?=[=+\-@\t\r\n])/, "'")
    .replaceAll('"', '""')}"`

export function exportJournal(entries: Entry[]) {
  const head = ['时间', '收/支', '费用项目', '金额', '方式', '备注', '车架号']
  const rows = entries.map((entry) => {
    const { dealTime, feeTyp, feeNm, feeAmt, payMod, remarks, vinNo } = lineOf(entry)
    return [dealTime, feeDirections[feeTyp], feeNm, feeAmt, payMod, remarks, vinNo]
  })
  const text = [head, ...rows].map((row) => row.map(cell).join(',')).join('\r\n')
  const { key } = journals.add({
    key: `${newNumber('LS')}${crypto.randomUUID()}`,
    text,
    until: Date.now() + 30 * 86_400_000,
  })
  return `/documents/journals/${key}.csv`
}

export const journalOf = (key: string) => {
  const found = journals.get(key)
  return found && found.until > Date.now() ? found.text : undefined
}
