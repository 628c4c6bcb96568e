import type { FieldRule } from 'vant'

/** A field is required, or its text has a length or fits a pattern. */
interface Rule {
  required?: boolean
  minLength?: number
  maxLength?: number
  pattern?: RegExp | string
  /** may name the bounds of a length: {minLength}, {maxLength} */
  errorMessage?: string
}

/** The first rule tells whether the field is required. */
export interface FieldRules {
  rules: [Rule, ...Rule[]]
}

export const required = (errorMessage?: string, ...more: Rule[]): FieldRules => ({
  rules: [{ required: true, errorMessage }, ...more],
})

export const optional = (errorMessage?: string, ...more: Rule[]): FieldRules => ({
  rules: [{ required: false, errorMessage }, ...more],
})

/** The rule of a field that the form leaves to others. Not even the company can require it. */
export const unchecked = optional()

export const length = (minLength: number, maxLength: number, errorMessage: string): Rule => ({
  minLength,
  maxLength,
  errorMessage,
})

export const pattern = (expression: RegExp, errorMessage: string): Rule => ({ pattern: expression, errorMessage })

export const vinLength = length(17, 17, '请输入正确的VIN码')
export const mobile = pattern(/^1[3-9]\d{9}$/, '请输入正确的手机号')
export const identityNumber = pattern(/^(\d{15}|\d{17}[\dXx])$/, '请输入正确的身份证号')

/** A copy of the rule that requires its field, or not. */
export function requiredIf(isRequired: boolean, { rules: [first, ...more] }: FieldRules): FieldRules {
  return { rules: [{ ...first, required: isRequired }, ...more] }
}

/** Neither text nor choice. */
export const isEmpty = (value: unknown) => value == null || value === '' || (Array.isArray(value) && !value.length)

function holds({ minLength = 0, maxLength = Infinity, pattern = '' }: Rule, text: string) {
  return text.length >= minLength && text.length <= maxLength && new RegExp(pattern).test(text)
}

/** The message of the first rule that the value breaks, or an empty text; `standard` where the rule has none. */
export function failureOf({ rules }: FieldRules, value: unknown, standard = '必填项') {
  const text = String(value ?? '')
  // Blanks are no answer to what is required, but no valid one to anything else either.
  const failed = rules.find((rule) => (rule.required && !text.trim()) || (!isEmpty(value) && !holds(rule, text)))
  if (!failed) return ''
  const { errorMessage = standard, minLength, maxLength } = failed
  return errorMessage.replace('{minLength}', String(minLength)).replace('{maxLength}', String(maxLength))
}

const ruleOf = (field: FieldRules): FieldRule => ({
  required: field.rules[0].required,
  message: (value) => failureOf(field, value),
  validator: (value) => !failureOf(field, value),
})

const noRules: FieldRule[] = []
const written = new WeakMap<FieldRules, FieldRule[]>()

/**
 * A field's rules as the form of the kit takes them: `<van-field name="vinNo" :rules="fieldRules(rules.vinNo)" />`.
 * They stay the same list, since the kit draws a field anew for each other one.
 */
export function fieldRules(field?: FieldRules) {
  if (!field) return noRules
  if (!written.has(field)) written.set(field, [ruleOf(field)])
  return written.get(field)!
}
