import { ref } from 'vue'
import { orNothing, Refusal } from '@/api/refusal'
import { type ModalOptions, showModal } from '@/platform/dialog'
import { navigateBack, onBack, topPage, usePage, useTurn } from '@/platform/pages'
import { runHooks } from '@/platform/pages/stack'
import { message, toast, withLoading } from '@/platform/toast'
import { useChanges } from './useChanges'
import { useReadAgain } from './useReadAgain'
import { useUnsentFiles } from './useUnsentFiles'

export interface Submission<Data, Sent = void> {
  /** gives the form whose record is sent, nothing while it loads; the form itself tells what is missing or wrong */
  form?: () => { submit: () => Promise<unknown> } | null | undefined
  /** looks at what the form leaves to the page; false stops here, it has told the user why */
  check?: () => boolean | Promise<boolean>
  /** question to which the user must agree first, or how it reads once all has been checked */
  ask?: string | ModalOptions | (() => string | ModalOptions)
  /** brings what others have stored since into the form, which then gives its record once more; last of all before it is sent */
  renew?: () => Promise<unknown>
  /** gets the record of the form */
  send: (record: Sent) => Promise<Data>
  /** only asks the back end, so that a reply that is lost or comes too late leaves nothing to look after */
  reads?: boolean
  /** may be sent twice without harm, as a draft */
  repeatable?: boolean
  /** said once the back end has taken it */
  done?: string
  /** what follows on success, in place of going back */
  after?: (data: Data) => unknown
}

export type Submit = ReturnType<typeof useSubmit>['submit']

const noReply = '上次提交未收到回复，可能已成功。'
const sendAgain = `${noReply}核对后仍要再次提交？`

/** An own question is asked alone, and tells what the user has to know besides. */
function questionOf(ask: Submission<unknown>['ask'], isUnsure: boolean): ModalOptions | undefined {
  const own = typeof ask === 'function' ? ask() : ask
  if (!own) return isUnsure ? { content: sendAgain } : undefined
  const options = typeof own === 'string' ? { content: own } : own
  return isUnsure ? { ...options, content: [noReply, options.content].filter(Boolean).join('\n') } : options
}

interface Options {
  /** the page is covered while a request is on its way, since no button of a form shows it */
  covered?: boolean
  /**
   * what the user can change, for a form that is kept nowhere until it is sent: once he has, he is asked before he
   * leaves. Nothing while there is nothing to lose.
   */
  unsent?: () => object | false | null | undefined
}

/**
 * Sends what the user entered: check, send, say so, go back. All submissions of a page share one lock,
 * from the first tap until the page has gone or the submission has failed.
 */
export function useSubmit({ covered, unsent }: Options = {}) {
  const page = usePage()
  /** a request is on its way, or what follows it */
  const busy = ref(false)
  let unanswered = false
  const turn = useTurn()
  const readAgain = useReadAgain()
  const isOnTop = () => topPage.value?.id === page.id
  const mayGoWithoutFiles = useUnsentFiles()
  const changes = unsent && useChanges(unsent)

  onBack(async () => {
    // What follows the reply would happen to the page below.
    if (unanswered) return false
    if (!unsent?.() || !changes?.isChanged()) return true
    // It could go out while the user is asked.
    if (page.sending) return false
    const state = page.unsure ? '可能已提交' : '还未提交'
    return (await showModal({ content: `填写的内容${state}，离开后将丢失，确定离开吗？` })).confirm
  })

  async function submit<Data, Sent>(submission: Submission<Data, Sent>) {
    if (page.sending) return
    page.sending = true
    try {
      await orNothing(run(submission))
    } finally {
      page.sending = busy.value = unanswered = false
    }
  }

  async function run<Data, Sent>(submission: Submission<Data, Sent>) {
    const { form, check, ask, renew, send, reads, repeatable, done, after = () => navigateBack() } = submission
    // A picker may still be on top that has just given its answer.
    const startedHere = isOnTop()
    const filledIn = form?.()
    if (form && !filledIn) return
    let record: unknown
    let isReady = false
    try {
      record = await filledIn?.submit()
      isReady = !check || (await check())
    } finally {
      if (!isReady) void runHooks(page.hooks.tried)
    }
    // Nobody is asked about a page that he has left, or covered, while it was being checked.
    if (!isReady || !(await turn())) return
    if (!reads && !(await mayGoWithoutFiles())) return
    const isHarmless = reads || repeatable
    const isUnsure = !isHarmless && page.unsure
    const question = questionOf(ask, isUnsure)
    if (question && !(await showModal(question)).confirm) return
    if (renew) {
      // What others have stored is no change of the user's.
      const isChanged = changes?.isChanged()
      await renew().finally(() => isChanged || changes?.settle())
      record = await filledIn?.submit()
    }
    // The user has been told and has decided.
    if (isUnsure) page.unsure = false
    // Nothing is sent from a page that was left while it was still being checked.
    if (!(await turn())) return
    busy.value = true
    unanswered = !reads
    // What was said before would read like the answer.
    message.show = false
    const wasUnsure = page.unsure
    // The app may be closed before a reply comes.
    if (!isHarmless) page.unsure = true
    const sending = send(record as Sent)
    const data = await (covered ? withLoading('加载中', sending, page.id) : sending).catch((error: unknown) => {
      if (reads) throw error
      if (error instanceof Refusal && error.reason.lost) {
        error.message += '，可能已提交，请先核对'
        error.duration = 5000
      } else page.unsure = wasUnsure
      // Somebody else may have been faster, or the change was made although no reply came.
      void readAgain()
      throw error
    })
    // What follows is meant for this page, but the user may have opened another one on top. What he merely asked for
    // has lost its point then.
    if (reads && startedHere ? !isOnTop() : !(await turn())) return
    unanswered = false
    page.unsure = wasUnsure
    if (!reads) changes?.settle()
    if (done) void toast(done)
    await after(data)
  }

  return { busy, submit }
}
