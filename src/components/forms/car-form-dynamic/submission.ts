import { failureOf } from '@/components/forms/rules/rules'
import type { FormTemplateField, InputType } from '@/components/forms/template/formTemplate'
import type { FileRecord } from '@/api/files'
import { isFileTypeWithPath } from '@/utils/files/fileGroups'
import { fits } from '@/utils/pattern'
import { converFormTemplate, getRequiredStatus, shownFields, type FormValues } from './formDynamicUtils'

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
function contentOf({ type, name, fileType, frontName, queenName }: FormTemplateField, values: FormValues, key: string) {
  if (type === 'file' || type === 'aloneFile') return isFileTypeWithPath(filesOfForm(values, key), fileType!)
  if (type === 'section') return values[frontName!] && values[queenName!]
  return values[name!]
}

/** The first field that isn't as it must be, and what to say about it. What can't be seen isn't tested. */
export function firstMistake(template: FormTemplateField[], values: FormValues, filesKey: string) {
  for (const field of shownFields(template, values)) {
    const { name, label = '', errorMsg, inputType, regExp, rule } = field
    const failure = rule && failureOf(rule, values[name!])
    if (failure) return { field, message: failure }
    if (rule) continue
    if (getRequiredStatus(field, values) && !contentOf(field, values, filesKey))
      return { field, message: errorMsg || `${label}不能为空` }
    const value = name && values[name]
    const pattern = (inputType && patterns[inputType]) ?? regExp
    if (value && pattern && !fits(value, pattern)) return { field, message: errorMsg || `请输入正确的${label}` }
  }
}

/** The record to send: a copy of the values with the files of all fields that can be seen. */
export function changeFormBeforeSubmit(template: FormTemplateField[], values: FormValues, filesKey: string) {
  const record: FormValues = JSON.parse(JSON.stringify(values))
  const fields = converFormTemplate(template)
  const shown = shownFields(template, values)

  const groups = filesOfForm(record, filesKey)
  const isSent = ({ fileType }: FileRecord) => {
    const isClaimed = (some: FormTemplateField[]) => some.some((field) => field.fileType === fileType)
    return isClaimed(shown) || !isClaimed(fields)
  }
  if (groups?.length) record[filesKey] = groups.filter(isSent)

  // A key may belong to two fields of which one is shown.
  for (const { name, isClear } of fields)
    if (name && isClear && record[name] && !shown.some((field) => field.name === name)) record[name] = null
  return record
}
