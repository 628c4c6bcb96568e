import type { Field } from '../template/fieldTypes'
import { type FieldRules, optional, requiredIf } from './rules'

const kinds = ['text', 'select', 'select-search', 'select-multiple', 'to-page', 'date-picker', 'car-color']

/** "请输入表显里程", "请选择车辆颜色": the label without its unit. */
const request = ({ type, label = '' }: { type: string; label?: string }) =>
  `请${type === 'text' ? '输入' : '选择'}${label.replace(/\(.*\)$/, '')}`

/**
 * The rows of a form that is checked by rules alone. One without a rule gets its own: required or not, as it says, with
 * a message that names its label.
 */
export const ruledByLabel = <R>(rows: Field<R>[]): Field<R>[] =>
  rows.map((row) => {
    const { required, rule } = row as { required?: unknown; rule?: FieldRules }
    if (rule || typeof required === 'function' || !kinds.includes(row.type)) return row
    return { ...row, required: undefined, rule: requiredIf(Boolean(required), optional(request(row))) } as Field<R>
  })
