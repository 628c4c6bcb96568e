import type { RemarkValues } from '@/api/order'
import type { StandardField, TemplateFields } from '@/api/signing'
import { designedForm, type ServerForm, type ServerFormField } from '@/components/forms/car-form/serverForm'

const standardField = ({ name, key, value }: StandardField, required: boolean): ServerFormField => ({
  __vModel__: key,
  __config__: { tag: 'el-input', label: name, showLabel: true, required, defaultValue: value },
})

const optionalField = ({ __config__, ...field }: ServerFormField): ServerFormField => ({
  ...field,
  __config__: { ...__config__, required: false },
})

/** What a contract template asks for: in fields that every one has, and in a form that was designed for it. */
export function templateForms(
  asked: TemplateFields | null | undefined,
  modTyp?: string,
): Record<'standard' | 'designed', ServerForm> {
  const { conStdFormParams = [], sysForm } = asked ?? {}
  const { fields = [] } = designedForm(sysForm)
  return {
    standard: { fields: conStdFormParams.map((field) => standardField(field, modTyp === 'C01')) },
    designed: { fields: modTyp === 'C01-1' ? fields.map(optionalField) : fields },
  }
}

/** Answers that say something. In the place of the others a form starts with what its template proposes. */
export const filledAnswers = (answers?: RemarkValues | '' | null) =>
  Object.fromEntries(Object.entries(answers || {}).filter(([, answer]) => String(answer ?? '')))
