import type { DraftTyp } from '@/api/draft'
import { navigateBack, navigateTo, sendAnswer } from '@/platform/pages'
import { toast } from '@/platform/toast'
import type { Route } from '@/routes'
import { readJson } from '@/utils/json'

/** Forms that open on top of the draft box. Every other form has opened the box itself and waits for its answer. */
const formsOnTop: Partial<Record<DraftTyp, { route: `/${Route}`; event: string }>> = {
  '09': { route: '/pages/orderDetail/otherFee/addFeeApply', event: 'draftInfoFee' },
  '10': { route: '/pages/carGroupBuying/index', event: 'draftInfoCarGroup' },
}

export async function openDraft(draftTyp: DraftTyp, draftId: string, jsonStr: string) {
  const form = readJson<object>(jsonStr)
  if (!form) return toast('草稿内容已损坏，无法使用')
  const data = { ...form, draftId }
  const onTop = formsOnTop[draftTyp]
  if (onTop) return navigateTo(onTop.route, { useDraft: 'Y', draftId }, { [onTop.event]: { data } })
  sendAnswer('draftInfo', data)
  await navigateBack()
}
