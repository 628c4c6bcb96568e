import { nameOf } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { unchecked } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import type { Edits, HolderKind } from './holderKinds'
import type { Holder } from './holderRecord'

type Kind = Pick<HolderKind, 'rows' | 'accountRows' | 'accountPhotos'>

/** The rows of a form in which only the account may be changed. What can't be changed can't be a mistake either. */
export function editableRows({ rows, accountRows, accountPhotos }: Kind, edits: Edits): Field<Holder>[] {
  if (edits !== 'account') return rows
  const isOpen = (row: Field<Holder>) => accountRows.some((one) => nameOf(one) === nameOf(row))
  const locked = { disabled: true, rule: unchecked, required: false }
  return rows.map((row): Field<Holder> => {
    if (row.type === 'tiles')
      return { ...row, tiles: row.tiles.map((tile) => ({ ...tile, disabled: !accountPhotos.includes(tile.fileType) })) }
    return isOpen(row) ? row : { ...row, ...locked }
  })
}
