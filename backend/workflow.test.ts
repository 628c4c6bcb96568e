import { expect, test } from 'vitest'
import type { AuditNode } from '@/api/workflow'
import { backend } from '.'
import { flowType, startFlow } from './core/workflow'
import { openSession } from './core/sessions'
import { users } from './sample/people'

const [manager, buyer] = ['U1', 'U2'].map((id) => users.get(id)!)

async function call(user: typeof manager, path: string, body: object) {
  const { token } = openSession(user!)
  const init = { method: 'POST', headers: { Authorization: `Bearer ${token}` }, body: JSON.stringify(body) }
  return (await backend.request(`/merchant/test-api${path}`, init)).json()
}

const decide = (user: typeof manager, flowTaskId: string, auditFlag: string, auditOpinion = '') =>
  call(user, '/mercApp/workflow/flowTask/commAudit', { flowTaskId, auditFlag, auditOpinion })

test('an approval goes from step to step, over a further signer, to its end', async () => {
  const ends: string[] = []
  const steps = [{ name: '一审' }, { name: '二审' }]
  flowType({ code: '999', name: '试', steps, ended: (_, result) => void ends.push(result) })
  const flow = startFlow('999', buyer!, { carOrderNo: 'CO1' })
  const [first, second] = flow.steps.map(({ flowTaskId }) => flowTaskId) as [string, string]

  expect((await decide(buyer, first, 'S')).msg).toBe('您不是当前审批人')
  expect((await decide(manager, second, 'S')).msg).toBe('该任务已处理')
  expect((await decide(manager, first, 'F')).msg).toBe('请输入处理意见')
  const signer = { flowTaskId: first, signTyp: 'FRONT_ADD_SIGN', addSignUserId: 'U2', addSignUserName: '' }
  await call(manager, '/mercApp/workflow/flowTask/addSign', signer)
  expect((await decide(buyer, flow.steps[0]!.flowTaskId, 'S')).code).toBe('000000')
  await decide(manager, first, 'S')
  expect(ends).toEqual([])
  await decide(manager, second, 'S')
  expect(ends).toEqual(['S'])

  const running = await call(buyer, '/order/mercApp/queryFlow/proDefId', { carOrderNo: 'CO1', ordTaskType: '999' })
  expect(running.data).toMatchObject({ isEnd: true, procInsId: flow.procInsId })
  const history = await call(buyer, '/kvrs/ordFee/queryFlow/historyDetail', { flowInstanceId: flow.procInsId })
  expect(history.data.map(({ activityType }: AuditNode) => activityType)).toEqual([
    'startEvent',
    'userTask',
    'userTask',
    'userTask',
    'endEvent',
  ])
})
