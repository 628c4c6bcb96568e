import { type BookkeepingEntry, noteDetail, type SentEntry } from '@/api/bookkeeping'
import { filesOf } from '@/api/files'
import { wanted } from '@/composables/usePageRecord'
import { fileTypes } from '@/dict/fileTypes'
import { emptyTexts } from '@/utils/emptyTexts'
import { groupsFor } from '@/utils/files/fileGroups'
import { dateTime } from '@/utils/format'

/** An entry as the form holds it; a new one has no number yet. */
export type Entry = Omit<BookkeepingEntry, 'id'> & Partial<Pick<BookkeepingEntry, 'id'>>

const names = ['remarks', 'payModId', 'feeAmt', 'carBrand', 'carOrderNo', 'feeId', 'catalogId'] as const

export const newEntry = (car?: Pick<Entry, 'carOrderNo' | 'carBrand'>): Entry => ({
  ...emptyTexts([...names, 'feeAttribute', 'applyId']),
  feeTyp: '',
  dealTime: dateTime(),
  kvrsFileDtoList: groupsFor([fileTypes.bookkeepingProof], []),
  ...car,
})

/** A stored one. All its files are vouchers, whatever they were called where the money has moved. */
export async function storedEntry(id: string): Promise<Entry> {
  const entry = await wanted(noteDetail({ id }))
  const filePathVoList = (entry.kvrsFileDtoList ?? []).flatMap(filesOf)
  return { ...entry, kvrsFileDtoList: [{ fileType: fileTypes.bookkeepingProof, filePathVoList }] }
}

/** What the form sends. A car that was chosen before the fee became a daily one stays behind. */
export const sentEntry = (entry: Entry): SentEntry => ({
  ...entry,
  ...(entry.catalogId === 'DAILY_FEE' && { carOrderNo: '', carBrand: '' }),
})
