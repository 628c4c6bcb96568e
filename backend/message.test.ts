/*
 * Follows one approval through the messages it causes, between the manager U1 and the buyer U2.
 * The flow is driven directly by startFlow, transfer, addSigner and decide, while messages are
 * read and marked by HTTP requests, so both the hook on flows and the answers are tested. Each
 * step builds on the state that the one before has left.
 */
import { expect, test } from 'vitest'
import { backend } from '.'
import { addSigner, decide, transfer } from './core/decisions'
import { callerOf, openSession } from './core/sessions'
import { flowType, startFlow } from './core/workflow'

const manager = callerOf('U1')
const buyer = callerOf('U2')

async function call({ user }: typeof manager, method: string, path: string, body?: object) {
  const headers = { Authorization: `Bearer ${openSession(user).token}` }
  const address = `/merchant/test-api/kvrs/pubbase/pubMsgInfo/${path}`
  return (await backend.request(address, { method, headers, body: body && JSON.stringify(body) })).json()
}

/**
 * One message is enough, as the list begins with the newest.
 */
const newest = async (caller: typeof manager, tmplTyp: string) =>
  (await call(caller, 'GET', `queryMsg?tmplTyp=${tmplTyp}&pageNum=1&pageSize=1`)).data.content[0]

test('whoever has to decide is told, until the task is done; the result goes to who asked', async () => {
  flowType({ code: '998', name: '试驾审核' })
  const flow = startFlow('998', buyer, { carModel: '奥迪 A4L', taskSummarize: '试驾2小时' })
  const task = flow.steps[0]!.flowTaskId
  // In readFlag '01' means unread and '00' read.
  const waiting = { title: '试驾审核待处理', sendNm: '王一帆', readFlag: '01' }
  expect(await newest(manager, '01')).toMatchObject(waiting)

  transfer(task, manager, { to: 'U2' })
  expect(await newest(manager, '01')).toMatchObject({ ...waiting, readFlag: '00' })
  expect(await newest(buyer, '01')).toMatchObject(waiting)
  // With after false the manager signs before the buyer, whose to-do is closed while he waits for
  // his turn.
  addSigner(task, buyer, { to: 'U1', after: false })
  expect(await newest(buyer, '01')).toMatchObject({ ...waiting, readFlag: '00' })
  expect(await newest(manager, '01')).toMatchObject(waiting)

  // Once no step waits any more, the hook sends the result to the buyer as a message of kind '02'.
  for (const { flowTaskId } of flow.steps) decide(flowTaskId, manager, { auditFlag: 'S', auditOpinion: '' })
  expect(await newest(buyer, '01')).toMatchObject({ readFlag: '00' })
  const notice = await newest(buyer, '02')
  expect(notice).toMatchObject({ title: '试驾审核已通过', readFlag: '01' })

  const mark = { messageNo: notice.messageNo, readFlag: '00' }
  // A message that belongs to somebody else is refused as if it didn't exist.
  expect((await call(manager, 'POST', 'modifyRead', mark)).msg).toBe('消息不存在')
  await call(buyer, 'POST', 'modifyRead', mark)
  expect(await newest(buyer, '02')).toMatchObject({ readFlag: '00' })
})
