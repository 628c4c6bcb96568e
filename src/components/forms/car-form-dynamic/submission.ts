import type { ContractSigner } from '@/api/agreement'
import type { FileRecord } from '@/api/files'
import { failureOf } from '@/components/forms/rules/rules'
import { isComplete } from '@/components/signing/signer-rows/signer'
import type { Field, InputType } from '@/components/forms/template/fieldTypes'
import { isFileTypeWithPath } from '@/utils/files/fileGroups'
import { fits } from '@/utils/pattern'
import { handleSectionChange } from './fieldText'
import {
  converFormTemplate,
  type FormValues,
  getRequiredStatus,
  isOfFiles,
  nameOf,
  shownFields,
} from './formDynamicUtils'

const patterns: Partial<Record<InputType, string>> = {
  money: '^[0-9]+\\.?[0-9]{0,4}$',
  phone: '^1[0-9]{10}$',
  // The last six characters do where only they are at hand.
  vinNo: '^[\\w]{6}([\\w]{11})?$',
  bankCardNo: '^[\\d]{12,30}$',
  idCardNo: '^[\\dXx]{15}([\\dXx]{3})?$',
  number: '^[\\d]+$',
}

const filesOfForm = (values: FormValues, key: string) => values[key] as FileRecord[] | undefined

/** What must be there when the field is required. */
function contentOf<R>(field: Field<R>, values: FormValues, filesKey: string) {
  if (isOfFiles(field)) return isFileTypeWithPath(filesOfForm(values, filesKey), field.fileType)
  if (field.type === 'section') return values[field.frontName] && values[field.queenName]
  const value = values[nameOf(field) ?? '']
  return value || (value === 0 && field.type === 'text' && field.showsZero)
}

/** What is wrong with a field, as the user is told; an empty text when nothing is. */
export function mistakeOf<R>(field: Field<R>, record: object, filesKey: string) {
  const values = record as FormValues
  const { rule, errorMsg } = 'errorMsg' in field || 'rule' in field ? field : {}
  const value = values[nameOf(field) ?? '']
  const { label = '' } = field
  const missing = errorMsg || `${label}不能为空`
  if (field.type === 'customSign')
    return ((value ?? []) as ContractSigner[]).every(isComplete) ? '' : '请完善签约人信息'
  const reversed = field.type === 'section' && handleSectionChange(field, values, 'queenName')
  if (reversed) return reversed
  if (rule) return failureOf(rule, value, missing)
  if (getRequiredStatus(field, values) && !contentOf(field, values, filesKey)) return missing
  const pattern = field.type === 'text' && ((field.inputType && patterns[field.inputType]) ?? field.regExp)
  return value && pattern && !fits(value, pattern) ? errorMsg || `请输入正确的${label}` : ''
}

/** The first field that isn't as it must be, and what to say about it. What can't be seen isn't tested. */
export function firstMistake<R>(template: Field<R>[], values: object, filesKey = 'kvrsFileDtoList') {
  for (const field of shownFields(template, values)) {
    const message = mistakeOf(field, values, filesKey)
    if (message) return { field, message }
  }
}

/** The record to send: a copy of the values with the files of all fields that can be seen. */
export function changeFormBeforeSubmit<R>(template: Field<R>[], values: object, filesKey = 'kvrsFileDtoList') {
  const record: FormValues = JSON.parse(JSON.stringify(values))
  const fields = converFormTemplate(template)
  const shown = shownFields(template, values)

  const groups = filesOfForm(record, filesKey)
  const isSent = ({ fileType }: FileRecord) => {
    const isClaimed = (some: Field<R>[]) => some.some((field) => isOfFiles(field) && field.fileType === fileType)
    return isClaimed(shown) || !isClaimed(fields)
  }
  if (groups?.length) record[filesKey] = groups.filter(isSent)

  // A key may belong to two fields of which one is shown.
  for (const field of fields) {
    const name = 'isClear' in field && field.isClear && nameOf(field)
    if (name && record[name] && !shown.some((other) => nameOf(other) === name)) record[name] = null
  }
  return record
}
