import type { FieldConfig } from '@/api/appForm'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { isRequired, isShow } from '@/store/permission'
import { type FieldRules, requiredIf, unchecked } from '../rules/rules'
import type { Field, FileField, TextField } from './fieldTypes'

/**
 * How a form reads the flags of a field's entry. "asGiven": a missing one changes nothing; "missingIsNo": a missing one
 * means no; "onlyYes": the company may show and require more than the form does, never less.
 */
export type Reading = 'asGiven' | 'missingIsNo' | 'onlyYes'

function flagOf(flag: boolean | undefined, own: boolean, reading: Reading) {
  if (reading === 'onlyYes') return flag || own
  return flag ?? (reading === 'asGiven' && own)
}

const nameOf = (row: object) => ('name' in row ? String(row.name) : '')

/**
 * The rows as the company wants them: hidden or shown, required or not, with its defaults. While the configuration is
 * unknown every row is shown.
 */
export const configuredTemplate = <R>(
  rows: Field<R>[],
  configs?: FieldConfig[],
  reading: Reading = 'asGiven',
): Field<R>[] =>
  rows.flatMap((row): Field<R>[] => {
    const { defaultShow = true } = row
    const config = configs?.find(({ name }) => name === nameOf(row))
    const shown = config ? flagOf(config.isShow, defaultShow, reading) : defaultShow || !configs
    if (!shown) return []
    if (row.type === 'group') {
      const items = configuredTemplate<R>(row.items, configs, reading) as FileField<R>[]
      return items.length ? [{ ...row, items }] : []
    }
    if (!config) return [row]
    const { required, defaultValue } = row as Partial<TextField<R>>
    // What is required by other values stays so.
    const condition = typeof required === 'function' && required
    return [
      {
        ...row,
        required: flagOf(config.isRequired, required === true, reading) || condition,
        defaultValue: config.defaultValue || defaultValue,
      } as Field<R>,
    ]
  })

/** For who only reads: what the company proposes by now says nothing about what was answered. */
export const withoutPresets = (configs?: FieldConfig[]) =>
  configs?.map((config): FieldConfig => ({ ...config, defaultValue: undefined }))

/** The rule as the company wants it. Read "asGiven", a field for which it has a default keeps its own. */
function configuredRule(rule: FieldRules, config: FieldConfig | undefined, reading: Reading) {
  if (!config || rule === unchecked || (config.defaultValue && reading === 'asGiven')) return rule
  return requiredIf(flagOf(config.isRequired, Boolean(rule.rules[0].required), reading), rule)
}

const isThere = (row: { name?: string; defaultShow?: boolean }, configs?: FieldConfig[]) =>
  row.defaultShow === undefined || isShow(configs, nameOf(row), row.defaultShow)

/** The tiles that the company shows, marked as it wants them. */
export const configuredTiles = <T extends Pick<PhotoSlot, 'name' | 'defaultShow' | 'required'>>(
  tiles: T[],
  configs?: FieldConfig[],
) =>
  tiles
    .filter((tile) => isThere(tile, configs))
    .map((tile) => ({ ...tile, required: isRequired(configs, nameOf(tile), tile.required) }))

/**
 * The rows of a form whose checks are rules. The company decides whether rows and tiles are shown that have a
 * `defaultShow`, what the rules require, and which tiles are marked. A field that is marked without being required by
 * its rule stays so unless the company says otherwise.
 */
export const ruledTemplate = <R>(rows: Field<R>[], configs?: FieldConfig[], reading: Reading = 'asGiven'): Field<R>[] =>
  rows
    .filter((row) => isThere(row, configs))
    .map((row): Field<R> => {
      if (row.type === 'tiles') return { ...row, tiles: configuredTiles(row.tiles, configs) }
      if (!('rule' in row || 'required' in row)) return row
      const config = configs?.find(({ name }) => name === nameOf(row))
      return {
        ...row,
        required: row.required && isRequired(configs, nameOf(row), true) ? row.required : false,
        rule: row.rule && configuredRule(row.rule, config, reading),
      } as Field<R>
    })
