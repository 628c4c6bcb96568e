import type { CodeMap } from '@/utils/options'

/** What a table holds for a code, compared as a whole text; an unknown code gives an empty text. */
export function codeEntry(table: CodeMap | undefined, code: unknown) {
  const key = String(code ?? '')
  if (table instanceof Map) return table.get(key) ?? ''
  return table && Object.hasOwn(table, key) ? table[key]! : ''
}
