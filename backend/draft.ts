import { draftDelete, queryDraftDetail, queryDraftList, saveDraft } from '@/api/draft'
import { answer, refuse } from './core/answer'
import { newNumber, pageOf } from './core/records'
import { now } from './core/time'
import { type Draft, drafts, titleOf } from './sample/drafts'

const limit = 100

function draftOf(id: string, userId: string): Draft {
  const draft = drafts.get(id)
  return draft?.userId === userId ? draft : refuse('草稿不存在')
}

answer(queryDraftList, ({ draftTyp, relationBizNo, ...page }, { user: { id: userId } }) => {
  const found = drafts.filter(
    (draft) =>
      draft.userId === userId &&
      draft.draftTyp === draftTyp &&
      (!relationBizNo || draft.relationBizNo === relationBizNo),
  )
  return pageOf(
    found.toSorted((a, b) => b.createTime.localeCompare(a.createTime)),
    page,
  )
})

answer(queryDraftDetail, ({ id }, { user: { id: userId } }) => draftOf(id, userId))

answer(saveDraft, ({ draftId, draftTyp, jsonStr, relationBizNo, remark }, { user: { id: userId } }) => {
  const form = { jsonStr, draftTitle: titleOf(jsonStr), relationBizNo }
  if (draftId) {
    const draft = draftOf(draftId, userId)
    Object.assign(draft, form, { remark: remark ?? draft.remark })
    return
  }
  const others = drafts.filter((draft) => draft.userId === userId && draft.draftTyp === draftTyp)
  if (others.length >= limit) refuse(`最多存储${limit}条草稿，请先删除不用的草稿`)
  drafts.add({ id: newNumber('DR'), userId, draftTyp, remark, createTime: now(), ...form })
})

answer(draftDelete, ({ id }, { user: { id: userId } }) => {
  drafts.delete(draftOf(id, userId).id)
})
