/*
 * Checks in a browser that a step back cancels an open question before it leaves the page, also
 * when the page itself asks on leaving.
 */
import { defineComponent, h } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { showModal } from './dialog'
import { navigateTo, onBack, topPage, userBack } from './pages'
import { setView } from './pages/views'

test('the way back leads out of an open question first', async () => {
  await openView(defineComponent(() => () => h('p', '订单列表')))
  const leaves = async () => (await showModal({ content: '放弃修改吗？' })).confirm
  const Form = defineComponent(() => (onBack(leaves), () => h('p', '表单')))
  setView('pages/uiDemo/uiDemo2', Form)
  await navigateTo('/pages/uiDemo/uiDemo2')

  const asked = showModal({ content: '确定提交吗？' })
  await userBack()
  expect(await asked).toMatchObject({ cancel: true, confirm: false })

  // Not awaited yet, since it ends only when the question from `leaves` is answered. The next step
  // back cancels that, `leaves` gives false and the form stays.
  const left = userBack()
  await expect.element(page.getByText('放弃修改吗？')).toBeVisible()
  await userBack()
  await left
  expect(topPage.value!.route.route).toBe('pages/uiDemo/uiDemo2')
  void userBack()
  await page.getByRole('button', { name: '确定' }).click()
  await expect.element(page.getByText('订单列表')).toBeVisible()
})
