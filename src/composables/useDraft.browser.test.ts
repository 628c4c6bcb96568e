/*
 * Drives a small sale form on `useDraft` through its buttons in a real browser. What becomes of
 * the form is read in three places: the sample back end's `drafts`, the phone's copy under
 * `copyKey`, and the calls of the mock `send`. A page is laid below first, so that going back has
 * somewhere to end. `send` is shared by the whole module, so a test that counts its calls depends
 * on what ran before it, unless it clears the mock.
 */
import { type Component, defineComponent, h, onBeforeUnmount, reactive, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { drafts } from '@backend/sample/drafts'
import { answerInstead, openApp, openView } from '@tests/app'
import { opens } from '@tests/form'
import { queryDraftDetail, saveDraft } from '@/api/draft'
import { Refusal } from '@/api/refusal'
import CarFormDynamic from '@/components/forms/car-form-dynamic/car-form-dynamic.vue'
import type { FormOf } from '@/components/forms/car-form-dynamic/form'
import type { AnyField, FormValues } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { text } from '@/components/forms/template/fields'
import { navigateTo, reLaunch, topPage } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { getStorage } from '@/platform/storage'
import { useDraft } from './useDraft'
import type { Submission } from './useSubmit'

const copyKey = 'carGroup-form'
const template: AnyField[] = [text('name', '姓名'), text('remark', '备注')]
const send = vi.fn(async () => undefined)

/** A sale form that lies on another page. */
const saleForm = (submission: Partial<Submission<undefined>>) =>
  defineComponent(() => {
    const form = ref<FormOf<FormValues>>()
    const { submit, save } = useDraft({
      draftTyp: '07',
      relationBizNo: 'CO1',
      title: '离开车辆出售',
      copyKey,
      // Until the form has been drawn its ref is empty and this gives nothing, which `useDraft`
      // takes as no record yet.
      record: () => form.value?.noSubmit(),
      open: (draft) => form.value!.setFormDataValue(draft),
    })
    return () => [
      h(CarFormDynamic as Component, { ref: form, formTemplate: template }),
      h('button', { onClick: save }, '保存并返回'),
      h('button', { onClick: () => submit({ form: () => form.value, send, ...submission }) }, '提交'),
    ]
  })

const enter = () => navigateTo('/pages/sellEdit/index')
const name = page.getByRole('textbox', { name: '姓名' })
/**
 * `exact` keeps "返回" from matching "保存并返回" as well. Where several buttons share a name, `last`
 * takes the one furthest down the document.
 */
const tap = (label: string) => page.getByRole('button', { name: label, exact: true }).last().click()
const question = page.getByText('离开车辆出售')
const left = () => opens('pages/uiDemo/uiDemo')
const ofOrder = () => drafts.filter(({ relationBizNo }) => relationBizNo === 'CO1')

async function openSale(submission: Partial<Submission<undefined>> = {}) {
  await openView(() => '下面的页面')
  setView('pages/sellEdit/index', saleForm(submission))
  await enter()
  await expect.element(name).toBeVisible()
}

/** Sends the form again after a lost reply, of which the user is told first. */
async function sendOnceMore() {
  await tap('提交')
  await expect.element(page.getByText(/^上次提交未收到回复/)).toBeVisible()
  // One call so far, the one without a reply: the question has to come before the second request,
  // not after it.
  expect(send).toHaveBeenCalledOnce()
  await tap('确定')
  await left()
}

test('only a changed form asks before it is left, and stays until its draft is saved', async () => {
  // This `send` takes the place of the shared mock and never settles, so the page is left while
  // its request is still open.
  await openSale({ reads: true, send: () => new Promise(() => {}) })
  // Not even an answer that is still to come holds the others.
  await tap('提交')
  await tap('返回')
  await left()

  await enter()
  await name.fill('黄志强')
  await tap('返回')
  // Cancelling is neither `confirm` nor `leave`, so the back hook returns false and the form stays
  // as it was.
  await tap('取消')
  await expect.element(question).not.toBeInTheDocument()
  // Only the next request is refused, which is the saving of the draft. The copy on the phone must
  // survive that, since `settle` runs only after a successful sending.
  vi.spyOn(window, 'fetch').mockResolvedValueOnce(Response.json({ code: 'APP1', msg: '草稿已满' }))
  await tap('返回')
  await tap('保存草稿')
  await expect.element(page.getByText('草稿已满')).toBeVisible()
  await expect.poll(() => getStorage(copyKey)?.data.name).toBe('黄志强')

  await tap('保存并返回')
  await expect.element(page.getByText('保存成功')).toBeVisible()
  await left()
  expect(ofOrder().map(({ jsonStr }) => JSON.parse(jsonStr))).toMatchObject([{ name: '黄志强' }])
  expect(getStorage(copyKey)).toBeUndefined()
})

test('a draft takes the place of what was typed, is opened unchanged and saved over itself', async () => {
  await openSale()
  // Stored past the form, so that the draft box has something to offer while the form itself holds
  // other text.
  await saveDraft({ draftTyp: '07', relationBizNo: 'CO1', jsonStr: '{"name":"黄志强"}' })
  await name.fill('李雷')
  await tap('草稿箱')
  await expect.poll(() => getStorage(copyKey)?.data.name).toBe('李雷')
  await tap('使用')
  await tap('取消')
  await expect.element(name).toHaveValue('李雷')
  await tap('草稿箱')
  await tap('使用')
  await tap('确定')
  await expect.element(name).toHaveValue('黄志强')
  // Opening the draft has called `settle`, and this very click takes the drafted values as found.
  // Nothing differs from them, so no question appears.
  await tap('返回')
  await left()
  expect(getStorage(copyKey)).toBeUndefined()

  await enter()
  await tap('草稿箱')
  // Nothing has been typed since the page was entered, so the draft is laid over the form without
  // the question that came above.
  await tap('使用')
  await expect.element(name).toHaveValue('黄志强')
  await name.fill('黄志伟')
  await tap('返回')
  await tap('保存草稿')
  await left()
  // The opened draft brought its `draftId` along and `save` sends it again: one entry with the new
  // name, not two.
  expect(ofOrder().map(({ jsonStr }) => JSON.parse(jsonStr).name)).toEqual(['黄志伟'])
})

test('a form that was never saved comes back from the phone, until it is sent or given up', async () => {
  await openSale()
  await name.fill('黄志强')
  // This drops the page without the question that going back would ask, so the copy stays on the
  // phone.
  await reLaunch('/pages/uiDemo/uiDemo')
  await enter()
  await expect.element(name).toHaveValue('黄志强')
  // Nothing was typed on this visit, yet the question comes: a restored copy counts as changed
  // from the start through `keep`.
  await tap('返回')
  await tap('离开')
  await left()
  expect(getStorage(copyKey)).toBeUndefined()

  await enter()
  await expect.element(name).toHaveValue('')
  await name.fill('黄志伟')
  // Without this wait the last check would also pass if no copy had ever been written.
  await expect.poll(() => getStorage(copyKey)).toBeDefined()
  await tap('提交')
  await left()
  // The mock needn't be cleared first: the tests above never call it, as the first one sends
  // through a function of its own.
  expect(send).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ name: '黄志伟' }))
  expect(getStorage(copyKey)).toBeUndefined()
})

test.each([
  ['without a reply', () => Promise.reject(new Refusal('', { lost: true }))],
  ['and the app closed at once', () => new Promise<undefined>(() => {})],
])('a form that was sent %s asks before it is sent again', async (_, reply) => {
  await openSale()
  await name.fill('黄志强')
  let copy: ReturnType<typeof getStorage<typeof copyKey>>
  send.mockClear().mockImplementationOnce(() => {
    // Read while the request is going out: if the app closes now, only what is stored already can
    // tell the next visit that the form may have been sent.
    copy = getStorage(copyKey)
    return reply()
  })
  await tap('提交')
  expect(copy).toMatchObject({ isUnsure: true, data: { name: '黄志强' } })
  await reLaunch('/pages/uiDemo/uiDemo')
  await enter()
  await expect.element(name).toHaveValue('黄志强')
  await sendOnceMore()
  expect(send).toHaveBeenCalledTimes(2)
  expect(getStorage(copyKey)).toBeUndefined()
})

test('a draft of a form that was sent without a reply asks before it is sent again, and sends nothing of that', async () => {
  await openSale()
  await name.fill('黄志强')
  send.mockClear().mockImplementationOnce(() => Promise.reject(new Refusal('', { lost: true })))
  await tap('提交')
  // No draft can be stored while the page is sending, so saving waits until the lost reply has
  // been dealt with.
  await expect.poll(() => topPage.value!.sending).toBe(false)
  await tap('保存并返回')
  await left()

  await enter()
  await tap('草稿箱')
  await tap('使用')
  await expect.element(name).toHaveValue('黄志强')
  await sendOnceMore()
  // `openDraft` takes `isUnsure` out of the draft and puts it on the page, so it never gets among
  // the form's values.
  expect(send).toHaveBeenLastCalledWith(expect.not.objectContaining({ isUnsure: expect.anything() }))
})

test('a form stays until its record has been read again, so that nothing is sent which was put aside', async () => {
  let finish = () => {}
  const renew = () => new Promise<void>((resolve) => (finish = resolve))
  await openSale({ renew })
  await name.fill('黄志强')
  await tap('提交')
  await tap('返回')
  await expect.element(question).not.toBeInTheDocument()
  // Cleared while `renew` is still pending, so the one call counted below must have come after
  // `finish`.
  send.mockClear()
  finish()
  await left()
  expect(send).toHaveBeenCalledOnce()
})

test('what comes in while an unchanged form is being left is not kept as a copy', async () => {
  await openView(() => '下面的页面')
  const LateForm = defineComponent(() => {
    const form = reactive({ name: '' })
    // Stands for an answer that arrives late. Leaving has called `settle`, so there is no found
    // state to compare with and the new name is no change to copy.
    onBeforeUnmount(() => (form.name = '黄志强'))
    useDraft({ draftTyp: '07', title: '离开车辆出售', copyKey, record: () => form, open: vi.fn() })
    return () => '表单'
  })
  setView('pages/sellEdit/index', LateForm)
  await enter()
  await tap('返回')
  await left()
  expect(getStorage(copyKey)).toBeUndefined()
})

test('a form that the draft box has opened finds its draft again after a reload, or goes', async () => {
  const { id } = drafts.find(({ draftTyp }) => draftTyp === '10')!
  // Opened by its address, the page is handed no draft and has to fetch it by the `draftId` in the
  // query.
  await openApp(`/pages/carGroupBuying/index?useDraft=Y&draftId=${id}`)
  await expect.element(page.getByText(/^共5辆/).first()).toBeVisible()

  answerInstead(queryDraftDetail, () => refuse('草稿不存在'))
  await navigateTo('/pages/carGroupBuying/index', { useDraft: 'Y', draftId: 'DR1' })
  await expect.element(page.getByText('草稿不存在')).toBeVisible()
  // The form has no draft to show, so it goes back, and the page on top is no longer the one
  // opened with DR1.
  await expect.poll(() => topPage.value!.query.draftId).not.toBe('DR1')
})

test('a form can be put aside though its draft has gone with a sending whose reply was lost', async () => {
  await openSale()
  await saveDraft({ draftTyp: '07', relationBizNo: 'CO1', jsonStr: '{"name":"黄志强"}' })
  await tap('草稿箱')
  await tap('使用')
  await expect.element(name).toHaveValue('黄志强')
  // Acts as a back end that took the form and removed its draft, while only the reply got lost.
  send.mockImplementationOnce(() => {
    drafts.delete(ofOrder()[0]!.id)
    return Promise.reject(new Refusal('', { lost: true }))
  })
  await tap('提交')
  await expect.poll(ofOrder).toEqual([])
  await tap('保存并返回')
  await left()
  // The lost reply has set `isDraftGone`, so `save` sends an empty `draftId` and a new draft is
  // added in place of the deleted one.
  expect(ofOrder()).toHaveLength(1)
})
