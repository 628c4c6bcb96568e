/*
 * Shows one message card at a time and follows a tap on it: a notice is marked as read, reported
 * to the parent and opened over the list, while a to-do leads to its page. The call behind
 * modifyRead is answered here, so marked records the message numbers that reached the back end and
 * msgReaded the events that the card emitted. Both spies are shared by the tests and cleared
 * before each one.
 */
import { h } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { answerInstead, openView } from '@tests/app'
import { tapBeside } from '@tests/form'
import { type MessageRecord, modifyRead } from '@/api/message'
import CarMessageItem from './car-message-item.vue'

const marked = vi.fn()
const msgReaded = vi.fn()

beforeEach(() => {
  vi.clearAllMocks()
  // The number "unknown" is refused and never reaches marked; other numbers are recorded there.
  answerInstead(modifyRead, ({ messageNo }) => (messageNo === 'unknown' ? refuse('消息不存在') : marked(messageNo)))
})

const notice = { messageNo: 'M1', tmplTyp: '02', readFlag: '01', title: '系统升级', content: '今晚升级' } as const
const show = (item: MessageRecord) => openView(() => h(CarMessageItem, { item, onMsgReaded: msgReaded }))

// A missing target and an empty object both count as no target.
test.each([undefined, '{}'])(
  'a notice with the target %s is marked as read and opens over the list',
  async (praLst) => {
    await show({ ...notice, praLst })
    await page.getByRole('button', { name: '查看' }).click()
    const overlay = page.getByRole('dialog', { name: '系统升级' })
    await expect.element(overlay).toBeVisible()
    expect(marked).toHaveBeenCalledExactlyOnceWith('M1')
    expect(msgReaded).toHaveBeenCalledExactlyOnceWith({ ...notice, praLst })
    // A tap inside the overlay must leave it open; the tap beside it is what closes it.
    await overlay.getByText('今晚升级').click()
    await expect.element(overlay).toBeVisible()
    await tapBeside()
    await expect.element(overlay).not.toBeInTheDocument()
  },
)

test('a to-do opens its page and stays unread', async () => {
  // The url ends in an open "title=", and the page's heading turns out to be the jno.
  const praLst = JSON.stringify({ url: '/pages/sign/index?title=', jno: '合同' })
  await show({ ...notice, tmplTyp: '01', praLst })
  await page.getByText('今晚升级').click()
  await expect.element(page.getByRole('heading', { name: '合同' })).toBeVisible()
  expect(marked).not.toHaveBeenCalled()
})

test('a notice that the back end refuses opens nothing', async () => {
  await show({ ...notice, messageNo: 'unknown' })
  await page.getByText('今晚升级').click()
  await expect.element(page.getByText('消息不存在')).toBeVisible()
  // query() looks once without waiting, so the refusal has to be visible before the absence of the
  // dialog means anything.
  expect(page.getByRole('dialog', { name: '系统升级' }).query()).toBeNull()
  expect(msgReaded).not.toHaveBeenCalled()
})
