/*
 * Asks questions through showModal over a small page and checks what the dialog shows, what it
 * answers and how long it lives. Some questions are asked from within the answer to another, which
 * is where leftovers of the first one, or a second tap meant for it, could reach the next.
 */
import { defineComponent, h } from 'vue'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView, tapsAtOnce } from '@tests/app'
import { tapBeside } from '@tests/form'
import { showModal } from '@/platform/dialog'
import { navigateBack, navigateTo } from '@/platform/pages'

const button = (name: string) => page.getByRole('button', { name, exact: true })

test('each question starts from the defaults, and one asked in an answer is seen', async () => {
  await openView(defineComponent(() => () => h('p', '订单')))
  // The second question is asked inside the success callback, while the first is still being
  // answered. Closing the first must not take the second with it.
  const success = vi.fn(() => showModal({ content: '确定离开吗？', cancelText: '' }))
  const title = '提示'
  void showModal({
    title,
    content: '金额有误',
    leaveText: '离开',
    cancelText: '返回',
    confirmText: '修改金额',
    success,
  })
  await expect.element(page.getByRole('heading', { name: title })).toBeVisible()
  await button('修改金额').click()
  expect(success).toHaveBeenCalledExactlyOnceWith({
    cancel: false,
    confirm: true,
    content: null,
    errMsg: 'showModal:ok',
  })

  await expect.element(page.getByText('确定离开吗？')).toBeVisible()
  // The empty cancelText falls back to 取消, and neither the 返回 nor the 离开 of the first question is
  // carried over.
  await expect.element(button('取消')).toBeVisible()
  expect(button('离开').query()).toBeNull()
  expect(page.getByRole('heading', { name: title }).query()).toBeNull()
  await button('确定').click()
  await expect.element(page.getByText('确定离开吗？')).not.toBeInTheDocument()
})

test('a question stays with its page, and only its buttons answer it', async () => {
  await openView(defineComponent(() => () => h('p', '订单')))
  const answer = vi.fn()
  void showModal({ content: '已是最新状态', showCancel: false }).then(answer)
  await expect.element(page.getByText('已是最新状态')).toBeVisible()
  expect(button('取消').query()).toBeNull()
  // With no cancel button, a tap beside the dialog must not count as an answer either.
  await tapBeside()
  await navigateTo('/pages/sign/index', { src: '', title: '合同' })
  // The question goes out of sight with the page it was asked on and is there again after the way
  // back, still unanswered.
  await expect.element(page.getByText('已是最新状态')).not.toBeInTheDocument()
  await navigateBack()
  await expect.element(page.getByText('已是最新状态')).toBeVisible()
  expect(answer).not.toHaveBeenCalled()
  await button('确定').click()
  expect(answer).toHaveBeenCalledOnce()
})

test('a double tap answers one question, not the one after it', async () => {
  await openView(defineComponent(() => () => h('p', '订单')))
  // This switch is shared with other tests, so it is put back by onTestFinished, which also runs
  // when an assertion fails.
  tapsAtOnce.disabled = true
  onTestFinished(() => void (tapsAtOnce.disabled = false))
  const answer = vi.fn()
  void showModal({ content: '没有附件，继续吗？' }).then(() => showModal({ content: '确定付款吗？' }).then(answer))
  await button('确定').click()
  // Presence in the document is enough here; waiting for more would miss the moment right after
  // the first answer.
  await expect.element(page.getByText('确定付款吗？')).toBeInTheDocument()
  // The second tap of a double tap lands on the same spot. One pixel inside the corner of the new
  // button, something else must still receive it, or that tap would confirm the payment.
  const { x, y } = button('确定').element().getBoundingClientRect()
  expect(document.elementFromPoint(x + 1, y + 1)?.textContent).not.toBe('确定')
  // A click made on purpose afterwards does get through, and the second question is answered once.
  await button('确定').click()
  expect(answer).toHaveBeenCalledOnce()
})
