import { fieldRules, type FieldRules } from '@/components/forms/rules/rules'
import type { FileRecord } from '@/api/files'
import { isFileTypeWithPath } from '@/utils/files/fileGroups'
import { readPattern } from '@/utils/pattern'
import type { FormValues } from '../car-form-dynamic/formDynamicUtils'
import { writeMoment } from './moments'
import { isShown, isStaffMark, isWanted, type FormField } from './serverForm'

export const filesOfForm = (values: FormValues) => values.formFileRespVoList as FileRecord[] | undefined

/** What the field must hold, in the words of its designer. */
export function rulesOf({ tag, label, required, regList = [] }: FormField) {
  const patterns = regList
    .filter(({ pattern }) => !isStaffMark(pattern))
    .map(({ pattern, message }) => ({
      pattern: readPattern(pattern.replace(/^\/(.*)\/$/s, '$1')),
      errorMessage: message || `请输入正确的${label}`,
    }))
  const digits = tag === 'el-input-number' ? [{ pattern: /^[0-9]*$/, errorMessage: '只能输入数字' }] : []
  const rules: FieldRules['rules'] = [{ required, errorMessage: `请输入${label}` }, ...patterns, ...digits]
  return fieldRules({ rules })
}

/** What the rules of the field don't cover: missing files and the number of choices. */
export function fieldProblem({ key, control, label, required, min, max, errorMsg }: FormField, values: FormValues) {
  if (control === 'upload') {
    const missing = required && !isFileTypeWithPath(filesOfForm(values), key)
    return missing ? errorMsg || `${label}不能为空` : ''
  }
  if (control !== 'checkbox') return ''
  const count = [values[key] ?? []].flat().length
  if (max && count > Number(max)) return errorMsg || `${label}最多选择${max}个`
  if (min && count < Number(min)) return errorMsg || `${label}最少选择${min}个`
  return ''
}

/** The first thing that the rules of single fields don't cover, or an empty text. */
export const problemOf = (fields: FormField[], values: FormValues) =>
  fields
    .filter((field) => isShown(field, values))
    .map((field) => fieldProblem(field, values))
    .find(Boolean) ?? ''

/**
 * The record to send: dates in their format, and the files of every upload that isn't ruled out.
 * @param stored what was entered before; an answer that is still the same stays as it was written
 */
export function finishedRecord(fields: FormField[], values: FormValues, stored?: FormValues | null): FormValues {
  const record: FormValues = JSON.parse(JSON.stringify(values))
  for (const { key, control, format } of fields) {
    const value = record[key]
    if (control === 'date' && typeof value === 'string' && value !== stored?.[key])
      record[key] = writeMoment(value, format)
  }

  const groups = filesOfForm(record)
  if (!groups?.length) return record
  const sent = groups.filter(({ fileType }) => {
    const field = fields.find(({ key }) => key === fileType)
    return !field || isWanted(field, values)
  })
  return { ...record, formFileDtoList: sent }
}
