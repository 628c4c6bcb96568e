import { defineComponent, h } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { sendWith } from '@/api/endpoint'
import { navigateBack, navigateTo } from '@/platform/pages'
import { livingPages } from '@/platform/pages/stack'
import { setView } from '@/platform/pages/views'
import { leaveSubmitted, runningFlow, useFlow } from './useFlow'

/** Answers every call with this record. */
function answerWith(data: object | null) {
  const send = vi.fn(async (..._call: unknown[]) => ({ code: '000000', msg: '', data }))
  sendWith(send)
  return send
}

// Only a flow with `isEnd` false and a process number is under way. An `isEnd` that is null, the
// text "null" or absent doesn't count as unfinished.
test.each([
  [{ isEnd: false, procInsId: 'p1' }, true],
  [{ isEnd: true, procInsId: 'p1' }, false],
  [{ isEnd: null }, false],
  [{ isEnd: 'null' }, false],
  [{}, false],
  [null, false],
])('an approval told as %o is under way: %s', async (flow, running) => {
  answerWith(flow)
  expect(Boolean(await runningFlow('CO1', '130'))).toBe(running)
})

test('who has left a change before its approval was found stays where he is', async () => {
  const change = defineComponent(() => {
    void leaveSubmitted('CO1', '130', () => navigateTo('/pages/uiDemo/uiDemo2'))
    return () => h('p', '资料修改')
  })
  // Replaced by the promise's `resolve` once the request is made, which lets the test answer after
  // the user has gone back.
  let answer = (_reply: object) => {}
  sendWith(() => new Promise((resolve) => (answer = resolve)))
  await openView(defineComponent(() => () => h('p', '下面的页面')))
  setView('pages/uiDemo/uiDemo2', change)
  await navigateTo('/pages/uiDemo/uiDemo2')
  await navigateBack()
  answer({ code: '000000', msg: '', data: { isEnd: false, procInsId: 'p1' } })
  await expect.element(page.getByText('提交成功')).toBeVisible()
  // Only the page below is left: the late answer still reports success but opens nothing on top of
  // it.
  expect(livingPages).toHaveLength(1)
})

test('an application is taken back after a question, and its record opens', async () => {
  let flow!: ReturnType<typeof useFlow>
  await openView(
    defineComponent(() => {
      flow = useFlow(() => ({ procInsId: 'p1', ordTaskId: 't1', isEnd: false }))
      return () => h('p', '申请')
    }),
  )
  setView(
    'pages/orderDetail/examineRecord',
    defineComponent(() => () => h('p', '审批记录')),
  )
  const send = answerWith(null)
  const reload = vi.fn()
  // Not awaited yet, because it stays pending until the question is confirmed by the click below.
  const withdrawn = flow.withdraw({ ask: '撤销申请？', after: reload })
  await page.getByRole('button', { name: '确定' }).click()
  await withdrawn
  // The third argument of the call holds the data sent, where `procInsId` goes under the name
  // `instanceId`.
  expect(send.mock.calls[0]?.[2]).toEqual({ instanceId: 'p1', ordTaskId: 't1' })
  expect(reload).toHaveBeenCalledOnce()
  await expect.element(page.getByText('撤销成功')).toBeVisible()

  await flow.openRecord()
  await expect.element(page.getByText('审批记录')).toBeVisible()
  expect(location.search).toBe('?id=p1')
})
