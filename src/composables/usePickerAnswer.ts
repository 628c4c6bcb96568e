/*
 * Carries a choice made on a picker page back to the page that opened it. `pick` finds the answer
 * that fits the page's query. A change is submitted after a question, and any other answer is
 * given once, as an event or by writing into the records of the page below, before the picker goes
 * back. Without a fitting answer the picker just goes back.
 */
import { showModal } from '@/platform/dialog'
import { navigateBack, pageBelow, sendAnswer, usePage } from '@/platform/pages'
import { withLoading } from '@/platform/toast'
import { answerFor, type Change, type PickerAnswer, type ToPageResult } from '@/utils/pickerAnswers'
import { useSubmit } from './useSubmit'

/** Hands a choice to whoever opened the picker and goes back. `textOf` gives what the opener's field shows. */
export function usePickerAnswer<Choice>(answers: PickerAnswer<Choice>[], textOf: (choice: Choice) => string) {
  const { query } = usePage()
  const { submit } = useSubmit()
  let answered = false

  function give(answer: Exclude<PickerAnswer<Choice>, { change: unknown }>, choice: Choice) {
    if ('event' in answer) return sendAnswer(answer.event, answer.payload ? answer.payload(choice, query) : choice)
    if ('write' in answer) return writeBelow(answer.write(choice, query))
    const toPageKey = query.toPageKey ?? ''
    const result: ToPageResult = { toPageKey, value: answer.toField(choice), showValue: textOf(choice) }
    sendAnswer(toPageKey, result)
  }

  return async function pick(choice: Choice) {
    const answer = answerFor(answers, query)
    // This returns before `answered` is set, so a user who declines the question can still choose
    // another row.
    if (answer && 'change' in answer) return submit(submissionOf(answer.change(choice, query)))
    if (answered) return
    answered = true
    if (answer) give(answer, choice)
    await navigateBack()
  }
}

function submissionOf({ title, question, send, done }: Change) {
  return {
    check: async () => (await showModal({ title, content: question })).confirm,
    send: () => withLoading('修改中', send()),
    done,
  }
}

type Fields = Record<string, unknown>

/** A page offers a record, a list of them, or a function that takes the values. */
export function writeBelow(records: Record<string, Fields>) {
  const offered = pageBelow() ?? {}
  for (const [name, fields] of Object.entries(records)) {
    const record: unknown = offered[name]
    // For a list the keys of `fields` are row numbers: { 1: { name: 'x' } } changes the second row
    // alone, and a row that doesn't exist is passed over.
    if (typeof record === 'function') record(fields)
    else if (Array.isArray(record)) for (const row in fields) Object.assign(record[Number(row)] ?? {}, fields[row])
    else if (record) Object.assign(record, fields)
  }
}
