import { onMounted } from 'vue'
import { type DraftForm, type DraftTyp, queryDraftDetail, saveDraft } from '@/api/draft'
import { asSent } from '@/api/files'
import { orNothing } from '@/api/refusal'
import { showModal } from '@/platform/dialog'
import { ask, navigateBack, onBack, onRefused, onTitleButton, usePage, useTurn } from '@/platform/pages'
import { getStorage, removeStorage } from '@/platform/storage'
import { withLoading } from '@/platform/toast'
import { readJson } from '@/utils/json'
import { type CopyKey, keepCopy, readCopy } from './formCopy'
import { useChanges } from './useChanges'
import { type Submission, useSubmit } from './useSubmit'

interface DraftOptions<Form> {
  draftTyp: DraftTyp
  /** the order, or pre-sale order, that the form belongs to */
  relationBizNo?: string
  /** the form as it is now, unchecked; nothing while it isn't there yet */
  record: () => Form | null | undefined
  /** what the page loads itself, which would else lie over the draft */
  arrived?: Promise<unknown>
  /** the record that the form changes, as it was stored when the user began: drafts and copies keep it as `stored` */
  base?: () => Form | undefined
  /** lays a draft, or the copy from the phone, over the form; first called when the page has been drawn */
  open: (draft: Form & { stored?: Form }) => unknown
  /** title of the question to whoever leaves a changed form, such as "离开车辆出售"; without it nobody is asked */
  title?: string
  /** where the phone keeps a copy of a changed form, which outlives a killed app */
  copyKey?: CopyKey
  /** saving always adds a draft, also when the form was opened from one */
  alwaysNew?: boolean
  /** closes the form; goes back one page when absent */
  leave?: () => unknown
}

/** Forms that the draft box opens itself; they are handed their draft. */
type FormOnTop = 'pages/orderDetail/otherFee/addFeeApply' | 'pages/carGroupBuying/index'

/**
 * A form that may be put aside: as a draft on the back end, reopened from the draft box, and as a copy on the phone.
 * It takes the place of `useSubmit`: what was sent or saved is neither asked about nor copied any more.
 */
export function useDraft<Form extends object>(options: DraftOptions<Form>) {
  const { draftTyp, relationBizNo, arrived, title, copyKey, alwaysNew, leave = () => navigateBack() } = options
  const page = usePage<FormOnTop>()
  const { query, handedOver } = page

  const record = () => asSent(options.record())
  const withStored = (form: Form) => ({ ...form, stored: asSent(options.base?.()) })

  const changes = useChanges(options.record)

  function settle() {
    changes.settle()
    if (copyKey) removeStorage(copyKey)
  }

  async function open(form: object) {
    await arrived
    await options.open(form as Form & { stored?: Form })
  }

  const mayReplace = async () =>
    !changes.isChanged() || (await showModal({ content: '草稿将替换已填写的内容，确定使用吗？' })).confirm

  /** A form whose reply was lost may have taken its draft with it. */
  let isDraftGone = false

  /** A draft keeps whether its form may have been sent already, which is no value of the form. */
  function openDraft({ isUnsure, ...draft }: DraftForm) {
    settle()
    page.unsure = Boolean(isUnsure)
    isDraftGone = false
    return open(draft)
  }
  onTitleButton(async () => {
    const draft = await ask('/pages/carProcurement/draftList', { draftTyp, relationBizNo })
    if (draft && (await mayReplace())) await openDraft(draft)
  })

  const turn = useTurn()
  /** What the draft box handed over is gone after a reload. Without its draft the form would pass for a new one. */
  async function reopenDraft(draftId: string) {
    const draft = await orNothing(withLoading('加载中', queryDraftDetail({ id: draftId })))
    const form = draft && readJson<object>(draft.jsonStr)
    if (!(await turn())) return
    if (form) openDraft({ ...form, draftId })
    else void navigateBack()
  }

  const { draft } = handedOver
  const copy = copyKey && readCopy(copyKey)
  if (copy && getStorage(copyKey)?.isUnsure) page.unsure = isDraftGone = true
  onMounted(() => {
    if (copy) {
      void open(copy)
      changes.keep()
    } else if (draft) openDraft(draft)
    else if (query.useDraft && query.draftId) void reopenDraft(query.draftId)
  })
  if (copyKey)
    keepCopy(
      copyKey,
      () => {
        const form = changes.isChanged() && record()
        return form ? withStored(form) : undefined
      },
      undefined,
      () => page.unsure,
    )

  onBack(async () => {
    if (!changes.isChanged()) {
      // What still comes in while the page goes is no change of the user's.
      settle()
      return true
    }
    if (!title) return true
    // While the form is being sent, no draft can be stored.
    if (page.sending) return false
    const answer = await showModal({
      title,
      content: '已填写的信息将丢失，或保存至草稿(保存时效为1个月)',
      confirmText: '保存草稿',
      leaveText: '离开',
      leaveColor: '#e74c3c',
    })
    if (answer.confirm) void save()
    if (answer.leave) {
      settle()
      void leave()
    }
    return false
  })

  // Its own hook comes first: nobody is asked while a request is on its way.
  const { busy, submit: send } = useSubmit()

  const submit = <Data, Sent>(submission: Submission<Data, Sent>) =>
    send({
      ...submission,
      after(data: Data) {
        if (!submission.reads) settle()
        return submission.after ? submission.after(data) : leave()
      },
    })

  onRefused(() => (isDraftGone ||= page.unsure))

  function save() {
    const form = record() as Form & { draftId?: string }
    const draftId = alwaysNew || isDraftGone ? '' : form.draftId
    const jsonStr = JSON.stringify({ ...withStored(form), isUnsure: page.unsure || undefined })
    return submit({
      send: () => saveDraft({ draftTyp, draftId, relationBizNo, jsonStr }),
      repeatable: true,
      done: '保存成功',
    })
  }

  return { busy, submit, save }
}
