/*
 * Drives `useSubmit` in a real browser by taps and steps back, and judges it by how often `send`
 * ran, how many pages still live and what the user is told. A small page with a submit button is
 * mostly laid over a plain one, so going back shows as two living pages becoming one. Tests hold a
 * submission at a chosen stage by giving `check` or `send` a promise that they settle themselves.
 * The flags `sending` and `unsure` belong to the page, so they outlast a single tap.
 */
import { defineComponent, h, reactive, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { deleteAccountReq } from '@/api/account'
import { Refusal } from '@/api/refusal'
import CarFormPart from '@/components/forms/car-form-part/car-form-part.vue'
import CarFormRows from '@/components/forms/car-form-rows/car-form-rows.vue'
import { livingPages, navigateBack, navigateTo, reLaunch, topPage, userBack } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { loadings } from '@/platform/toast'
import { useSubmit, type Submission } from './useSubmit'
import { keepUnsentFiles } from './useUnsentFiles'

const reply = { code: '000000', msg: '', data: null }
/**
 * Used before asserting that something did not happen: such a check would pass at once, so the 50
 * ms give settled promises time to run what follows them.
 */
const tick = () => new Promise((resolve) => setTimeout(resolve, 50))

/** A form on top of another page, with one button. */
async function openForm(submission: Submission<unknown>, covered = false) {
  await openView(defineComponent(() => () => h('p', '下面的页面')))
  setView(
    'pages/uiDemo/uiDemo2',
    defineComponent(() => {
      const { busy, submit } = useSubmit({ covered })
      // The submission is read anew on each tap, so a test can alter the same object between two
      // taps.
      return () => h('button', { onClick: () => submit(submission), 'aria-busy': busy.value }, '提交')
    }),
  )
  await navigateTo('/pages/uiDemo/uiDemo2')
  return page.getByRole('button', { name: '提交' })
}

test('many taps send once, and the page goes back with a word', async () => {
  const send = vi.fn(async () => reply)
  const button = (await openForm({ check: async () => true, send, done: '保存成功' })).element() as HTMLElement
  // The first tap takes the lock before anything is awaited, so the taps that follow return at
  // once. The lock is held until going back has finished.
  const taps = setInterval(() => button.isConnected && button.click(), 1)
  await expect.element(page.getByText('保存成功')).toBeVisible()
  await expect.element(page.getByText('下面的页面')).toBeVisible()
  clearInterval(taps)
  expect(send).toHaveBeenCalledOnce()
  expect(livingPages).toHaveLength(1)
})

test('a form takes no taps from the tap that sends it, a sheet on its page does', async () => {
  let prove: (proved: boolean) => void = () => {}
  const check = () => new Promise<boolean>((resolve) => (prove = resolve))
  await openView(
    defineComponent(() => {
      const { submit } = useSubmit()
      return () => [
        h(CarFormRows, () => h('input', { 'aria-label': '角色名称' })),
        h(CarFormPart, () => h('button', '添加费用')),
        h('button', { onClick: () => submit({ check, send: async () => reply, after: () => undefined }) }, '提交'),
        h('input', { 'aria-label': '登录密码' }),
      ]
    }),
  )
  const isLocked = (name: string) => Boolean(page.getByLabelText(name).element().closest('[inert]'))
  const fees = page.getByText('添加费用').element().parentElement!
  expect(isLocked('角色名称')).toBe(false)
  await page.getByRole('button', { name: '提交' }).click()
  // `check` is still pending and `busy` still false: the rows are locked before any request has
  // left.
  await expect.poll(() => isLocked('角色名称')).toBe(true)
  expect(fees.inert).toBe(true)
  expect(isLocked('登录密码')).toBe(false)
  prove(true)
  await expect.poll(() => isLocked('角色名称')).toBe(false)
})

test('the user waits for the reply before he can go back', async () => {
  let answer = () => {}
  const send = () => new Promise<typeof reply>((resolve) => (answer = () => resolve(reply)))
  const button = await openForm({ send, after: () => undefined })
  await button.click()
  await userBack()
  expect(livingPages).toHaveLength(2)
  answer()
  await expect.element(button).toHaveAttribute('aria-busy', 'false')
  await userBack()
  expect(livingPages).toHaveLength(1)
})

test('whoever has only asked for something can leave at once, and nothing follows', async () => {
  let answer = () => {}
  const send = () => new Promise<typeof reply>((resolve) => (answer = () => resolve(reply)))
  const after = vi.fn()
  await (await openForm({ send, after, reads: true }, true)).click()
  await userBack()
  expect(livingPages).toHaveLength(1)
  await vi.waitFor(() => expect(loadings).toHaveLength(1))
  // The loading cover was opened with the id of the page that asked, so it does not block the one
  // now on top.
  expect(loadings[0]!.page, 'the page below is free').not.toBe(topPage.value!.id)
  answer()
  await tick()
  expect(after).not.toHaveBeenCalled()
})

/** A form whose reply comes when the test says so, with another page on top of it. */
async function coverForm(reads = false) {
  let answer = () => {}
  const send = vi.fn(() => new Promise<typeof reply>((resolve) => (answer = () => resolve(reply))))
  const after = vi.fn()
  const button = (await openForm({ send, after, reads })).element() as HTMLElement
  button.click()
  // The request has to be out before the page is covered: `submit` waits for its turn just ahead
  // of `send`, and a covered page would be held there with nothing sent.
  await vi.waitFor(() => expect(send).toHaveBeenCalled())
  setView('pages/uiDemo/uiDemo3', () => '另一页')
  await navigateTo('/pages/uiDemo/uiDemo3')
  return { send, after, tap: () => button.click(), answer: () => answer() }
}

test('what follows a reply waits until the page is on top again, and the lock with it', async () => {
  const { send, after, tap, answer } = await coverForm()
  answer()
  await tick()
  // The reply is in, but `submit` still waits for its turn and holds the lock, so this tap is
  // dropped.
  tap()
  expect(after).not.toHaveBeenCalled()
  await navigateBack()
  await vi.waitFor(() => expect(after).toHaveBeenCalledExactlyOnceWith(reply))
  expect(send).toHaveBeenCalledOnce()
  tap()
  await vi.waitFor(() => expect(send).toHaveBeenCalledTimes(2))
})

test('an answer to a mere question is dropped once another page lies on top', async () => {
  const { send, after, tap, answer } = await coverForm(true)
  answer()
  await tick()
  await navigateBack()
  tap()
  // A read doesn't wait for its turn: covered, it ends without `after` and frees the lock, so a
  // tap after coming back sends again. That second reply stays pending, so a call of `after` could
  // only stem from the first.
  await vi.waitFor(() => expect(send).toHaveBeenCalledTimes(2))
  expect(after).not.toHaveBeenCalled()
})

test('nothing follows once the page has gone', async () => {
  const { after, answer } = await coverForm()
  await reLaunch('/pages/uiDemo/uiDemo3')
  answer()
  await tick()
  expect(after).not.toHaveBeenCalled()
})

const notice = '请检查您的手机网络连接是否正常'

test.each([
  { reads: false, says: `${notice}，可能已提交，请先核对` },
  { reads: true, says: notice },
])('a lost reply, where the call only reads: $reads', async ({ reads, says }) => {
  const button = await openForm({ send: () => deleteAccountReq({ reason: '停业' }), reads })
  const readAgain = vi.fn()
  topPage.value!.hooks.refused.push(readAgain)
  vi.spyOn(window, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'))
  await button.click()
  // The longer text begins with the shorter one, so only an exact match shows that a read gets no
  // added warning.
  await expect.element(page.getByText(says, { exact: true })).toBeVisible()
  expect(readAgain).toHaveBeenCalledTimes(reads ? 0 : 1)
})

/**
 * Each call makes a new `Refusal`, because `submit` appends its warning to the message of the one
 * it catches: a shared one would gather the warning again and again.
 */
const lostReply = () => Promise.reject(new Refusal(notice, { lost: true }))
const question = page.getByText('上次提交未收到回复，可能已成功。核对后仍要再次提交？')

test('what may have been taken is sent once more only if the user says so, who is asked once', async () => {
  const send = vi.fn(lostReply)
  const button = await openForm({ send })
  await button.click()
  await button.click()
  await expect.element(question).toBeVisible()
  await page.getByRole('button', { name: '取消' }).click()
  expect(send).toHaveBeenCalledOnce()

  // From here the refusal is definite. Agreeing to the question clears `unsure`, and the refusal
  // puts back that cleared value, so the tap after it asks nothing. The calls of `send` go 1,
  // still 1 after the cancel, 2, 3.
  send.mockRejectedValue(new Refusal('余额不足'))
  await button.click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect.element(button).toHaveAttribute('aria-busy', 'false')
  await button.click()
  await vi.waitFor(() => expect(send).toHaveBeenCalledTimes(3))
  await expect.element(question).not.toBeInTheDocument()
})

// The second column is sent first and gets lost, the third is what the next tap sends. The first
// two rows leave `unsure` set but then send something harmless; a draft never sets it, and a lost
// `check` ends the run before `send`.
test.each<[string, Partial<Submission<unknown>>, Partial<Submission<unknown>>]>([
  ['a call that only reads', {}, { reads: true }],
  ['a draft', {}, { repeatable: true }],
  ['a call after a lost draft', { repeatable: true }, {}],
  ['a call after a lost read', { check: lostReply }, {}],
])('%s needs no second thought', async (_, first, second) => {
  const submission: Submission<unknown> = { send: lostReply, ...first }
  const button = await openForm(submission)
  await button.click()
  await tick()
  const send = vi.fn(async () => reply)
  // What the first submission left is reset before the second is laid over it, on the same object,
  // since the button holds on to that one.
  Object.assign(submission, { check: undefined, repeatable: false }, second, { send })
  await button.click()
  await vi.waitFor(() => expect(send).toHaveBeenCalled())
})

test.each([
  ['a change', true, {}],
  ['a mere question', false, { reads: true }],
  ['a draft', false, { repeatable: true }],
])('%s that has left may have been taken until a reply comes: %s', async (_, isUnsure, kind) => {
  const seen: boolean[] = []
  const look = () => void seen.push(topPage.value!.unsure)
  const button = await openForm({ check: () => !look(), send: async () => look(), after: look, ...kind })
  await button.click()
  // The flag is noted in `check`, `send` and `after` in turn. A change gives false, true, false:
  // it is raised just before `send` is called and put back before `after`. Harmless calls leave it
  // alone.
  await expect.poll(() => seen).toEqual([false, isUnsure, false])
})

test('an action that has a question of its own asks no other one, and tells of the lost reply', async () => {
  const submission: Submission<unknown> = { send: lostReply }
  const button = await openForm(submission)
  await button.click()
  Object.assign(submission, { ask: '确定取消吗？', send: async () => reply, after: () => undefined })
  await button.click()
  // The two parts are joined by a line break, which `getByText` treats as a space.
  await expect.element(page.getByText('上次提交未收到回复，可能已成功。 确定取消吗？')).toBeVisible()
  await expect.element(question).not.toBeInTheDocument()

  // Who has agreed knows it: the next question is about its own action alone.
  await page.getByRole('button', { name: '确定' }).click()
  await expect.element(button).toHaveAttribute('aria-busy', 'false')
  await button.click()
  await expect.element(page.getByText('确定取消吗？', { exact: true })).toBeVisible()
})

test('after a refusal the user can try again, on a page that shows what others have done', async () => {
  const send = vi.fn(async () => Promise.reject(new Refusal('余额不足')))
  const button = await openForm({ send, done: '保存成功' })
  const readAgain = vi.fn()
  topPage.value!.hooks.refused.push(readAgain)
  await button.click()
  await button.click()
  expect(send).toHaveBeenCalledTimes(2)
  expect(readAgain).toHaveBeenCalledTimes(2)
  await expect.element(button).toHaveAttribute('aria-busy', 'false')
  expect(livingPages).toHaveLength(2)
})

test('nothing is sent without a valid form and a yes', async () => {
  const send = vi.fn(async () => reply)
  const check = vi.fn(() => false)
  // Read through `form` at each tap. While it is undefined the submission ends before `check`;
  // after that a failed `check` and a declined question stop it in turn, so only the fourth tap
  // sends.
  let form: { submit: () => Promise<void> } | undefined
  const button = await openForm({ form: () => form, check, ask: '确定提交吗？', send })
  await button.click()
  expect(check).not.toHaveBeenCalled()
  form = { submit: async () => undefined }
  await button.click()
  check.mockReturnValue(true)
  await button.click()
  await page.getByRole('button', { name: '取消' }).click()
  expect(send).not.toHaveBeenCalled()
  await button.click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect.element(page.getByText('下面的页面')).toBeVisible()
  expect(send).toHaveBeenCalledOnce()
})

test('files that have not arrived are asked about once, before the page is sent or left without them', async () => {
  const send = vi.fn(async () => reply)
  setView(
    'pages/uiDemo/uiDemo2',
    defineComponent(() => {
      const { submit } = useSubmit()
      keepUnsentFiles(ref(['a', 'b']))
      keepUnsentFiles(ref(['c']))
      return () => h('button', { onClick: () => submit({ send }) }, '提交')
    }),
  )
  await openView(() => h('p', '下面的页面'))
  await navigateTo('/pages/uiDemo/uiDemo2')
  const tap = (name: string) => page.getByRole('button', { name }).click()
  await tap('提交')
  await expect.element(page.getByText('还有3个文件未上传，提交的内容将不包含这些文件，确定提交吗？')).toBeVisible()
  await tap('取消')
  expect(send).not.toHaveBeenCalled()

  // Not awaited yet: the step back settles only when its question is answered, so awaiting it here
  // would hang. One answer is enough, as only the first place with waiting files asks.
  const left = userBack()
  await tap('确定')
  await left
  expect(livingPages).toHaveLength(1)
  await navigateTo('/pages/uiDemo/uiDemo2')
  await tap('提交')
  await tap('确定')
  await expect.poll(() => livingPages.length).toBe(1)
  expect(send).toHaveBeenCalledOnce()
})

test('a form that is kept nowhere asks before it is left, though only whoever has changed it', async () => {
  // Lives outside the view, so its values carry over from one opening to the next, while each
  // opening tracks changes anew.
  const form = reactive({ name: '' })
  const editing = ref(true)
  let check = async () => true
  const send = vi.fn(async () => reply)
  await openView(defineComponent(() => () => h('p', '下面的页面')))
  setView(
    'pages/uiDemo/uiDemo2',
    defineComponent(() => {
      const { submit } = useSubmit({ unsent: () => editing.value && form })
      const renew = async () => void (form.name += '（他人修改）')
      const onInput = ({ target }: Event) => (form.name = (target as HTMLInputElement).value)
      return () => [
        h('input', { 'aria-label': '姓名', value: form.name, onInput }),
        h('button', { onClick: () => (editing.value = !editing.value) }, '编辑'),
        h('button', { onClick: () => submit({ check, renew, send, after: () => undefined }) }, '提交'),
      ]
    }),
  )
  const name = page.getByLabelText('姓名')
  const tap = (label: string) => page.getByRole('button', { name: label, exact: true }).last().click()
  const open = () => navigateTo('/pages/uiDemo/uiDemo2')
  const isLeft = () => expect.element(page.getByText('下面的页面')).toBeVisible()

  await open()
  // What comes late is no change of the user's.
  form.name = '黄志强'
  await name.click()
  await tap('返回')
  await isLeft()

  // What was typed or photographed and taken out again is nothing to lose, nor is an amount that is written otherwise.
  Object.assign(form, { remark: null, price: 120000 })
  await open()
  await name.fill('黄志强')
  // None of these counts as a change: null became an empty string, 120000 became '120000.00', and
  // a file entry appeared with no files in it.
  Object.assign(form, { remark: '', price: '120000.00', kvrsFileDtoList: [{ fileType: '148', filePathVoList: [] }] })
  await tap('返回')
  await isLeft()

  await open()
  await name.fill('黄志')
  await tap('返回')
  await tap('取消')

  // It could go out during the question.
  let refuse = () => {}
  check = () => new Promise((resolve) => (refuse = () => resolve(false)))
  await tap('提交')
  // While `check` is pending the page counts as sending though nothing has left, so the step back
  // is refused without a question.
  await userBack()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  expect(livingPages).toHaveLength(2)
  refuse()
  await vi.waitFor(() => expect(topPage.value?.sending).toBe(false))
  check = async () => true

  // A lost reply leaves both the change and `unsure` in place, and the latter decides the wording
  // of the next question.
  send.mockRejectedValueOnce(new Refusal('网络', { lost: true }))
  await tap('提交')
  await vi.waitFor(() => expect(topPage.value?.sending).toBe(false))
  await tap('返回')
  await expect.element(page.getByText('填写的内容可能已提交，离开后将丢失，确定离开吗？')).toBeVisible()
  await tap('取消')

  await tap('编辑')
  // `unsent` gives false at this moment. Once editing is on again the form counts as unchanged,
  // although the user had typed before.
  form.name = '黄志强'
  await tap('编辑')
  await tap('返回')
  await isLeft()

  await open()
  await name.fill('黄')
  await tap('提交')
  await vi.waitFor(() => expect(topPage.value?.sending).toBe(false))
  await tap('返回')
  await isLeft()

  await open()
  // The user changes nothing here, but `renew` does before the refusal comes. As the form was
  // unchanged until then, the renewed one becomes the new starting point.
  send.mockRejectedValueOnce(new Refusal('已有变化'))
  await tap('提交')
  await vi.waitFor(() => expect(topPage.value?.sending).toBe(false))
  await tap('返回')
  await isLeft()

  await open()
  await name.fill('王')
  await tap('返回')
  await expect.element(page.getByText('填写的内容还未提交，离开后将丢失，确定离开吗？')).toBeVisible()
  await tap('确定')
  await isLeft()
})
