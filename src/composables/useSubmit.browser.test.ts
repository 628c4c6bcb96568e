import { defineComponent, h } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { livingPages, navigateTo, userBack } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { useSubmit, type Submission } from './useSubmit'

const reply = { code: '000000', msg: '', data: null }

/** A form on top of another page, with one button. */
async function openForm(submission: Submission<unknown>) {
  await openView(defineComponent(() => () => h('p', '下面的页面')))
  setView(
    'pages/uiDemo/uiDemo2',
    defineComponent(() => {
      const { busy, submit } = useSubmit()
      return () => h('button', { onClick: () => submit(submission), 'aria-busy': busy.value }, '提交')
    }),
  )
  await navigateTo('/pages/uiDemo/uiDemo2')
  return page.getByRole('button', { name: '提交' })
}

test('many taps send once, and the page goes back with a word', async () => {
  const send = vi.fn(async () => reply)
  const button = (await openForm({ check: async () => true, send, done: '保存成功' })).element() as HTMLElement
  const taps = setInterval(() => button.isConnected && button.click(), 1)
  await expect.element(page.getByText('保存成功')).toBeVisible()
  await expect.element(page.getByText('下面的页面')).toBeVisible()
  clearInterval(taps)
  expect(send).toHaveBeenCalledOnce()
  expect(livingPages).toHaveLength(1)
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

test('after a refusal the user can try again', async () => {
  const send = vi.fn(async () => Promise.reject({ msg: '余额不足' }))
  const button = await openForm({ send, done: '保存成功' })
  await button.click()
  await button.click()
  expect(send).toHaveBeenCalledTimes(2)
  await expect.element(button).toHaveAttribute('aria-busy', 'false')
  expect(livingPages).toHaveLength(2)
})

test('nothing is sent without a valid form and a yes', async () => {
  const send = vi.fn(async () => reply)
  const check = vi.fn(() => false)
  const button = await openForm({ check, ask: '确定提交吗？', send })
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
