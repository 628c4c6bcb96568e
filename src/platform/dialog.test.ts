/*
 * Checks that a replaced question resolves as cancelled while the answer goes to its successor.
 */
import { expect, test, vi } from 'vitest'
import { answerModal, showModal } from './dialog'

test('a question that is replaced lets its caller go on, and is never answered', async () => {
  const success = vi.fn()
  const first = showModal({ content: '是否提交？', success })
  const second = showModal({ content: '余额不足' })
  expect(await first).toMatchObject({ confirm: false, cancel: true })
  answerModal('confirm')
  expect(await second).toMatchObject({ confirm: true })
  // Replacing settles the promise alone; `success` runs only from `answerModal`.
  expect(success).not.toHaveBeenCalled()
})
