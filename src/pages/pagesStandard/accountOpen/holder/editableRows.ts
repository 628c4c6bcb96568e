import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import type { Edits, HolderKind } from './holderKinds'

type Kind = Pick<HolderKind, 'rows' | 'accountRows' | 'accountPhotos'>

/** The rows of a form in which only some may be changed. What can't be changed can't be a mistake either. */
export function editableRows({ rows, accountRows, accountPhotos }: Kind, edits: Edits): FormTemplateField[] {
  if (edits === 'all') return rows
  const isOpen = ({ name }: FormTemplateField) => edits === 'account' && accountRows.some((row) => row.name === name)
  const locked = { disabled: true, rule: undefined, required: false }
  return rows.map((row): FormTemplateField => {
    if (row.tiles && edits === 'account')
      return { ...row, tiles: row.tiles.map((tile) => ({ ...tile, disabled: !accountPhotos.includes(tile.fileType) })) }
    return isOpen(row) ? row : { ...row, ...locked }
  })
}
