/*
 * Answers the four requests about drafts: list, detail, save and delete. All of them start from
 * draftsOf, so a user reaches only his own drafts in his present company. Saving overwrites a
 * draft that is found there and otherwise adds a new one.
 */
import { draftDelete, queryDraftDetail, queryDraftList, saveDraft } from '@/api/draft'
import { orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { hasValues, newestFirst, pageOf } from './core/lists'
import { allOwn, newNumber } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { drafts, titleOf } from './sample/drafts'

/**
 * Counts for each draftTyp separately, within one user's drafts in one company.
 */
const limit = 100

/** Drafts are their user's own, in the company for which he wrote them. */
const draftsOf = (caller: Caller) => allOwn(drafts, caller).filter(({ userId }) => userId === caller.user.id)

/**
 * Another user's draft gets the same refusal as one that doesn't exist.
 */
const draftOf = (wanted: string, caller: Caller) =>
  draftsOf(caller).find(({ id }) => id === wanted) ?? refuse('草稿不存在')

// Sorted before it is cut into pages. Overwriting keeps createTime, so an edited draft doesn't
// move to the top.
answer(queryDraftList, ({ draftTyp, relationBizNo, ...page }, caller) => {
  const found = draftsOf(caller).filter(hasValues({ draftTyp, relationBizNo }))
  return pageOf(newestFirst(found, 'createTime'), page)
})

answer(queryDraftDetail, ({ id }, caller) => draftOf(id, caller))

answer(saveDraft, ({ draftId, draftTyp, jsonStr, relationBizNo, remark }, caller) => {
  // The title is made anew at each save, from the form and the order it relates to, if there is
  // one.
  const form = { jsonStr, draftTitle: titleOf(jsonStr, orders.get(relationBizNo ?? '')), relationBizNo }
  // It went with its form, though whoever sent that may not have heard of it.
  const draft = draftsOf(caller).find(({ id }) => id === draftId)
  // The draftTyp stays as it was, and the remark too unless a new one is sent. A relationBizNo
  // that is left out clears the old one.
  if (draft) return void Object.assign(draft, form, { remark: remark ?? draft.remark })
  // Checked only for new drafts: with 100 stored, overwriting still works, while another of that
  // type is refused.
  const others = draftsOf(caller).filter(hasValues({ draftTyp }))
  if (others.length >= limit) refuse(`最多存储${limit}条草稿，请先删除不用的草稿`)
  const owner = { userId: caller.user.id, compId: caller.company.id }
  drafts.add({ id: newNumber('DR'), ...owner, draftTyp, remark, createTime: now(), ...form })
})

answer(draftDelete, ({ id }, caller) => {
  drafts.delete(draftOf(id, caller).id)
})
