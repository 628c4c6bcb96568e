/*
 * Runs the submission of a money form and, when the back end refuses it with a code listed in
 * ways, offers the user two ways on. Other errors are left to useSubmit.
 */
import { useTemplateRef } from 'vue'
import { Refusal } from '@/api/refusal'
import { type Submission, useSubmit } from '@/composables/useSubmit'
import { useTurn } from '@/platform/pages'
import { offerWays, type Ways } from './ways'

interface MoneyForm<Sent, Answer> extends Pick<Submission<Answer, Sent>, 'check' | 'ask' | 'send' | 'after'> {
  send: (sent: Sent) => Promise<Answer>
  /** what the user can do about refusals, by their codes */
  ways: (sent: Sent) => Record<string, Ways>
}

/** Sends the `money-fields` of the page that are called "form". */
export function useMoneyForm<Sent, Answer>({ check, ask, send, after, ways }: MoneyForm<Sent, Answer>) {
  const form = useTemplateRef<{ submit: () => Promise<Sent> }>('form')
  const { busy, submit } = useSubmit()
  const turn = useTurn()

  async function explain(error: unknown, sent: Sent) {
    const found = error instanceof Refusal && ways(sent)[error.code]
    if (found && (await turn())) await offerWays(error.message, found)
  }

  const start = () =>
    submit({
      form: () => form.value,
      check,
      ask,
      // explain isn't awaited: the error goes on to submit at once, while the dialog waits for its
      // turn. Errors of check or ask don't come here.
      send: (sent: Sent) =>
        send(sent).catch((error: unknown) => {
          void explain(error, sent)
          throw error
        }),
      done: '操作成功',
      after,
    })

  return { busy, submit, start }
}
