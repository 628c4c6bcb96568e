import { shallowReactive, watch, type Ref } from 'vue'
import { endpoint, type Method } from '@/api/endpoint'
import { orNothing } from '@/api/refusal'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import type { OptionItem } from '@/dict/types'
import { toast } from '@/platform/toast'
import { boundParameters, type FormValues } from './formDynamicUtils'
import { useChoices } from './useChoices'

type Row = Record<string, unknown>

/** Milliseconds until a change asks again after a refusal, or each letter that is typed would bring its message. */
const refusalPause = 30_000

/** The options that an answer holds. A single choice is kept as text, whatever the row holds. */
function optionsFrom({ type, valueKey, requestInfo }: FormTemplateField, answer: unknown): OptionItem[] {
  const { responseFiled } = requestInfo!
  const rows = (responseFiled ? (answer as Row)[responseFiled] : answer) as Row[] | null | undefined
  const { label, value } = valueKey!
  return (rows ?? []).map((row) => ({
    label: String(row[label] ?? ''),
    value: type === 'select-multiple' ? (row[value] as OptionItem['value']) : String(row[value]),
  }))
}

/** The options of choice fields: from the template, or loaded for the values that the field's request names. */
export function useOptions(fields: Ref<FormTemplateField[]>, formData: FormValues) {
  /** answers of the back end by the question; null while one is on its way */
  const answers = shallowReactive(new Map<string, unknown>())
  /** questions that only a tap asks again for now */
  const refused = new Set<string>()

  function questionOf({ name, isRequestData, requestInfo }: FormTemplateField) {
    if (!isRequestData || !requestInfo) return undefined
    // A list that leaves out what the field itself holds would take away each choice as it is made.
    const bindings = requestInfo.params?.filter(({ valueKey }) => valueKey !== name)
    const { parameters, missing, message = `${missing} 不能为空` } = boundParameters(bindings, fields.value, formData)
    return { parameters, missing, message, key: missing ? '' : requestInfo.requestUrl + JSON.stringify(parameters) }
  }

  /** Loads the options anew. With messages it tells which value must be given first. */
  async function getRenderData(field: FormTemplateField, withMessages = false) {
    const question = questionOf(field)
    if (question?.missing && withMessages) void toast(question.message)
    if (!question?.key) return
    const { key, parameters } = question
    if (!answers.has(key)) answers.set(key, null)
    const { method, requestUrl, isPC } = field.requestInfo!
    const ask = endpoint<object>(`${method.toUpperCase() as Method} ${requestUrl}`, { isPC })
    const answer = await orNothing(ask(parameters).then((data) => data ?? []))
    if (!answers.has(key)) return
    if (answer) {
      answers.set(key, answer)
      dropGone()
    } else if (!answers.get(key)) {
      answers.delete(key)
      refused.add(key)
      setTimeout(() => refused.delete(key), refusalPause)
    }
  }

  /** Asks what is still unknown and forgets what no field wants to know any more. */
  function refresh() {
    const questions = new Map(fields.value.map((field) => [questionOf(field)?.key, field]))
    for (const key of answers.keys()) if (!questions.has(key)) answers.delete(key)
    for (const [key, field] of questions) if (key && !answers.has(key) && !refused.has(key)) void getRenderData(field)
    dropGone()
  }

  /** What the field's options come from; nothing while they aren't known. */
  const sourceOf = (field: FormTemplateField) =>
    field.isRequestData ? answers.get(questionOf(field)?.key ?? '') : field.options?.length && field.options

  function optionsOf(field: FormTemplateField) {
    const answer = answers.get(questionOf(field)?.key ?? '')
    return answer ? optionsFrom(field, answer) : (field.options ?? [])
  }

  const dropGone = useChoices({ fields, formData, sourceOf, optionsOf })
  watch(fields, refresh)

  /** Whether another value must be given before there is anything to choose. */
  const isEarly = (field: FormTemplateField) => Boolean(questionOf(field)?.missing)

  return { optionsOf, isEarly, getRenderData, refresh }
}
