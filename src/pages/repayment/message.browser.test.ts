/*
 * Follows the message page through reading, working off to-dos and loading further pages, and
 * compares what it shows with the sample backend's own messages. The later cases concern paging
 * over unread messages, where each one that is read or arrives shifts the rows between pages. The
 * tests change the backend directly where somebody else would act, then return to the page and
 * wait for it to catch up.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { decide } from '@backend/core/decisions'
import { newestFirst, pageOf } from '@backend/core/lists'
import { callerOf } from '@backend/core/sessions'
import { messages } from '@backend/sample/messages'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { queryMsg } from '@/api/message'
import { navigateBack, topPage } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { useMsgCountStore } from '@/store/msgCount'

/**
 * Filters anew on each call, so the result follows what the backend holds at that moment; a number
 * needed for comparison later has to be kept beforehand.
 */
const unread = (tmplTyp: string) =>
  messages.filter((message) => message.userId === 'U1' && message.tmplTyp === tmplTyp && message.readFlag === '01')
const cards = () => document.querySelectorAll('.car-message-item')
const tab = (name: string) => page.getByRole('tab', { name })

async function choose(action: string) {
  await page.getByRole('button', { name: '选项' }).click()
  await page.getByRole('menuitem', { name: action }).click()
}

// Plain texts stand in for the two pages that messages lead to, which is enough to see that one
// was opened.
beforeEach(async () => {
  setView('pages/procurementPayment/index', () => '审核页')
  setView('pages/orderDetail/examineRecord', () => '审批记录页')
  await openApp('/pages/repayment/message')
})

test('notices are read when opened, or all at once, and the badges follow', async () => {
  // Taken before a notice is opened, since opening one lowers it.
  const count = unread('02').length
  await expect.element(tab('通知消息')).toHaveTextContent(String(count))
  await page.getByRole('button', { name: '查看' }).first().click()
  await expect.element(page.getByText('审批记录页')).toBeVisible()
  await navigateBack()
  await expect.element(page.getByRole('button', { name: '已查看' }).first()).toBeVisible()
  await expect.element(tab('通知消息')).toHaveTextContent(String(count - 1))
  // The store's count covers notices and to-dos together, and only a notice has been read.
  expect(useMsgCountStore().counts.msg).toBe(count - 1 + unread('01').length)

  await choose('全部标为已查看')
  // With nothing unread the tab's text ends with its name, so no number follows it, not even 0.
  await expect.element(tab('通知消息')).toHaveTextContent(/消息\s*$/)
  expect(page.getByRole('button', { name: '查看', exact: true }).elements()).toEqual([])
  expect(unread('02')).toEqual([])
})

test('a to-do is done once its task is', async () => {
  await tab('我的待办').click()
  const waiting = page.getByRole('button', { name: '去处理' })
  await expect.element(waiting.first()).toBeVisible()
  // The place is noted while the card is still open, because its text changes afterwards and it
  // could no longer be found by it.
  const place = [...cards()].findIndex((card) => card.textContent.includes('去处理'))
  await waiting.first().click()
  await expect.element(page.getByText('审核页')).toBeVisible()
  const { flowTaskId } = topPage.value!.query
  decide(flowTaskId!, callerOf('U1'), { auditFlag: 'F', auditOpinion: '价格偏高' })
  await navigateBack()
  await expect.poll(() => cards()[place]!.textContent).toContain('已处理')
  await expect.element(tab('我的待办')).toHaveTextContent(String(unread('01').length))
})

test('whoever only looks at a to-do finds it where it was', async () => {
  const scrolled = () => document.querySelector('.page.shown .scroll')!.scrollTop
  await tab('我的待办').click()
  await choose('只看未处理待办')
  // Ten cards are one page of the list; bringing the last one into view loads the next.
  await vi.waitFor(() => expect(cards()).toHaveLength(10))
  cards()[9]!.scrollIntoView()
  await vi.waitFor(() => expect(cards().length).toBeGreaterThan(12))
  // The thirteenth card lies on the second page, so a list cut back to its first page on return
  // would lose the place.
  await page.getByRole('article').nth(12).click()
  await expect.element(page.getByText('审核页')).toBeVisible()
  await navigateBack()
  const place = scrolled()
  expect(place).toBeGreaterThan(0)
  // Gives a late reading time to move the list; without the pause the test would pass before that
  // could happen.
  await new Promise((resolve) => setTimeout(resolve, 300))
  expect(scrolled()).toBe(place)
})

test('the notices that are still unread are all listed, also when some are read before the next page', async () => {
  for (const message of messages.values()) message.readFlag = '01'
  // With at least 13, two can be read and 11 are still left, more than one page, so the next page
  // is really needed.
  expect(unread('02').length).toBeGreaterThan(12)
  await choose('只看未查看消息')
  await vi.waitFor(() => expect(cards()).toHaveLength(10))
  // One that was read leaves the list.
  for (const left of [1, 2].map((read) => unread('02').length - read)) {
    await page.getByRole('article').first().click()
    await expect.element(page.getByText('审批记录页')).toBeVisible()
    await navigateBack()
    await callsDone()
    // The backend must have noted the reading before the next card is opened.
    expect(unread('02')).toHaveLength(left)
  }
  // Rows move up when earlier ones are read. Asking simply for the second page would then skip
  // those that have slipped onto the first, and the numbers would never meet.
  await vi.waitFor(() => {
    ;[...cards()].at(-1)!.scrollIntoView()
    expect(cards()).toHaveLength(unread('02').length)
  })
})

test('new notices hide none of the unread ones, nor does opening one while more are on their way', async () => {
  const sample = unread('02').at(-1)!
  const add = (minute: number) =>
    messages.add({ ...sample, messageNo: `M${minute}`, sendTime: `2099-01-01 10:${minute}:00` })
  // Adds 25 notices, from 10:10 to 10:34, dated far ahead so that they come first.
  for (let minute = 10; minute < 35; minute++) add(minute)
  let bring!: () => void
  const late = new Promise<void>((resolve) => (bring = resolve))
  // Holds back each page after the first until `bring` is called, and records that one was asked
  // for.
  const further = vi.fn(() => late)
  answerInstead(queryMsg, async (asked) => {
    // The page is cut after the wait, so the answer reflects what is unread at that time and not
    // when it was asked for.
    if (asked.pageNum > 1) await further()
    return pageOf(newestFirst(unread('02'), 'sendTime'), asked)
  })
  await choose('只看未查看消息')
  await expect.poll(cards).toHaveLength(10)
  ;[...cards()].at(-1)!.scrollIntoView()
  await expect.poll(() => further).toHaveBeenCalled()
  // Opened while the second page is still on its way, so the return meets a request that hasn't
  // finished.
  await page.getByRole('article').last().click()
  await expect.element(page.getByText('审批记录页')).toBeVisible()
  await navigateBack()
  await expect.element(page.getByText('10:34')).toBeInTheDocument()
  // One more notice on top pushes the others down by one: the tenth row becomes the eleventh and
  // turns up again on the second page.
  add(50)
  bring()
  // Scrolls on each poll, so that page after page is loaded until the number is reached.
  const count = () => {
    ;[...cards()].at(-1)!.scrollIntoView()
    return cards().length
  }
  // One may be missing: the notice added last stands above the rows that were already loaded.
  await expect.poll(count).toBeGreaterThanOrEqual(unread('02').length - 1)
})
