import type { FieldConfig } from '@/api/appForm'
import { isRequired, isShow } from '@/store/permission'
import { optional, type RuleTable, withRequired } from '../rules/rules'
import type { FormTemplateField } from './formTemplate'
import { tradeParty } from './tradeFields'

/**
 * How a form reads the flags of a field's entry. "asGiven": a missing one changes nothing; "missingIsNo": a missing one
 * means no; "onlyYes": the company may show and require more than the form does, never less.
 */
export type Reading = 'asGiven' | 'missingIsNo' | 'onlyYes'

function flagOf(flag: boolean | undefined, own: boolean, reading: Reading) {
  if (reading === 'onlyYes') return flag || own
  return flag ?? (reading === 'asGiven' && own)
}

/**
 * The template as the company wants it: fields hidden or shown, required or not, with its defaults. While the
 * configuration is unknown every field is shown.
 */
export const configuredTemplate = (
  template: FormTemplateField[],
  configs?: FieldConfig[],
  reading: Reading = 'asGiven',
): FormTemplateField[] =>
  template
    .map((field) => (field.type === 'to-trade-page' ? { ...field, ...tradeParty } : field))
    .flatMap((field) => {
      const items = field.items && configuredTemplate(field.items, configs, reading)
      const { defaultShow = true, required = false, defaultValue } = field
      const config = configs?.find(({ name }) => name === field.name)
      const shown = config ? flagOf(config.isShow, defaultShow, reading) : defaultShow || !configs
      if (!shown || items?.length === 0) return []
      if (!config) return { ...field, items }
      return {
        ...field,
        required: flagOf(config.isRequired, required, reading),
        defaultValue: config.defaultValue || defaultValue,
      }
    })

/** The rules as the company wants them. Read "asGiven", a field for which it has a default keeps its rule. */
export const configuredRules = <T extends RuleTable>(
  table: T,
  configs: FieldConfig[] = [],
  reading: Reading = 'asGiven',
) =>
  withRequired(
    table,
    Object.fromEntries(
      configs
        .filter(({ name, defaultValue }) => table[name] && !(defaultValue && reading === 'asGiven'))
        .map(({ name, isRequired }) => [name, flagOf(isRequired, Boolean(table[name]!.rules[0].required), reading)]),
    ),
  )

const unchecked = optional()

/**
 * The template with the rules that a table holds for its fields; one that has none there isn't checked. The company
 * decides whether fields and tiles are shown that have a `defaultShow`, and which tiles are marked. A field that is
 * marked without a rule stays so unless the company says otherwise.
 */
export function ruledTemplate(template: FormTemplateField[], rules: RuleTable, configs?: FieldConfig[]) {
  const isThere = ({ name = '', defaultShow }: Pick<FormTemplateField, 'name' | 'defaultShow'>) =>
    defaultShow === undefined || isShow(configs, name, defaultShow)

  return template.filter(isThere).map((field): FormTemplateField => ({
    ...field,
    required: field.required && isRequired(configs, field.name ?? '', true),
    rule: rules[field.name ?? ''] ?? unchecked,
    tiles: field.tiles?.filter(isThere).map((tile) => ({
      ...tile,
      required: isRequired(configs, tile.name ?? '', tile.required),
    })),
  }))
}
