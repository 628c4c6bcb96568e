import { shallowReactive, watch, type Ref } from 'vue'
import { orNothing } from '@/api/refusal'
import type { AskedOptions } from '@/components/forms/template/fieldTypes'
import type { OptionItem } from '@/dict/types'
import { toast } from '@/platform/toast'
import type { AnyRecord } from '@/utils/keys'
import { type AnyField, type FormValues, questionOf } from './formDynamicUtils'
import { type ChoiceField, isChoice, useChoices } from './useChoices'

type Row = Record<string, unknown>
type Asked = AskedOptions<AnyRecord>

/** Milliseconds until a change asks again after a refusal, or each letter that is typed would bring its message. */
const refusalPause = 30_000

const askedBy = ({ options }: ChoiceField) => (options && 'endpoint' in options ? options : undefined)

/** The options that an answer holds. A single choice is kept as text, whatever the row holds. */
const optionsFrom = ({ type }: ChoiceField, { keys: [label, value] }: Asked, rows: Row[]): OptionItem[] =>
  rows.map((row) => ({
    label: String(row[label] ?? ''),
    value: type === 'select-multiple' ? (row[value] as OptionItem['value']) : String(row[value]),
  }))

/** The options of choice fields: from the template, or loaded for the values that the field asks with. */
export function useOptions(fields: Ref<AnyField[]>, formData: FormValues) {
  /** answers of the back end by the question; null while one is on its way */
  const answers = shallowReactive(new Map<string, Row[] | null>())
  /** questions that only a tap asks again for now */
  const refused = new Set<string>()

  function askedNow(field: ChoiceField) {
    const asked = askedBy(field)
    if (!asked) return undefined
    const question = questionOf(asked.query, formData)
    return typeof question === 'string'
      ? { missing: question }
      : { asked, question, key: asked.endpoint.path + JSON.stringify(question) }
  }
  const answerTo = (field: ChoiceField) => answers.get(askedNow(field)?.key ?? '')

  /** Loads the options anew. With messages it tells which value must be given first. */
  async function getRenderData(field: ChoiceField, withMessages = false) {
    const asking = askedNow(field)
    if (asking?.missing && withMessages) void toast(asking.missing)
    if (!asking?.key) return
    const { key, asked, question } = asking
    if (!answers.has(key)) answers.set(key, null)
    const answer = await orNothing(asked.endpoint(question as never) as Promise<Row[]>)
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
    const questions = new Map(fields.value.filter(isChoice).map((field) => [askedNow(field)?.key, field]))
    for (const key of answers.keys()) if (!questions.has(key)) answers.delete(key)
    for (const [key, field] of questions) if (key && !answers.has(key) && !refused.has(key)) void getRenderData(field)
    dropGone()
  }

  /** What the field's options come from; nothing while they aren't known. */
  function sourceOf(field: ChoiceField) {
    if (askedBy(field)) return answerTo(field)
    return Array.isArray(field.options) && field.options.length && field.options
  }

  function optionsOf(field: ChoiceField) {
    const asked = askedBy(field)
    return asked ? optionsFrom(field, asked, answerTo(field) ?? []) : ((field.options ?? []) as OptionItem[])
  }

  const dropGone = useChoices({ fields, formData, sourceOf, optionsOf })
  watch(fields, refresh)

  /** Whether another value must be given before there is anything to choose. */
  const isEarly = (field: ChoiceField) => Boolean(askedNow(field)?.missing)

  return { optionsOf, isEarly, getRenderData, refresh }
}
