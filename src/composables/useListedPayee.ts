import { orNothing } from '@/api/refusal'
import { onShow } from '@/platform/pages'
import { withLoading } from '@/platform/toast'

interface Options {
  /** the field that tells his name */
  name: 'payeeName' | 'receNm'
  /** who may be paid; an answer without a list tells nothing new */
  read: () => Promise<{ id: string; name?: string }[] | null | undefined>
  /** ends when the form has what it begins with */
  arrived: Promise<unknown>
}

/**
 * Keeps the payee of a form as he is listed: since he was chosen he may have got another name, or been replaced. Give
 * `renewPayee` to the submission.
 */
export function useListedPayee(
  form: { recId?: string; payeeName?: string; receNm?: string },
  { name, read, arrived }: Options,
) {
  async function lookAgain() {
    const { recId } = form
    const payees = recId && (await read())
    // Another one may have been chosen meanwhile.
    if (!payees || form.recId !== recId) return
    const payee = payees.find(({ id }) => id == recId)
    if (payee) form[name] = payee.name || form[name]
    else Object.assign(form, { recId: '', [name]: '' })
  }
  onShow(() => orNothing(arrived.then(lookAgain)))

  return { renewPayee: () => withLoading('加载中', lookAgain()) }
}
