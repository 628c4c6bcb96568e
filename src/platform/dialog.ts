import { computed, type Ref, shallowReactive } from 'vue'
import { topPage } from './pages/stack'
import { toast } from './toast'

/** An empty text counts as absent. */
export interface ModalOptions {
  title?: string
  content?: string
  /** of the content; centred when absent */
  textAlign?: 'left' | 'center' | 'right'
  /** "取消" when absent */
  cancelText?: string
  cancelColor?: string
  /** false leaves the cancel button out */
  showCancel?: boolean
  /** "确定" when absent */
  confirmText?: string
  confirmColor?: string
  /** label of a third button */
  leaveText?: string
  leaveColor?: string
  /** state of a box "不再提醒", shown when given */
  read?: Ref<boolean>
  /** a field of several lines; the user can't agree while it is empty, and is told so */
  input?: { text: Ref<string>; placeholder: string; missing: string }
  /** a tap beside the dialog cancels it */
  dismissible?: boolean
  /** for callers that don't wait for the result */
  success?: (result: ModalResult) => unknown
}

const errMsg = 'showModal:ok'

const results = {
  cancel: { cancel: true, confirm: false, errMsg },
  confirm: { cancel: false, confirm: true, content: null, errMsg },
  leave: { leave: true, cancel: false, confirm: false, errMsg },
}

export interface ModalResult {
  confirm: boolean
  cancel: boolean
  /** the third button */
  leave?: boolean
}

interface Question {
  options: ModalOptions
  /** the question lies on this page: covered with it and gone with it */
  page: typeof topPage.value
  answer: (result: ModalResult) => void
  answered: boolean
  /** when it came up, in milliseconds since the app was opened */
  askedAt: number
}

/** What the app's dialog shows, or showed last. */
export const modal = shallowReactive<Partial<Question>>({ answered: true })

export const modalShown = computed(() => !modal.answered && modal.page === topPage.value)

export function answerModal(button: keyof typeof results) {
  const { options, answer, answered } = modal
  if (answered) return
  if (button === 'confirm' && options?.input?.text.value.trim() === '') return void toast(options.input.missing)
  close()
  // It may ask the next question at once.
  options?.success?.(results[button])
  answer?.(results[button])
}

/** The way back leads out of the question before it leads off the page. */
function back() {
  answerModal('cancel')
  return false
}

function close() {
  const hooks = modal.page?.hooks.back
  hooks?.splice(hooks.indexOf(back), 1)
  modal.answered = true
}

/**
 * Asks the user. The dialog has gone when the result comes. A new question takes the place of an open one,
 * whose caller goes on as if it had been cancelled.
 */
export const showModal = (options: ModalOptions = {}) =>
  new Promise<ModalResult>((answer) => {
    if (!modal.answered) {
      close()
      modal.answer?.(results.cancel)
    }
    Object.assign(modal, { options, page: topPage.value, answer, answered: false, askedAt: performance.now() })
    modal.page?.hooks.back.push(back)
  })
