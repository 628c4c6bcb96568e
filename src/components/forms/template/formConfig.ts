import type { FieldConfig } from '@/api/appForm'
import type { FormTemplateField } from './formTemplate'
import { type RuleTable, withRequired } from '../rules/rules'

/**
 * A copy of the template as the company wants it: fields hidden or shown, required or not, with its defaults. While the
 * configuration is unknown every field is shown.
 */
export const configuredTemplate = (template: FormTemplateField[], configs?: FieldConfig[]) =>
  template.flatMap((field): FormTemplateField[] => {
    const config = configs?.find(({ name }) => name === field.name)
    const shown = !configs || (config?.isShow ?? field.defaultShow ?? true)
    const required = config?.isRequired ?? field.required
    return shown ? [{ ...field, required, defaultValue: config?.defaultValue || field.defaultValue }] : []
  })

/** The rules as the company wants them. A field for which it has a default keeps its rule. */
export const configuredRules = <T extends RuleTable>(table: T, configs: FieldConfig[] = []) =>
  withRequired(
    table,
    Object.fromEntries(
      configs.flatMap(({ name, isRequired, defaultValue }) =>
        defaultValue || isRequired == null ? [] : [[name, isRequired]],
      ),
    ),
  )
